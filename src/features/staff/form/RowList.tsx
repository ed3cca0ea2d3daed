/*
 * Edits a repeating part of the user form, either past employers or documents, as framed groups of
 * fields. The rows live in the form under `name`, so adding and removing here changes the same
 * values that are later submitted. `rowsAt` supplies the fields for a position, which leaves this
 * component free of what a row contains.
 */
import { useFieldArray, type UseFormReturn } from 'react-hook-form'
import { View } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { SectionBar } from '@/ui/forms/FoldingForm'
import { FormRows, type Rows } from '@/ui/forms/form'
import type { DocumentRow, PastEmployerRow, UserFormValues } from './userValues'

type Props = {
  form: UseFormReturn<UserFormValues>
  name: 'employers' | 'documents'
  title: string
  /**
   * This is appended as a new row's values, so it has to fit the list that `name` points to.
   */
  blank: PastEmployerRow | DocumentRow
  /**
   * This gets the current position and not a fixed id: after row 0 of two is removed, the other is
   * drawn with `rowsAt(0)`.
   */
  rowsAt: (at: number) => Rows<UserFormValues>
}

/** The list's bar adds a row. Removing a row removes its values and its error messages too. */
export function RowList({ form, name, title, blank, rowsAt }: Props) {
  const styles = useRowListStyle()
  const say = useSay()
  // The generated `id` serves as the key, since it stays with a row when its position changes.
  // With the position as key, a removed row's local state would pass to the next one.
  const { fields, append, remove } = useFieldArray({ control: form.control, name })
  return (
    <View>
      <SectionBar title={title} icon="addSolidIcon" onPress={() => append(blank, { shouldFocus: false })} />
      {fields.map(({ id }, at) => (
        <View key={id} style={styles.frame}>
          <FormRows form={form} rows={rowsAt(at)} />
          <Touch style={styles.remove} onPress={() => remove(at)}>
            <AppText fontWeight="medium" color={COLORS.deleteRed}>
              {say('users.remove')}
            </AppText>
          </Touch>
        </View>
      ))}
    </View>
  )
}

const useRowListStyle = makeStyle(({ colors }) => ({
  frame: {
    marginBottom: 12,
    padding: 12,
    paddingBottom: 0,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.lightGray,
  },
  remove: { alignSelf: 'flex-end', padding: 12 },
}))
