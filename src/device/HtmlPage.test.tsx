/*
 * Checks the phone's page by reading the props that it hands to the web view: which addresses load
 * or open outside, and what the HTML still contains.
 */
import { render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { HtmlPage } from './HtmlPage'

// A plain string stands in for the native view, so its props can be read and called directly.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }))

// Only a web address in the main frame is passed on; the last two rows neither load nor open.
test.each([
  ['about:blank', true, true, false],
  ['https://example.com/a', true, false, true],
  ['https://example.com/framed', false, false, false],
  ['intent://scan#Intent;end', true, false, false],
  ['file:///data/secret', true, false, false],
])('on a phone %s (main frame: %s) loads: %s, opens outside: %s', (url, isTopFrame, loads, opens) => {
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true)
  render(<HtmlPage html="<p>Hello</p>" title="Page" />)
  expect(screen.getByLabelText('Page').props.onShouldStartLoadWithRequest({ url, isTopFrame })).toBe(loads)
  expect(open.mock.calls).toEqual(opens ? [[url]] : [])
})

test('on a phone the page neither leads elsewhere by itself nor sets its own width', () => {
  const html = '<META http-equiv="refresh" content="0;url=https://a.example"><meta name="viewport" content="width=320">'
  render(<HtmlPage html={html} title="Page" />)
  expect(screen.getByLabelText('Page').props.source.html).not.toMatch(/<meta[^>]*(refresh|viewport)/i)
})
