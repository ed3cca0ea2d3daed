import type { Ref } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import type { PollOption } from '@/api/endpoints/messages'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { IconButton } from '@/ui/controls/Touch'
import { BOTH, mostOptions, NO_OPTION } from './polls'

type Props = {
  value: PollOption[]
  onChangeText: (options: PollOption[]) => void
  /** This ref points to the first empty option. */
  inputRef?: Ref<TextInput>
  pollType: number
  /** Empty options show their message once a save has been tried. */
  isChecked: boolean
}

const isBlank = ({ ans }: PollOption) => !String(ans ?? '').trim()

/** All options are one field of the form, so that removing a row removes its text and its error message too. */
export function OptionsEditor({ value: options, onChangeText: change, inputRef, pollType, isChecked }: Props) {
  const say = useSay()

  function addTextBox() {
    if (options.length < mostOptions(pollType)) change([...options, NO_OPTION])
    else showToaster(say(pollType === BOTH ? 'poll.you_can_create_ten_poll' : 'poll.max_ten_poll_option_create'), 'E')
  }
  const removeTextBox = (at: number) => change(options.filter((_option, i) => i !== at))

  return options.map((option, at) => (
    <AppTextInput
      key={at}
      label={['poll.add_option', { no: at + 1 }]}
      placeholder="poll.enter_poll_option"
      value={option.ans}
      onChangeText={(ans) => change(options.map((other, i) => (i === at ? { ...NO_OPTION, ans } : other)))}
      error={isChecked && isBlank(option) ? 'validations.pls_enter_option' : undefined}
      inputRef={at === options.findIndex(isBlank) ? inputRef : undefined}
      right={
        <IconButton
          icon={at ? 'circleMinusSolidIcon' : 'addSolidIcon'}
          label={say(at ? 'delete' : 'add')}
          hitSlop={0}
          style={styles.button}
          onPress={at ? () => removeTextBox(at) : addTextBox}
        />
      }
    />
  ))
}

const styles = StyleSheet.create({ button: { height: '100%', paddingHorizontal: 16, justifyContent: 'center' } })
