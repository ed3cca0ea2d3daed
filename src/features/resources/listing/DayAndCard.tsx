/*
 * Shows one row of the resource list: a coloured day bar if the row carries a heading, then the
 * card of the resource itself. Because the bar belongs to the first row of its day, a flat list of
 * rows looks grouped by day without any section headers.
 */
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { showDate } from '@/base/dates'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import type { CardProps } from '@/ui/lists/PagedList'
import { ResourceListingCard } from '../ResourceListingCard'
import type { ListingRow } from './listingRules'

export type CardRules = Omit<ComponentProps<typeof ResourceListingCard>, 'item'>

/**
 * The index is taken out of the props so that the spread doesn't pass it on to the card, which
 * gets the item and the rules.
 */
export function DayAndCard({ row, index: _index, ...rules }: CardProps<ListingRow, CardRules>) {
  const styles = useDayAndCardStyle()
  const { DT_FORMAT } = useAccess()
  return (
    <>
      {!!row.heading && (
        <View style={styles.day}>
          <AppIcon name="calendarRegularIcon" size={15} color={COLORS.white} />
          <AppText role="heading" fontWeight="medium" color={COLORS.white}>
            {showDate(row.heading, `${DT_FORMAT} (dddd)`)}
          </AppText>
        </View>
      )}
      <ResourceListingCard item={row.item} {...rules} />
    </>
  )
}

const useDayAndCardStyle = makeStyle(({ colors }) => ({
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: colors.primary,
  },
}))
