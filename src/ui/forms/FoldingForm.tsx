import { useEffect, useState } from 'react'
import type { FieldValues, UseFormReturn } from 'react-hook-form'
import { View } from 'react-native'
import type { IconName } from '@/base/icons'
import { present, type Maybe } from '@/base/present'
import { useSay, type Words } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { pathOf, type FormRow } from './field'
import { FormRows, type Rows } from './form'
import { PAGE_PADDING } from './FormPage'
import { sharedOf, type Form } from './shared'

type Props<Values extends FieldValues> = {
  form: UseFormReturn<Values>
  sections: Maybe<{ title: Words; rows: Rows<Values> }>[]
}

/**
 * Draws the sections of a long form inside a `FormPage`, with only the first one open.
 * A closed section keeps its values and rules, and opens when one of its fields fails validation.
 */
export function FoldingForm<Values extends FieldValues>({ form, sections }: Props<Values>) {
  const say = useSay()
  // Sections are identified by their index in the given list, so one that appears late doesn't shift the others.
  const [open, setOpen] = useState(() => [sections.findIndex(Boolean)])
  const toggle = (at: number) => setOpen((all) => (all.includes(at) ? all.filter((one) => one !== at) : [...all, at]))

  useEffect(() => {
    const shared = sharedOf(form as Form)
    shared.unfold = (hasFailed) => {
      const failing = sections.map((section) => section && present<FormRow>(section.rows).map(pathOf).find(hasFailed))
      setOpen((all) => [...all, ...failing.flatMap((path, at) => (path ? [at] : []))])
      return present(failing)[0]
    }
    return () => void (shared.unfold = undefined)
  }, [form, sections])

  return sections.map((section, at) => {
    if (!section) return null
    const isOpen = open.includes(at)
    return (
      <View key={at}>
        <SectionBar
          title={say(section.title)}
          icon={isOpen ? 'chevronDownSolidIcon' : 'chevronRightSolidIcon'}
          isOpen={isOpen}
          onPress={() => toggle(at)}
        />
        {isOpen && <FormRows form={form} rows={section.rows} />}
      </View>
    )
  })
}

type BarProps = { title: string; icon: IconName; isOpen?: boolean; onPress: () => void }

/** The bar opens and closes its section, and spans the page's full width. */
export function SectionBar({ title, icon, isOpen, onPress }: BarProps) {
  const styles = useFoldingFormStyle()
  return (
    <Touch aria-expanded={isOpen} opacity={0.8} style={styles.bar} onPress={onPress}>
      <AppText fontWeight="semiBold" color={COLORS.white} style={styles.title}>
        {title}
      </AppText>
      <AppIcon name={icon} size={16} color={COLORS.white} />
    </Touch>
  )
}

const useFoldingFormStyle = makeStyle(({ colors }) => ({
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: -PAGE_PADDING,
    marginBottom: 12,
    paddingHorizontal: PAGE_PADDING,
    paddingVertical: 8,
    backgroundColor: addAlphaToHex(colors.primary, 0.9),
  },
  title: { flex: 1 },
}))
