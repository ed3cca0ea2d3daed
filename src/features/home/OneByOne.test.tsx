import { render, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { OneByOne } from './OneByOne'

const page = (...sections: string[]) => <OneByOne of={sections} draw={(name) => <Text key={name}>{name}</Text>} />
const drawn = () => screen.queryAllByText(/./).flatMap(({ children }) => children)

test('a section whose right arrives late does not replace one that is built', async () => {
  render(page('notice', 'exams'))
  await waitFor(() => expect(drawn()).toEqual(['notice', 'exams']))
  screen.rerender(page('banner', 'notice', 'exams'))
  expect(drawn()).toEqual(['notice', 'exams'])
  await waitFor(() => expect(drawn()).toEqual(['banner', 'notice', 'exams']))
})
