/*
 * Draws one line of the album list: an optional heading and a pair of album cards side by side.
 * The handlers and rights arrive from the list beside `row` and are passed unchanged to both
 * cards. Each card shows a square of pictures, the event's name and its date, and offers adding or
 * deleting where the rights and the album itself permit it.
 */
import { View } from 'react-native'
import { showDate } from '@/base/dates'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { IconLine } from '@/ui/cards/IconLine'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { SchoolPicture } from '@/ui/controls/SchoolPicture'
import { IconButton, Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import { ALBUM_LIMIT, SLIDER, type AlbumCard, type AlbumPair } from './albums'

/**
 * The three handlers take the whole album, while the two flags decide whether the add and delete
 * buttons are drawn.
 */
type On = Record<'open' | 'addImages' | 'remove', (album: AlbumCard) => void> & {
  mayCreate: boolean
  mayDelete: boolean
}

/**
 * The number of pictures the square has room for, in two rows of two. Pictures beyond it are
 * counted in the overlay, and the quarter sizes in the styles rely on this value.
 */
const TILES = 4

/**
 * A row without a title draws no heading, so it reads as a continuation of the line above.
 */
export function AlbumLine({ row, ...on }: CardProps<AlbumPair, On>) {
  const styles = useAlbumLineStyle()
  return (
    <Enter duration={800}>
      {!!row.title && (
        <AppText role="heading" size={16} fontWeight="medium" color={COLORS.primary} style={styles.title}>
          {row.title}
        </AppText>
      )}
      <View style={styles.pair}>
        {row.albums.map((album) => (
          <Album key={album.eventId} album={album} {...on} />
        ))}
      </View>
    </Enter>
  )
}

/**
 * The add button goes away once the album holds `ALBUM_LIMIT` pictures. The album named `SLIDER`
 * never gets a delete button, whatever the rights are. Both buttons are siblings of the large
 * touch area, not children of it, so pressing them doesn't open the album.
 */
function Album({ album, open, addImages, remove, mayCreate, mayDelete }: On & { album: AlbumCard }) {
  const styles = useAlbumLineStyle()
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  // An album without a file list is treated here as an empty one.
  const { eventname, eventDate, files = [] } = album

  return (
    <View role="group" aria-label={eventname} style={styles.album}>
      <Touch aria-label={eventname} opacity={0.8} onPress={() => open(album)}>
        <Mosaic files={files} />
        <AppText fontWeight="medium" color={COLORS.black} numberOfLines={2}>
          {eventname}
        </AppText>
        <View style={styles.date}>
          <IconLine icon="calendarRegularIcon" text={showDate(eventDate, DT_FORMAT)} />
        </View>
      </Touch>
      {mayCreate && files.length < ALBUM_LIMIT && (
        <IconButton
          icon="addSolidIcon"
          label={say('add_images')}
          size={16}
          hitSlop={8}
          style={styles.add}
          onPress={() => addImages(album)}
        />
      )}
      {mayDelete && eventname !== SLIDER && (
        <Touch hitSlop={8} style={styles.delete} onPress={() => remove(album)}>
          <AppText size={12} fontWeight="medium" color={COLORS.toastError}>
            {say('delete')}
          </AppText>
        </Touch>
      )}
    </View>
  )
}

/**
 * An empty album gets a placeholder in the same square, so the cards of a pair keep an equal
 * picture height.
 */
function Mosaic({ files }: Required<Pick<AlbumCard, 'files'>>) {
  const styles = useAlbumLineStyle()
  if (!files.length)
    return (
      <View style={[styles.square, styles.centred]}>
        <AppIcon name="galleryIcon" size={32} color={COLORS.gray} />
        <AppText color={COLORS.muted}>No Images</AppText>
      </View>
    )
  // One picture fills the square, and two or more take a quarter each. With 7 pictures, four are
  // drawn and the overlay reads +3. With exactly 4 there is no overlay.
  return (
    <View style={[styles.square, styles.tiles]}>
      {files.slice(0, TILES).map(({ fileId }, at) => (
        <SchoolPicture
          key={at}
          source={{ uri: fileId }}
          resizeMethod="resize"
          style={files.length > 1 ? styles.quarter : styles.whole}
        />
      ))}
      {files.length > TILES && (
        <View style={[styles.quarter, styles.centred, styles.more]}>
          <AppText size={20} fontWeight="semiBold" color={COLORS.white}>{`+${files.length - TILES}`}</AppText>
        </View>
      )}
    </View>
  )
}

/**
 * The picture area is as high as the album is wide. On a screen 400 wide both are 400 / 2 - 24 =
 * 176, and two albums leave 48 for margins and the gap. Two quarters take 98.8% of the square, and
 * `space-between` turns the remaining 1.2% into the line between them. The overlay is pinned to
 * the bottom right corner, where it covers the fourth picture. The delete button has the same
 * height as the date row, so the two line up.
 */
const useAlbumLineStyle = makeStyle(({ colors, width }) => ({
  title: { marginBottom: 8 },
  pair: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 4 },
  album: { width: width / 2 - 24 },
  square: {
    height: width / 2 - 24,
    marginBottom: 6,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.brightGray,
  },
  centred: { alignItems: 'center', justifyContent: 'center', gap: 6 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', alignContent: 'space-between' },
  whole: { width: '100%', height: '100%' },
  quarter: { width: '49.4%', height: '49.4%' },
  more: { position: 'absolute', right: 0, bottom: 0, backgroundColor: colors.blackTrans800 },
  date: { height: 28, justifyContent: 'center' },
  add: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.white,
    ...SHADOW.shadow2,
  },
  delete: { position: 'absolute', right: 0, bottom: 0, height: 28, justifyContent: 'center' },
}))
