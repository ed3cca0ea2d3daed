/*
 * Draws one user as a card with contact lines, a foldable line of batch and subject pairs, and a
 * row of actions. Navigation to the documents, notices, rights and details happens here, whereas
 * editing and deleting go back to the list, which has to refresh afterwards. The rights of the
 * signed-in user decide which actions are offered.
 */
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import type { UserListRow } from '@/api/endpoints/staff'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useSay, type TextKey } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { deleteAction } from '@/ui/cards/actions'
import type { IconAction } from '@/ui/cards/IconRow'
import { InfoCard } from '@/ui/cards/InfoCard'
import { LabelLine } from '@/ui/cards/LabelLine'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import type { Unfolded } from '@/ui/lists/useUnfolded'

const FOLDED_PAIRS = 6

/**
 * The list must supply all of these through its `on` prop, both the fold state and the two row
 * actions.
 */
type On = Unfolded & Record<'edit' | 'remove', (id: Id) => void>

export function UserListCard({ row, index, unfolded, toggle, edit, remove }: CardProps<UserListRow, On>) {
  const say = useSay()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const { id } = row
  const isOpen = unfolded.includes(id)
  // A missing name leaves its side blank, so a subject without a batch reads "( - Maths) ". The
  // space at the end separates the pairs when the open card joins them with nothing between.
  const pairs = (row.user_subject ?? []).map(({ batch, subject }) => `(${batch?.name ?? ''} - ${subject?.name ?? ''}) `)
  // With 8 pairs the folded card shows 6 and the link. With exactly 6 nothing is hidden, so there
  // is no link.
  const isLong = pairs.length > FOLDED_PAIRS

  // Without the edit right this gives `false` in place of an action. Documents, rights and details
  // depend on that right as well, and the notice button needs `administrator_notice` on top of it.
  // Deleting has a right of its own and so does not go through here.
  const button = (icon: IconAction['icon'], label: TextKey, onPress: () => void) =>
    can('manageUsers', 'has_edit') && { icon, label, onPress }

  // The name falls back to an empty text and the roles to a dash, so a user without roles shows
  // "(-)".
  return (
    <Enter by="pulse" index={index}>
      <InfoCard
        title={
          <AppText size={15} fontWeight="semiBold" color={COLORS.primary} textTransform="capitalize">
            {`${row.full_name ?? ''} `}
            <AppText size={13} color={COLORS.muted}>{`(${row.roles || '-'})`}</AppText>
          </AppText>
        }
        actions={[
          button('folderOpen', 'documents', () => navigate(ROUTES.userDocuments, { facultyId: id })),
          can('administrator_notice') &&
            button('bullhornSolidIcon', 'notice', () => navigate(ROUTES.userNoticeHistory, { id })),
          button('lock', 'user_permission', () => navigate(ROUTES.userPermission, { userid: id })),
          button('showEye', 'view', () => navigate(ROUTES.userDetail, { id })),
          button('penSolidIcon', 'edit', () => edit(id)),
          can('manageUsers', 'has_delete') && deleteAction(() => remove(id)),
        ]}
      >
        <View>
          <LabelLine label="email">{row.email}</LabelLine>
          <LabelLine label="stud.phone">{row.phone_number}</LabelLine>
          <Touch aria-expanded={isOpen} hitSlop={4} onPress={() => toggle(id)}>
            <LabelLine label="batches">
              {isOpen ? pairs.join('') : pairs.slice(0, FOLDED_PAIRS).join(',')}
              {isLong && (
                <AppText size={13} fontWeight="medium" color={COLORS.primary}>
                  {say(isOpen ? 'show_less' : 'show_more')}
                </AppText>
              )}
            </LabelLine>
          </Touch>
        </View>
      </InfoCard>
    </Enter>
  )
}
