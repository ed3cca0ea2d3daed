import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState, type ComponentProps } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useDeleteNewResourceMutation, useGetNewResourceListMutation } from '@/api/endpoints/resources'
import { showDate } from '@/base/dates'
import { isSet } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { FilterPanel, FilterRow } from '@/ui/filters/FilterPanel'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import type { Kind } from '../kinds'
import { ResourceListingCard } from '../ResourceListingCard'
import { useKind } from '../useKind'
import { listingQuery, readDays, type ListingRow } from './listingRules'
import { useListingFilters } from './useListingFilters'

type CardRules = Omit<ComponentProps<typeof ResourceListingCard>, 'item'>

export default function ResourceListing({ route }: StaticScreenProps<{ type: Kind }>) {
  const { type } = route.params
  const { navigate } = useNavigation()
  const { user } = useAuthState()
  const { branch_id: branchId, academic_year_id } = usePlace()
  const { name, isTask, isStudent, may } = useKind(type)

  // Each restart loads the first page again and drops the search term, while its text stays in the box.
  const [restarts, setRestarts] = useState(0)
  const restart = () => setRestarts((count) => count + 1)
  const [isDraft, setDraft] = useState(false)
  const { filters, chosen } = useListingFilters(isStudent, restart)

  const list = usePagedList({
    call: useGetNewResourceListMutation(),
    body: {
      academicYear: academic_year_id ?? user?.academic_year_id,
      attachmentType: type,
      branchId,
      isDraft: isDraft ? 1 : 0,
      ...listingQuery(chosen, user?.batch_id),
    },
    page: ({ page, text }) => ({ page, search: text || undefined }),
    read: readDays,
    search: { wait: 1000, dropOn: restarts },
    clearOn: restarts,
  })
  const [remove] = useAction(useDeleteNewResourceMutation(), {
    confirm: ['resources.sure_to_delete', { type: name }],
    ok: ['resources.attachment_deleted', { type: name }],
    then: onRefresh,
  })

  function onRefresh() {
    filters.reset()
    restart()
  }

  function onReset() {
    setDraft(false)
    restart()
  }

  const on: CardRules = {
    type,
    statusRemarkAccess: isSet(list.reply?.data?.has_access),
    gotoResourceView: (item) => navigate(ROUTES.resourceView, { id: item.id, type, item, onRefresh }),
    onPressEdit: (id) => navigate(ROUTES.resourceForm, { mode: 'edit', id, type, onRefresh }),
    onPressDelete: (id) => remove({ id }),
  }

  return (
    <ListScreen
      title={type}
      placeholder={['resources.search_attachmment', { type: name }]}
      add={may('has_create') && (() => navigate(ROUTES.resourceForm, { mode: 'create', type, onRefresh }))}
      filters={
        isStudent ? (
          <FilterRow filters={filters} />
        ) : (
          <FilterPanel filters={filters} texts={['filters', 'filters']} showCount onReset={onReset}>
            {isTask && <DraftsToggle isOn={isDraft} onPress={() => setDraft(!isDraft)} />}
          </FilterPanel>
        )
      }
      list={list}
      card={DayAndCard}
      on={on}
      empty={type}
      reloadsRights
    />
  )
}

function DayAndCard({ row, index: _index, ...rules }: CardProps<ListingRow, CardRules>) {
  const style = useResourceListingStyle()
  const { DT_FORMAT } = useAccess()
  return (
    <>
      {!!row.heading && (
        <View style={style.day}>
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

function DraftsToggle({ isOn, onPress }: { isOn: boolean; onPress: () => void }) {
  const style = useResourceListingStyle()
  const { t } = useTranslation()
  const color = isOn ? COLORS.primary : COLORS.text
  return (
    <Touch role="switch" aria-checked={isOn} style={[style.drafts, isOn && style.draftsOn]} onPress={onPress}>
      <AppText size={12} fontWeight="medium" color={color}>
        {t('resources.drafts')}
      </AppText>
      <AppIcon name="filePen" size={14} color={color} />
    </Touch>
  )
}

const useResourceListingStyle = makeStyle(({ colors }) => ({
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
  drafts: {
    flexGrow: 1,
    minWidth: '30%',
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    borderRadius: 19,
    backgroundColor: colors.brightGray,
  },
  draftsOn: { backgroundColor: addAlphaToHex(colors.primary, 0.15) },
}))
