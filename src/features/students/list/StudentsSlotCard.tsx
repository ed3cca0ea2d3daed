/*
 * Draws one row of the student list: photo, name, contact lines and the buttons that lead to the
 * student's other screens. It navigates by itself but hands photo presses to the `onPhotoPress` it
 * gets from the list, because the upload and the reload after it belong there. Rights decide
 * whether the phone number and the notice button appear; the other two buttons are shown to
 * everyone who sees the card.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { StudentListRow } from '@/api/endpoints/students'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import type { CardProps } from '@/ui/lists/PagedList'
import { PhoneLine } from '@/ui/records/PhoneLine'

/**
 * `url` is optional because a student without a picture can be pressed too; the handler then has
 * nothing to view but may still offer an upload.
 */
type On = { onPhotoPress: (id: Id, url?: string | null) => unknown }

/**
 * Missing values are handled in different ways. A row with roll number 12 starts its title with
 * "(12)", and one without starts with "()". A missing phone number shows as '-', but the whole
 * subtitle goes when the right to see it is lacking. The father's number and the username lose
 * their line when empty.
 */
export function StudentsSlotCard({ row, index, onPhotoPress }: CardProps<StudentListRow, On>) {
  // The row carries two keys, and the screens opened below differ in which one they take, so check
  // the target before swapping them.
  const { id, unique_id: uniqueId, phone_number, father_number, username } = row
  const say = useSay()
  const { can } = useAccess()
  const { navigate } = useNavigation()

  return (
    <Enter by="pulse" duration={300} index={index} step={50}>
      <InfoCard
        lead={
          <Touch aria-label={say('stud.students_profile')} onPress={() => onPhotoPress(id, row.profile_url)}>
            <UserAvatar uri={row.profile_url} gender={row.gender} width={50} height={50} />
          </Touch>
        }
        title={<CapitalisedTitle numberOfLines={1}>{`(${row.rollno ?? ''}) ${row.full_name ?? ''}`}</CapitalisedTitle>}
        subtitle={can('studentContactNumber') && (phone_number ? `+91 ${phone_number}` : '-')}
        actions={[
          {
            icon: 'examIcon',
            label: 'documents',
            color: COLORS.editYellow,
            // Documents are looked up by `uniqueId` alone.
            onPress: () => navigate(ROUTES.studentDocuments, { uniqueId }),
          },
          can('administrator_notice') && {
            icon: 'circleExclamationSolidIcon',
            label: 'notice',
            color: '#2779D9',
            // The notice history takes the plain `id`, under the name `stuId`.
            onPress: () => navigate(ROUTES.studentNoticeHistory, { stuId: id }),
          },
          {
            icon: 'userSolidIcon',
            label: 'view',
            color: '#D47504',
            // The details screen needs both: `uniqueId` to load the record, and `id` for its photo
            // upload and edit form.
            onPress: () => navigate(ROUTES.studentDetails, { id, uniqueId }),
          },
        ]}
      >
        {!!father_number && (
          <View style={styles.line}>
            <PhoneLine number={father_number} />
            <AppText color={COLORS.muted}>({say('father')})</AppText>
          </View>
        )}
        {!!username && <IconLine icon="lock" text={`${say('username')} : ${username}`} />}
      </InfoCard>
    </Enter>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
