/*
 * Shows one direction of a student's transport as a scrolling page of cards: route, vehicle,
 * driver, attendant and stops. RoutePanel picks the pickup or drop half of the record by
 * `isPickup` and passes plain values down to Line, Contact and StopRow, which only draw. Data
 * flows one way and no state is kept here. Actions leave through navigation to the tracking screen
 * or through the phone and WhatsApp links.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import type { RouteStop, StudentTransport } from '@/api/endpoints/transport'
import { sameId } from '@/base/format'
import type { IconName } from '@/base/icons'
import { ROUTES } from '@/base/routes'
import { useSay, type TextKey } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { openPhone, openWhatsapp } from '@/device/links'
import { Badge } from '@/ui/cards/Badge'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { useBottomInset } from '@/ui/hooks/useBottomInset'

type Text = string | null | undefined

/**
 * The same flag chooses the route, the stand and the badge text, and travels on to the tracking
 * screen, so the four can't disagree about the direction.
 */
export function RoutePanel({ details, isPickup }: { details: StudentTransport; isPickup: boolean }) {
  const styles = useRoutePanelStyle()
  const say = useSay()
  const inset = useBottomInset()
  const { navigate } = useNavigation()
  // A null route becomes an empty object, so every field reads as undefined and the cards are
  // drawn with blanks instead of the page failing.
  const { id, name, vehicle, driver, attendant, stops } = (isPickup ? details.pickup_route : details.drop_route) ?? {}
  const stand = isPickup ? details.pickup_stand : details.drop_stand

  // A number beside a small coloured plate. It is a plain function called during render, not a
  // component, so it must not use hooks.
  const drawPlate = (letters: string, backgroundColor: string, number: Text) => (
    <View style={styles.item}>
      <AppText size={9} fontWeight="bold" style={[styles.plate, { backgroundColor }]}>
        {letters}
      </AppText>
      <AppText color={COLORS.label} textTransform="uppercase" style={styles.text}>
        {number}
      </AppText>
    </View>
  )

  // The bottom padding adds the device's inset to a fixed 60, so an inset of 34 gives 94 and the
  // last card can scroll clear of the screen's edge.
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: 60 + inset }]}>
      <InfoCard title={say('route_info')}>
        <Line icon="route" text={name}>
          <Touch style={styles.track} onPress={() => navigate(ROUTES.trackRoute, { routeId: id, isPickup })}>
            <AppText fontWeight="medium" color={COLORS.primary}>
              Track
            </AppText>
          </Touch>
        </Line>
      </InfoCard>
      <InfoCard title={say('vehicle_info')}>
        <View style={styles.items}>
          {drawPlate('XXX', COLORS.darkYellow, vehicle?.vehicle_no)}
          {drawPlate('ABC', COLORS.antiFlashWhite, vehicle?.reg_no)}
        </View>
      </InfoCard>
      <Contact
        title="driver_info"
        name={driver?.full_name}
        phone={driver?.phone_number}
        whatsapp={driver?.whatsup_number}
        address={driver?.current_address}
      />
      {attendant && (
        <Contact
          title="attendant_info"
          name={attendant.name}
          phone={attendant.contact_no_1}
          whatsapp={attendant.whatsapp_no}
          address={attendant.current_address}
        />
      )}
      <InfoCard title={say('stops')}>
        {!!stops?.length && (
          <View>
            {stops.map((stop, at) => {
              // The student's own stop is the one whose stop_id matches the stand's id. Without a
              // stand no stop is marked, rather than comparing ids with undefined.
              const isOwn = !!stand && sameId(stop.stop_id, stand.id)
              // The connector is drawn before every stop but the first, so three stops get two
              // connectors. For the own stop, the stand's name and the badge are spread after the
              // stop's fields and therefore win over the stop's own name; the order of the two
              // spreads matters.
              return (
                <View key={at}>
                  {at > 0 && <View style={styles.connector} />}
                  <StopRow {...stop} {...(isOwn && { name: stand.name, badge: isPickup ? 'Pick-up' : 'Drop' })} />
                </View>
              )
            })}
          </View>
        )}
      </InfoCard>
    </ScrollView>
  )
}

