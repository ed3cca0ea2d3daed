/*
 * Rewrites the HTML in a parsed copy, so that links lead only to web addresses in a new tab, then
 * shows it in a sandboxed iframe.
 */
import { useMemo } from 'react'
import { htmlDocument } from './htmlDocument'
import { isWebAddress } from './links'

const FONT_SIZE = 16

/** An iframe lacks a web view's settings, so their effect is written into the page itself. */
function forFrame(html: string) {
  const page = new DOMParser().parseFromString(htmlDocument(html, FONT_SIZE), 'text/html')
  for (const link of Array.from(page.querySelectorAll('a, area'))) {
    link.removeAttribute('xlink:href')
    if (!isWebAddress(link.getAttribute('href'))) link.removeAttribute('href')
    link.setAttribute('target', '_blank')
    link.setAttribute('rel', 'noreferrer')
  }
  // Inline sizes get a lower limit: 10px becomes max(16px, 10px), which is 16px, while 24px stays.
  for (const { style } of Array.from(page.querySelectorAll<HTMLElement>('[style*="font-size"]'))) {
    style.fontSize = `max(${FONT_SIZE}px, ${style.fontSize})`
  }
  return `<!doctype html>${page.documentElement.outerHTML}`
}

export function HtmlPage({ html, title }: { html: string; title: string }) {
  const page = useMemo(() => forFrame(html), [html])
  // The sandbox leaves out scripts, and without its popup permissions the links couldn't open
  // their tabs.
  return (
    <iframe
      title={title}
      srcDoc={page}
      sandbox="allow-popups allow-popups-to-escape-sandbox"
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  )
}
