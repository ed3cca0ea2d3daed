/*
 * Lets the user tick who gets a notice by SMS, above the texts of the templates. The ticks stay in
 * local state until Apply, when `smsOptions` joins them with the templates and the result goes to
 * `onItemPress`. Cancel and the cross only call `onClose`, so the caller gets no options from
 * them.
 */
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import type { NoticeSmsOptions, SmsNoticeTemplate } from '@/api/endpoints/notices'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { TickLine } from '@/ui/controls/CheckBox'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'
import { CancelApply } from '@/ui/pickers/CancelApply'
import { FOR_PARENTS, smsOptions, type Ticks } from './smsOptions'

type Params = { template?: SmsNoticeTemplate[]; onItemPress: (options: NoticeSmsOptions) => void; onClose: () => void }

export default function NoticeSmsSetting({ modal }: { modal: { params: Params } }) {
  const { template = [], onItemPress, onClose } = modal.params
  const styles = useNoticeSmsSettingStyle()
  const say = useSay()
  // Nobody is ticked at first, and a tick is kept as 0 or 1 because `smsOptions` takes the numbers
  // as they are.
  const [ticks, setTicks] = useState<Ticks>({ send_student: 0, send_father: 0, send_mother: 0 })

  // The options go out before `onClose`, which Cancel calls too, so a caller that takes closing
  // for a refusal already has its answer. With only the father ticked and one parents' template of
  // id 1, they hold `send_father` 1 and `parent_sms_template_id` 1.
  function apply() {
    onItemPress(smsOptions(ticks, template))
    onClose()
  }

  return (
    <SheetFrame
      title="notices.message-options"
      closeButton={false}
      onCross={onClose}
      footer={<CancelApply onCancel={onClose} onApply={apply} />}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View>
          <AppText fontWeight="medium">{say('notices.send-to')}</AppText>
          <View style={styles.choices}>
            {(['student', 'father', 'mother'] as const).map((who) => {
              // `father` gives `send_father`. Without `as const` the type would be a plain string,
              // which can't index `Ticks`.
              const name = `send_${who}` as const
              return (
                <TickLine
                  key={who}
                  label={who}
                  on={!!ticks[name]}
                  style={styles.choice}
                  onPress={() => setTicks((old) => ({ ...old, [name]: old[name] ? 0 : 1 }))}
                />
              )
            })}
          </View>
        </View>
        {template.map(({ type, template: text }, at) => (
          <View key={at}>
            <AppText size={16} fontWeight="semiBold" color={COLORS.black}>
              {say(type === FOR_PARENTS ? 'notices.parent-sms-template' : 'notices.student-sms-template')}
            </AppText>
            <View style={styles.template}>
              <AppText fontWeight="medium" numberOfLines={4}>
                {text}
              </AppText>
            </View>
          </View>
        ))}
      </ScrollView>
    </SheetFrame>
  )
}

const useNoticeSmsSettingStyle = makeStyle(({ colors }) => ({
  content: { gap: 12, padding: 16 },
  choices: { flexDirection: 'row', justifyContent: 'space-between' },
  choice: { minWidth: '30%' },
  template: { marginTop: 4, padding: 12, borderRadius: 8, backgroundColor: colors.inputBg },
}))
