import { useState } from 'react'
import { SCREENS } from '@/app/navigation/screens'
import type { RouteKey } from '@/base/routes'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { Touch } from '@/ui/controls/Touch'
import { FormPage } from '@/ui/forms/FormPage'
import { Picker } from '@/ui/pickers/Picker'
import { branches } from '../../../demo-school/people'
import { reopen } from '../opening'
import { SIGN_INS } from '../sample'
import { SAMPLES } from '../samples'

const AS_SAMPLED = "As the route's sample says"
const SAMPLED = { value: '', label: AS_SAMPLED }
const PEOPLE = [SAMPLED, ...SIGN_INS.map((value) => ({ value, label: value }))]
const BRANCHES = [SAMPLED, ...branches.map(({ id, name }) => ({ value: String(id), label: name }))]
const KEYS = (Object.keys(SCREENS) as RouteKey[]).sort((one, other) => Number(!SAMPLES[one]) - Number(!SAMPLES[other]))

/** Opens any route as any of the sample school's people. The routes that have a sample come first. */
export function RouteList() {
  const styles = useRouteListStyle()
  const [as, setAs] = useState('')
  const [branch, setBranch] = useState('')
  const [text, setText] = useState('')

  return (
    <FormPage>
      <Picker
        label={{ text: 'Sign-in' }}
        placeholder={{ text: AS_SAMPLED }}
        items={PEOPLE}
        value={as}
        onChangeText={setAs}
      />
      <Picker
        label={{ text: 'Branch' }}
        placeholder={{ text: AS_SAMPLED }}
        items={BRANCHES}
        value={branch}
        onChangeText={setBranch}
      />
      <AppTextInput
        type="search"
        style={styles.search}
        showIcon
        label={null}
        placeholder={{ text: 'Search' }}
        value={text}
        onChangeText={setText}
      />
      {KEYS.filter((key) => key.toLowerCase().includes(text.toLowerCase())).map((route) => (
        <Touch key={route} style={styles.row} onPress={() => reopen({ route, as, branch })}>
          <AppText fontWeight="medium" color={COLORS.primary} testID={SAMPLES[route] && 'sampled'}>
            {route}
          </AppText>
          <AppText size={12} color={COLORS.text}>
            {SAMPLES[route]?.as ?? 'no sample'}
          </AppText>
        </Touch>
      ))}
    </FormPage>
  )
}

const useRouteListStyle = makeStyle(() => ({
  search: { marginVertical: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
}))
