/*
 * Draws the bars above and below a trip map: a back button with the bus and driver on top, the
 * distance and route name at the bottom. The trip's day and direction come in as props and go back
 * out through onChange and onToggle, so the screen that renders the bars owns both. TripDay and
 * TripSwitch go in as children of TopInfoBar, which spreads them over its second line. The only
 * state kept here is whether the date picker is open. All the bars draw on one style sheet, so a
 * change to a shared style such as line or fill shows in several of them.
 */
import { useNavigation } from '@react-navigation/native'
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import type { BusRoute } from '@/api/endpoints/transport'
import type { Figure } from '@/api/replies'
import { showDate } from '@/base/dates'
import { capitalised } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { IconButton, Touch } from '@/ui/controls/Touch'
import { MomentPicker } from '@/ui/forms/MomentPicker'
import { vehicleNumber } from './routes'

export function TopInfoBar({
  vehicle,
  driver,
  children,
}: Pick<BusRoute, 'vehicle' | 'driver'> & { children: ReactNode }) {
  const styles = useInfoBarsStyle()
  const say = useSay()
  const { goBack } = useNavigation()
  // The type goes in brackets only when there is one. The filter in the title then drops empty
  // parts, so a bus with no type shows its number alone, without a trailing space or an empty pair
  // of brackets.
  const type = capitalised(vehicle?.vehicle_type)
  return (
    <View style={styles.top}>
      <View style={styles.line}>
        <IconButton
          icon="chevronLeftSolidIcon"
          label={say('go_back')}
          color={COLORS.black}
          style={styles.round}
          onPress={goBack}
        />
        <View style={[styles.round, styles.bus]}>
          <AppIcon name="busSolidIcon" />
        </View>
        <View style={styles.fill}>
          <AppText fontWeight="semiBold" color={COLORS.black} numberOfLines={1}>
            {[vehicleNumber(vehicle?.vehicle_no), type && `(${type})`].filter(Boolean).join(' ')}
          </AppText>
          <AppText size={12} color={COLORS.muted} numberOfLines={1}>
            {capitalised(driver?.full_name)}
          </AppText>
        </View>
      </View>
      <View style={[styles.line, styles.actions]}>{children}</View>
    </View>
  )
}

/**
 * Shows the chosen day as a chip and opens a date picker on a press. The chip never changes the
 * day itself: it shows whatever `date` the parent passes after onChange.
 */
export function TripDay({ date, onChange }: { date: Date; onChange: (date: Date) => void }) {
  const styles = useInfoBarsStyle()
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  // This is both the open flag and the latest day the picker allows. It is taken at the press
  // rather than at mount, so a screen left open past midnight still offers the new day, and the
  // limit stays the same while the picker is open.
  const [openedAt, setOpenedAt] = useState<Date>()
  const text = showDate(date, DT_FORMAT)

  // Runs when the picker closes, with or without a day. Without one the picker just goes away and
  // onChange isn't called.
  function handleConfirm(picked?: Date) {
    setOpenedAt(undefined)
    // The picker has to be gone before the loader opens.
    if (picked) setTimeout(() => onChange(picked), 100)
  }

  return (
    <>
      <Touch
        aria-label={`${say('select_date')}, ${text}`}
        style={[styles.line, styles.chip]}
        onPress={() => setOpenedAt(new Date())}
      >
        <AppIcon name="calendarRegularIcon" size={14} />
        <AppText color={COLORS.black}>{text}</AppText>
        <AppIcon name="chevronDownSolidIcon" size={12} />
      </Touch>
      {openedAt && (
        <MomentPicker title={say('select_date')} mode="date" value={date} max={openedAt} onDone={handleConfirm} />
      )}
    </>
  )
}

/**
 * On means pick-up and off means drop. The knob changes sides because the drop style reverses the
 * row, so the order of the children has to stay label first, knob second.
 */
export function TripSwitch({ isPickup, onToggle }: { isPickup: boolean; onToggle: () => void }) {
  const styles = useInfoBarsStyle()
  return (
    <Touch role="switch" aria-checked={isPickup} style={[styles.switch, !isPickup && styles.drop]} onPress={onToggle}>
      <AppText fontWeight="medium" color={isPickup ? COLORS.black : COLORS.white} style={styles.trip}>
        {isPickup ? 'Pick' : 'Drop'}
      </AppText>
      <View style={styles.knob} />
    </Touch>
  )
}

/**
 * The distance falls back to a dash when it is null, undefined, an empty string or the number 0;
 * the text '0' is still shown as it is.
 */
export function BottomInfoBar({ routeName, distance }: { routeName?: string; distance?: Figure | null }) {
  const styles = useInfoBarsStyle()
  return (
    <View style={[styles.line, styles.bottom]}>
      <View testID="distance" style={styles.badge}>
        <AppText fontWeight="semiBold" color={COLORS.black} numberOfLines={1}>
          {distance || '-'}
        </AppText>
        <AppText size={11} color={COLORS.muted}>
          km
        </AppText>
      </View>
      <AppIcon name="route" color={COLORS.primary} />
      <AppText fontWeight="medium" color={COLORS.black} numberOfLines={2} style={styles.fill}>
        {routeName}
      </AppText>
    </View>
  )
}

/**
 * The badge is placed against the bottom bar but floats over the map: its top is 76 above the bar
 * and it is 64 high, so it ends 12 above the bar's edge. Change the height and the offset together
 * to keep that gap.
 */
const useInfoBarsStyle = makeStyle(({ colors }) => ({
  fill: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  top: { gap: 8, padding: 8 },
  round: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
  bus: { backgroundColor: colors.markerYellow },
  actions: { justifyContent: 'space-between', paddingHorizontal: 8 },
  chip: { height: 38, paddingHorizontal: 14, borderRadius: 19, backgroundColor: colors.brightGray },
  switch: {
    width: 90,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 4,
    borderRadius: 19,
    backgroundColor: colors.markerYellow,
  },
  drop: { flexDirection: 'row-reverse', backgroundColor: colors.toastSuccess },
  trip: { flex: 1, textAlign: 'center' },
  knob: { width: 30, height: 30, borderRadius: 15, backgroundColor: colors.white },
  bottom: { minHeight: 56, paddingHorizontal: 16 },
  badge: {
    position: 'absolute',
    left: 16,
    top: -76,
    minWidth: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 32,
    backgroundColor: colors.white,
    ...SHADOW.shadow2,
  },
}))
