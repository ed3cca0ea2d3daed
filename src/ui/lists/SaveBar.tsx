import type { ComponentProps } from 'react'
import { present, type Maybe } from '@/base/present'
import type { Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppButton } from '../controls/AppButton'
import { ButtonRow } from '../controls/ButtonRow'
import { FootBar } from '../controls/FootBar'

type Button = Omit<ComponentProps<typeof AppButton>, 'label' | 'onPress'> & { label: Words; onPress: () => unknown }

/** These buttons stay visible under a list that is being filled in. Without any button nothing is drawn. */
export function SaveBar({ buttons }: { buttons: Maybe<Button>[] }) {
  const shown = present(buttons)
  if (!shown.length) return null
  return (
    <FootBar>
      <ButtonRow>
        {shown.map(({ label, onPress, ...button }, at) => (
          <AppButton key={at} labelColor={COLORS.white} {...button} label={label} onPress={() => void onPress()} />
        ))}
      </ButtonRow>
    </FootBar>
  )
}
