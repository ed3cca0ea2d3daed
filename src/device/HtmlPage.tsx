import { WebView } from 'react-native-webview'
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes'
import { htmlDocument } from './htmlDocument'
import { openLink } from './links'

/** Without a viewport of its own a page is laid out 980 wide, then shrunk to the screen. */
const FONT_SIZE = 40

function mayLoad({ url, isTopFrame }: ShouldStartLoadRequest) {
  if (/^about:blank(#|$)/.test(url)) return true
  if (isTopFrame !== false) void openLink(url)
  return false
}

/** Shows the school's HTML read-only: no script in it runs, and its links open outside the app. */
export const HtmlPage = ({ html, title }: { html: string; title: string }) => (
  <WebView
    source={{ html: htmlDocument(html, FONT_SIZE) }}
    aria-label={title}
    javaScriptEnabled={false}
    domStorageEnabled={false}
    allowFileAccess={false}
    allowsLinkPreview={false}
    // Without these two props a link could bypass `mayLoad`, in a new window or by being handed to the system.
    setSupportMultipleWindows={false}
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={mayLoad}
    minimumFontSize={FONT_SIZE}
  />
)
