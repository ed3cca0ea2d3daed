/*
 * Gives the app its own names for Font Awesome glyphs and derives the type of a valid name from
 * that table. A caller looks up a name in `ICONS` and calls the function it finds to get the
 * glyph's definition. Several names share one glyph, so a use can get another picture later
 * without touching the rest. The suffix `Regular` on an import marks the outlined set, and keeps
 * `faBell`, `faCalendar`, `faClock` and `faUser` apart from the solid exports of the same name.
 */
import { faWhatsapp } from '@fortawesome/free-brands-svg-icons/faWhatsapp'
import { faBell as faBellRegular } from '@fortawesome/free-regular-svg-icons/faBell'
import { faCalendar as faCalendarRegular } from '@fortawesome/free-regular-svg-icons/faCalendar'
import { faCircle as faCircleRegular } from '@fortawesome/free-regular-svg-icons/faCircle'
import { faCircleDot as faCircleDotRegular } from '@fortawesome/free-regular-svg-icons/faCircleDot'
import { faClock as faClockRegular } from '@fortawesome/free-regular-svg-icons/faClock'
import { faComments } from '@fortawesome/free-regular-svg-icons/faComments'
import { faSquare } from '@fortawesome/free-regular-svg-icons/faSquare'
import { faUser as faUserRegular } from '@fortawesome/free-regular-svg-icons/faUser'
import { faAddressBook } from '@fortawesome/free-solid-svg-icons/faAddressBook'
import { faAddressCard } from '@fortawesome/free-solid-svg-icons/faAddressCard'
import { faAlignLeft } from '@fortawesome/free-solid-svg-icons/faAlignLeft'
import { faAlignCenter } from '@fortawesome/free-solid-svg-icons/faAlignCenter'
import { faAlignRight } from '@fortawesome/free-solid-svg-icons/faAlignRight'
import { faAngleLeft } from '@fortawesome/free-solid-svg-icons/faAngleLeft'
import { faAngleRight } from '@fortawesome/free-solid-svg-icons/faAngleRight'
import { faAnglesLeft } from '@fortawesome/free-solid-svg-icons/faAnglesLeft'
import { faAnglesRight } from '@fortawesome/free-solid-svg-icons/faAnglesRight'
import { faArrowLeft } from '@fortawesome/free-solid-svg-icons/faArrowLeft'
import { faArrowsRotate } from '@fortawesome/free-solid-svg-icons/faArrowsRotate'
import { faArrowsUpDownLeftRight } from '@fortawesome/free-solid-svg-icons/faArrowsUpDownLeftRight'
import { faBars } from '@fortawesome/free-solid-svg-icons/faBars'
import { faBell } from '@fortawesome/free-solid-svg-icons/faBell'
import { faBold } from '@fortawesome/free-solid-svg-icons/faBold'
import { faBook } from '@fortawesome/free-solid-svg-icons/faBook'
import { faBookBookmark } from '@fortawesome/free-solid-svg-icons/faBookBookmark'
import { faBookmark } from '@fortawesome/free-solid-svg-icons/faBookmark'
import { faBookOpen } from '@fortawesome/free-solid-svg-icons/faBookOpen'
import { faBullhorn } from '@fortawesome/free-solid-svg-icons/faBullhorn'
import { faBus } from '@fortawesome/free-solid-svg-icons/faBus'
import { faCakeCandles } from '@fortawesome/free-solid-svg-icons/faCakeCandles'
import { faCalendar } from '@fortawesome/free-solid-svg-icons/faCalendar'
import { faCalendarCheck } from '@fortawesome/free-solid-svg-icons/faCalendarCheck'
import { faCalendarDays } from '@fortawesome/free-solid-svg-icons/faCalendarDays'
import { faCalendarWeek } from '@fortawesome/free-solid-svg-icons/faCalendarWeek'
import { faCamera } from '@fortawesome/free-solid-svg-icons/faCamera'
import { faCaretDown } from '@fortawesome/free-solid-svg-icons/faCaretDown'
import { faChalkboard } from '@fortawesome/free-solid-svg-icons/faChalkboard'
import { faChalkboardUser } from '@fortawesome/free-solid-svg-icons/faChalkboardUser'
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { faCheckDouble } from '@fortawesome/free-solid-svg-icons/faCheckDouble'
import { faChevronDown } from '@fortawesome/free-solid-svg-icons/faChevronDown'
import { faChevronLeft } from '@fortawesome/free-solid-svg-icons/faChevronLeft'
import { faChevronRight } from '@fortawesome/free-solid-svg-icons/faChevronRight'
import { faChevronUp } from '@fortawesome/free-solid-svg-icons/faChevronUp'
import { faCircleCheck } from '@fortawesome/free-solid-svg-icons/faCircleCheck'
import { faCircleChevronLeft } from '@fortawesome/free-solid-svg-icons/faCircleChevronLeft'
import { faCircleExclamation } from '@fortawesome/free-solid-svg-icons/faCircleExclamation'
import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { faCircleMinus } from '@fortawesome/free-solid-svg-icons/faCircleMinus'
import { faCirclePlay } from '@fortawesome/free-solid-svg-icons/faCirclePlay'
import { faClipboardCheck } from '@fortawesome/free-solid-svg-icons/faClipboardCheck'
import { faClipboardList } from '@fortawesome/free-solid-svg-icons/faClipboardList'
import { faClock } from '@fortawesome/free-solid-svg-icons/faClock'
import { faComment } from '@fortawesome/free-solid-svg-icons/faComment'
import { faCommentSms } from '@fortawesome/free-solid-svg-icons/faCommentSms'
import { faCopy } from '@fortawesome/free-solid-svg-icons/faCopy'
import { faDoorOpen } from '@fortawesome/free-solid-svg-icons/faDoorOpen'
import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { faEllipsisVertical } from '@fortawesome/free-solid-svg-icons/faEllipsisVertical'
import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { faEye } from '@fortawesome/free-solid-svg-icons/faEye'
import { faEyeSlash } from '@fortawesome/free-solid-svg-icons/faEyeSlash'
import { faFaceFrown } from '@fortawesome/free-solid-svg-icons/faFaceFrown'
import { faFaceLaughBeam } from '@fortawesome/free-solid-svg-icons/faFaceLaughBeam'
import { faFaceSmile } from '@fortawesome/free-solid-svg-icons/faFaceSmile'
import { faFileArrowDown } from '@fortawesome/free-solid-svg-icons/faFileArrowDown'
import { faFileArrowUp } from '@fortawesome/free-solid-svg-icons/faFileArrowUp'
import { faFileCircleQuestion } from '@fortawesome/free-solid-svg-icons/faFileCircleQuestion'
import { faFileExcel } from '@fortawesome/free-solid-svg-icons/faFileExcel'
import { faFileImage } from '@fortawesome/free-solid-svg-icons/faFileImage'
import { faFileImport } from '@fortawesome/free-solid-svg-icons/faFileImport'
import { faFileInvoiceDollar } from '@fortawesome/free-solid-svg-icons/faFileInvoiceDollar'
import { faFileLines } from '@fortawesome/free-solid-svg-icons/faFileLines'
import { faFilePdf } from '@fortawesome/free-solid-svg-icons/faFilePdf'
import { faFilePen } from '@fortawesome/free-solid-svg-icons/faFilePen'
import { faFileVideo } from '@fortawesome/free-solid-svg-icons/faFileVideo'
import { faFileWord } from '@fortawesome/free-solid-svg-icons/faFileWord'
import { faFilter } from '@fortawesome/free-solid-svg-icons/faFilter'
import { faFolderOpen } from '@fortawesome/free-solid-svg-icons/faFolderOpen'
import { faHighlighter } from '@fortawesome/free-solid-svg-icons/faHighlighter'
import { faHouse } from '@fortawesome/free-solid-svg-icons/faHouse'
import { faIdCardClip } from '@fortawesome/free-solid-svg-icons/faIdCardClip'
import { faImages } from '@fortawesome/free-solid-svg-icons/faImages'
import { faIndianRupeeSign } from '@fortawesome/free-solid-svg-icons/faIndianRupeeSign'
import { faItalic } from '@fortawesome/free-solid-svg-icons/faItalic'
import { faLanguage } from '@fortawesome/free-solid-svg-icons/faLanguage'
import { faLaptopFile } from '@fortawesome/free-solid-svg-icons/faLaptopFile'
import { faLink } from '@fortawesome/free-solid-svg-icons/faLink'
import { faList } from '@fortawesome/free-solid-svg-icons/faList'
import { faListCheck } from '@fortawesome/free-solid-svg-icons/faListCheck'
import { faLocationArrow } from '@fortawesome/free-solid-svg-icons/faLocationArrow'
import { faLocationDot } from '@fortawesome/free-solid-svg-icons/faLocationDot'
import { faLocationPin } from '@fortawesome/free-solid-svg-icons/faLocationPin'
import { faLock } from '@fortawesome/free-solid-svg-icons/faLock'
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { faMagnifyingGlassPlus } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlassPlus'
import { faMinus } from '@fortawesome/free-solid-svg-icons/faMinus'
import { faMoneyBill } from '@fortawesome/free-solid-svg-icons/faMoneyBill'
import { faMoneyCheck } from '@fortawesome/free-solid-svg-icons/faMoneyCheck'
import { faNoteSticky } from '@fortawesome/free-solid-svg-icons/faNoteSticky'
import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { faPaperclip } from '@fortawesome/free-solid-svg-icons/faPaperclip'
import { faPaste } from '@fortawesome/free-solid-svg-icons/faPaste'
import { faPause } from '@fortawesome/free-solid-svg-icons/faPause'
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { faPersonChalkboard } from '@fortawesome/free-solid-svg-icons/faPersonChalkboard'
import { faPhone } from '@fortawesome/free-solid-svg-icons/faPhone'
import { faPhotoFilm } from '@fortawesome/free-solid-svg-icons/faPhotoFilm'
import { faPlay } from '@fortawesome/free-solid-svg-icons/faPlay'
import { faPlugCircleXmark } from '@fortawesome/free-solid-svg-icons/faPlugCircleXmark'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { faRankingStar } from '@fortawesome/free-solid-svg-icons/faRankingStar'
import { faRightFromBracket } from '@fortawesome/free-solid-svg-icons/faRightFromBracket'
import { faRightLeft } from '@fortawesome/free-solid-svg-icons/faRightLeft'
import { faRotateLeft } from '@fortawesome/free-solid-svg-icons/faRotateLeft'
import { faRotateRight } from '@fortawesome/free-solid-svg-icons/faRotateRight'
import { faRoute } from '@fortawesome/free-solid-svg-icons/faRoute'
import { faSchool } from '@fortawesome/free-solid-svg-icons/faSchool'
import { faSort } from '@fortawesome/free-solid-svg-icons/faSort'
import { faSquareCheck } from '@fortawesome/free-solid-svg-icons/faSquareCheck'
import { faSquarePollVertical } from '@fortawesome/free-solid-svg-icons/faSquarePollVertical'
import { faStreetView } from '@fortawesome/free-solid-svg-icons/faStreetView'
import { faStrikethrough } from '@fortawesome/free-solid-svg-icons/faStrikethrough'
import { faSubscript } from '@fortawesome/free-solid-svg-icons/faSubscript'
import { faSuperscript } from '@fortawesome/free-solid-svg-icons/faSuperscript'
import { faTableCellsLarge } from '@fortawesome/free-solid-svg-icons/faTableCellsLarge'
import { faTextSlash } from '@fortawesome/free-solid-svg-icons/faTextSlash'
import { faThumbsUp } from '@fortawesome/free-solid-svg-icons/faThumbsUp'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { faTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation'
import { faTrophy } from '@fortawesome/free-solid-svg-icons/faTrophy'
import { faUnderline } from '@fortawesome/free-solid-svg-icons/faUnderline'
import { faUpload } from '@fortawesome/free-solid-svg-icons/faUpload'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import { faUserCheck } from '@fortawesome/free-solid-svg-icons/faUserCheck'
import { faUserClock } from '@fortawesome/free-solid-svg-icons/faUserClock'
import { faUserGraduate } from '@fortawesome/free-solid-svg-icons/faUserGraduate'
import { faUserPen } from '@fortawesome/free-solid-svg-icons/faUserPen'
import { faUtensils } from '@fortawesome/free-solid-svg-icons/faUtensils'
import { faVenusMars } from '@fortawesome/free-solid-svg-icons/faVenusMars'
import { faWallet } from '@fortawesome/free-solid-svg-icons/faWallet'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'

// Each icon is a module of its own. Behind a function, it runs only when it is first drawn.
export const ICONS = {
  // The entry is a function, so `ICONS.addressBookSolidIcon()` gives the definition of the glyph,
  // while the entry without the call gives only the function.
  addressBookSolidIcon: () => faAddressBook,
  // Keys are case-sensitive and this one starts with a capital, so `addressCard` is not an
  // `IconName`.
  AddressCard: () => faAddressCard,
  // This is the bare plus sign, without a circle or a square around it.
  addSolidIcon: () => faPlus,
  allArrows: () => faArrowsUpDownLeftRight,
  // Draws the same glyph as `alignLeft` below. To change the picture of left alignment everywhere,
  // both entries have to change.
  alignLeftSolidIcon: () => faAlignLeft,
  alignCenter: () => faAlignCenter,
  alignLeft: () => faAlignLeft,
  alignRight: () => faAlignRight,
  // The angle glyphs are separate from the chevrons further down, so `angleLeft` and
  // `chevronLeftSolidIcon` are not interchangeable names for one picture.
  angleLeft: () => faAngleLeft,
  angleRight: () => faAngleRight,
  anglesLeft: () => faAnglesLeft,
  anglesRight: () => faAnglesRight,
  // The digit is part of the key, and there is no `assignmentIcon` without it. The same goes for
  // `classworkIcon2`.
  assignmentIcon2: () => faClipboardList,
  attachment: () => faPaperclip,
  // The filled bell. `bellRegularIcon` is the outlined one, so the two can show two states of the
  // same button without a change of shape.
  bell: () => faBell,
  bellRegularIcon: () => faBellRegular,
  bold: () => faBold,
  book: () => faBook,
  bookBookmarkSolidIcon: () => faBookBookmark,
  bookmarkSolidIcon: () => faBookmark,
  bookOpenSolidIcon: () => faBookOpen,
  // `schoolNoticeIcon` returns this glyph too, so a school notice and a plain bullhorn look alike.
  bullhornSolidIcon: () => faBullhorn,
  busSolidIcon: () => faBus,
  cake: () => faCakeCandles,
  // `followUp` returns this glyph as well.
  calendarCheckSolidIcon: () => faCalendarCheck,
  // `dashboardDate` shares this glyph. It shows a grid of days, unlike the emptier `faCalendar` of
  // the calendar tab.
  calendarDaysSolidIcon: () => faCalendarDays,
  // The outlined calendar, which is also what `calendarTabUnfill` draws.
  calendarRegularIcon: () => faCalendarRegular,
  // Names that end in `TabFill` and `TabUnfill` come in pairs. For the calendar, the timetable and
  // the profile, a pair is the solid and the outlined form of one glyph, so the shape stays put
  // when the style changes. The menu and the search pair two different solid glyphs instead.
  calendarTabFill: () => faCalendar,
  calendarTabUnfill: () => faCalendarRegular,
  calendarWeekSolidIcon: () => faCalendarWeek,
  camera: () => faCamera,
  // `classNoticeIcon` is the same picture. `classworkIcon2` shows the board without the person.
  chalkboardUserSolidIcon: () => faChalkboardUser,
  // Two outlined speech bubbles, from the regular set. `solidComment` is a single filled bubble,
  // so swapping the two changes both the weight and the shape.
  chatIcon: () => faComments,
  check: () => faCheck,
  // Two ticks, where `check` has one. They are separate glyphs, so a caller picks one name or the
  // other and need not overlay two icons.
  checkDouble: () => faCheckDouble,
  chevronDownSolidIcon: () => faChevronDown,
  chevronLeftSolidIcon: () => faChevronLeft,
  // The next entry returns the same glyph. The type accepts either name, so both must stay for as
  // long as callers use both.
  chevronRight: () => faChevronRight,
  chevronRightSolidIcon: () => faChevronRight,
  chevronUpSolidIcon: () => faChevronUp,
  // A filled circle with a tick. The outlined `circleRegularIcon` is empty and
  // `circleDotRegularIcon` has a dot in it, which makes three distinct marks of the same round
  // outline.
  circleCheckSolidIcon: () => faCircleCheck,
  circleChevronLeftIcon: () => faCircleChevronLeft,
  circleDotRegularIcon: () => faCircleDotRegular,
  // The round warning sign, which the next entry repeats. `triExclamationSolidIcon` is the
  // triangular one.
  circleExclamation: () => faCircleExclamation,
  circleExclamationSolidIcon: () => faCircleExclamation,
  circleInfoSolidIcon: () => faCircleInfo,
  circleMinusSolidIcon: () => faCircleMinus,
  circlePlay: () => faCirclePlay,
  circleRegularIcon: () => faCircleRegular,
  classNoticeIcon: () => faChalkboardUser,
  classworkIcon2: () => faChalkboard,
  // Shares the outlined clock with `timetableTabUnfill`. The filled clock is found under
  // `timetableTabFill`.
  clockrRegularIcon: () => faClockRegular,
  // The same cross as `xmark`, the last entry. Neither has a circle around it.
  closeIcon: () => faXmark,
  copyIcon: () => faCopy,
  dashboardDate: () => faCalendarDays,
  dots: () => faEllipsisVertical,
  // An arrow into a tray, with `uploadSolidIcon` as its counterpart. `fileDownArrow` and
  // `fileUpArrow` put the arrow on a sheet of paper instead.
  downloadSolidIcon: () => faDownload,
  envelope: () => faEnvelope,
  // A sheet with lines of text. `onlineExamSolidIcon` is a different glyph, a laptop with a file.
  examIcon: () => faFileLines,
  feesReportIcon: () => faFileInvoiceDollar,
  fileCircleQuestionSolidIcon: () => faFileCircleQuestion,
  fileDownArrow: () => faFileArrowDown,
  // `xls` returns this glyph too, so a spreadsheet looks the same under both names.
  fileExcelSolidIcon: () => faFileExcel,
  fileImageSolidIcon: () => faFileImage,
  fileImportSolidIcon: () => faFileImport,
  filePdfSolidIcon: () => faFilePdf,
  filePen: () => faFilePen,
  fileUpArrow: () => faFileArrowUp,
  fileVideoSolidIcon: () => faFileVideo,
  fileWordSolidIcon: () => faFileWord,
  filter: () => faFilter,
  folderOpen: () => faFolderOpen,
  followUp: () => faCalendarCheck,
  galleryIcon: () => faImages,
  gateSolidIcon: () => faDoorOpen,
  gender: () => faVenusMars,
  hideEye: () => faEyeSlash,
  highlighter: () => faHighlighter,
  // `homeTab` draws this same house. Unlike the other tabs, it has no outlined or alternative form
  // in the table, so a home tab can't show its state by changing the name alone.
  homeSolid: () => faHouse,
  homeTab: () => faHouse,
  indianRupeeSignSolidIcon: () => faIndianRupeeSign,
  italic: () => faItalic,
  // `translateIcon` is another name for this glyph.
  language: () => faLanguage,
  // An arrow with a shaft, unlike the bare heads of `angleLeft` and `chevronLeftSolidIcon`.
  leftArrow: () => faArrowLeft,
  lessonSolidIcon: () => faPersonChalkboard,
  link: () => faLink,
  listSolidIcon: () => faList,
  // A compass-like pointer. The two entries after it are map pins, `locationDot` with a hole in
  // its head and `locationPinIcon` without one.
  locationArrow: () => faLocationArrow,
  locationDot: () => faLocationDot,
  locationPinIcon: () => faLocationPin,
  lock: () => faLock,
  // The laughing face, the happiest of three. `smilingFace` is the milder one and `sadFace` the
  // frown, and all three are solid, so they match in weight when they stand side by side.
  happyFace: () => faFaceLaughBeam,
  minus: () => faMinus,
  // The arrow turns clockwise, and `undo` has its mirror image. `refreshIcon` is a third glyph,
  // with two arrows chasing each other.
  redo: () => faRotateRight,
  removeFormat: () => faTextSlash,
  route: () => faRoute,
  // `paperPlaneSolidIcon` returns the same solid glyph, so the longer name doesn't stand for a
  // heavier style.
  paperPlane: () => faPaperPlane,
  sadFace: () => faFaceFrown,
  smilingFace: () => faFaceSmile,
  logoutSolidIcon: () => faRightFromBracket,
  // A grid of squares, while `menuTabUnfill` is three bars. The shape itself changes between the
  // two states.
  menuTabFill: () => faTableCellsLarge,
  menuTabUnfill: () => faBars,
  moneyBill: () => faMoneyBill,
  moneyCheckSolidIcon: () => faMoneyCheck,
  noConnection: () => faPlugCircleXmark,
  noteStickySolidIcon: () => faNoteSticky,
  onlineExamSolidIcon: () => faLaptopFile,
  paperPlaneSolidIcon: () => faPaperPlane,
  pasteSolidIcon: () => faPaste,
  pause: () => faPause,
  penSolidIcon: () => faPen,
  // The next entry is the same handset.
  phone: () => faPhone,
  phoneSolidIcon: () => faPhone,
  photoFilmSolidIcon: () => faPhotoFilm,
  play: () => faPlay,
  // This solid figure is shared with `user` and `userSolidIcon`, so redrawing the profile tab
  // alone means changing only this entry.
  profileTabFill: () => faUser,
  profileTabUnfill: () => faUserRegular,
  rankIcon: () => faRankingStar,
  refreshIcon: () => faArrowsRotate,
  reportCard: () => faIdCardClip,
  school: () => faSchool,
  schoolNoticeIcon: () => faBullhorn,
  // The plain magnifying glass, also used by `searchTabUnfill`. It comes from the solid set,
  // whatever the key says about its style.
  searchRegularIcon: () => faMagnifyingGlass,
  // Adds a plus inside the lens, which is what tells this state from `searchTabUnfill`.
  searchTabFill: () => faMagnifyingGlassPlus,
  searchTabUnfill: () => faMagnifyingGlass,
  showEye: () => faEye,
  sms: () => faCommentSms,
  solidComment: () => faComment,
  solidDownArrow: () => faCaretDown,
  sortIcon: () => faSort,
  // The ticked box is solid and `squareRegularIcon` is an outlined empty box, so a checkbox made
  // from the two also changes in weight when it is ticked.
  squareCheckSolidIcon: () => faSquareCheck,
  squarePollVerticalSolidIcon: () => faSquarePollVertical,
  squareRegularIcon: () => faSquare,
  streetView: () => faStreetView,
  strike: () => faStrikethrough,
  subscript: () => faSubscript,
  superscript: () => faSuperscript,
  // Two arrows that point in opposite directions, one above the other. They don't form a circle,
  // as those of `refreshIcon` do.
  switchIcon: () => faRightLeft,
  syllabusIcon: () => faListCheck,
  tasksCheckRegularIcon: () => faClipboardCheck,
  thumbsUp: () => faThumbsUp,
  timetableTabFill: () => faClock,
  timetableTabUnfill: () => faClockRegular,
  translateIcon: () => faLanguage,
  trashSolidIcon: () => faTrash,
  triExclamationSolidIcon: () => faTriangleExclamation,
  trophySolidIcon: () => faTrophy,
  underline: () => faUnderline,
  undo: () => faRotateLeft,
  uploadSolidIcon: () => faUpload,
  user: () => faUser,
  userCheckSolid: () => faUserCheck,
  userClock: () => faUserClock,
  userGraduate: () => faUserGraduate,
  userPenSolid: () => faUserPen,
  userSolidIcon: () => faUser,
  utensilsSolidIcon: () => faUtensils,
  wallet: () => faWallet,
  // The logo comes from the brands package, not from the solid or the regular one, so that package
  // has to stay installed for this entry and the next.
  whatsapp: () => faWhatsapp,
  whatsappIcon: () => faWhatsapp,
  xls: () => faFileExcel,
  xmark: () => faXmark,
}

/**
 * The names are read off the table, so a new entry is accepted at once and a removed or renamed
 * one becomes a type error wherever its name is still written out. This works because `ICONS` has
 * no wider annotation: typed as a record with string keys, it would let any text pass as a name.
 */
export type IconName = keyof typeof ICONS