/**
 * An icon and one line of text, which is cut off when too long. The text takes the free width, so
 * children such as the track button end up at the right edge.
 */
function Line({ icon, text, children }: { icon: IconName; text: Text; children?: ReactNode }) {
  const styles = useRoutePanelStyle()
  return (
    <View style={styles.item}>
      <View style={styles.icon}>
        <AppIcon name={icon} size={16} color={COLORS.primary} />
      </View>
      <AppText color={COLORS.label} numberOfLines={1} style={styles.fill}>
        {text}
      </AppText>
      {children}
    </View>
  )
}

/**
 * Serves both the driver and the attendant, whose records name their fields differently; the
 * caller maps them to these four. The name row is always drawn, even when empty, while the numbers
 * and the address appear only when they have a value.
 */
function Contact({
  title,
  name,
  phone,
  whatsapp,
  address,
}: { title: TextKey } & Record<'name' | 'phone' | 'whatsapp' | 'address', Text>) {
  const styles = useRoutePanelStyle()
  const say = useSay()
  // The number is turned into a boolean first, because React Native doesn't accept a bare empty
  // string inside a View. The +91 is added to the label and the visible text alone; `open` gets
  // the number as it was received.
  const drawNumber = (icon: IconName, label: string, number: Text, open: (number: string) => unknown) =>
    !!number && (
      <Touch aria-label={`${label} +91 ${number}`} hitSlop={8} style={styles.item} onPress={() => open(number)}>
        <View style={styles.icon}>
          <AppIcon name={icon} size={16} color={COLORS.toastSuccess} />
        </View>
        <AppText color={COLORS.label}>{`+91 ${number}`}</AppText>
      </Touch>
    )

  // The row of numbers is left out when both are absent, so that an empty View doesn't add a gap
  // to the card.
  return (
    <InfoCard title={say(title)}>
      <Line icon="userSolidIcon" text={name} />
      {!!(phone || whatsapp) && (
        <View style={styles.items}>
          {drawNumber('phoneSolidIcon', say('call'), phone, openPhone)}
          {drawNumber('whatsappIcon', 'WhatsApp', whatsapp, openWhatsapp)}
        </View>
      )}
      {!!address && <Line icon="locationDot" text={address} />}
    </InfoCard>
  )
}

/** Only the student's own stop has a `badge`. */
function StopRow({ name, pickup_time, drop_time, badge }: RouteStop & { badge?: string }) {
  const styles = useRoutePanelStyle()
  // A missing time leaves its side of the dash blank: a pickup at 07:30 with no drop time reads
  // "07:30 - ".
  return (
    <View style={styles.item}>
      <View style={[styles.ring, !!badge && styles.gold]}>
        <AppIcon
          name={badge ? 'streetView' : 'locationDot'}
          size={16}
          color={badge ? COLORS.darkOrange2 : COLORS.muted}
        />
      </View>
      <View style={styles.fill}>
        <View style={styles.item}>
          <AppText fontWeight="medium" color={COLORS.black} style={styles.text}>
            {name}
          </AppText>
          {!!badge && <Badge label={{ text: badge.toUpperCase() }} tint={COLORS.markerYellow} />}
        </View>
        <AppText size={12} color={COLORS.muted}>{`${pickup_time ?? ''} - ${drop_time ?? ''}`}</AppText>
      </View>
    </View>
  )
}

/**
 * The connector has to line up with the middle of the rings. A ring is 36 wide, so its centre is
 * at 18; the connector is 2 wide and starts at 17, which puts its centre there too. Change these
 * numbers together.
 */
const useRoutePanelStyle = makeStyle(({ colors }) => ({
  page: { gap: 12, padding: 16 },
  fill: { flex: 1 },
  text: { flexShrink: 1 },
  items: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 14 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 20, alignItems: 'center' },
  track: {
    height: 38,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.primary,
  },
  plate: { paddingHorizontal: 4, borderWidth: 1, borderRadius: 3, overflow: 'hidden' },
  ring: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 18,
    borderColor: colors.lightGray,
  },
  gold: { borderColor: colors.markerYellow },
  connector: { width: 2, height: 16, marginLeft: 17, backgroundColor: colors.lightGray },
}))
