import { elementFromString, Node } from '@tiptap/react'

const HTML = 'http://www.w3.org/1999/xhtml'
const DROPPED = /^(script|style|iframe|frame|frameset|object|embed|applet|template|link|meta|base)$/
const KEPT =
  /^(table|caption|colgroup|col|thead|tbody|tfoot|t[rdh]|img|a|p|div|span|br|hr|h[1-6]|[uo]l|li|b|strong|i|em|u|s|strike|del|ins|su[bp]|small|big|mark|font|center|blockquote|pre|code)$/
const ATTRIBUTES =
  /^(style|class|title|dir|lang|align|valign|width|height|border|cell(padd|spac)ing|(col|row)?span|scope|bgcolor|color|face|size|start|type|alt|src|href|target|rel)$/
export const LINK = /^\s*(https?:\/\/[^\s/]|mailto:|tel:)/i
const ADDRESSES: Record<string, RegExp> = {
  href: LINK,
  // Without a colon, an address is one on the school's own site.
  src: /^\s*(https?:\/\/|data:image\/|[^:]*$)/i,
}

/** Gives an element's markup as it is, but without anything that could run. */
function harmless(element: Element) {
  const box = element.ownerDocument.createElement('div')
  box.append(element.cloneNode(true))
  for (const one of box.querySelectorAll('*')) {
    for (const { name, value } of [...one.attributes])
      if (!ATTRIBUTES.test(name) || ADDRESSES[name]?.test(value) === false) one.removeAttribute(name)
    if (one.namespaceURI !== HTML || DROPPED.test(one.localName)) one.remove()
    else if (one.localName === 'img' && !one.hasAttribute('src')) one.remove()
    else if (!KEPT.test(one.localName)) one.replaceWith(...one.childNodes)
  }
  return box.innerHTML
}

/** The editor can't change such an element, but it can delete it, and otherwise gives it back as it came. */
const kept = (tag: string, isInline: boolean) =>
  Node.create({
    name: tag,
    group: isInline ? 'inline' : 'block',
    inline: isInline,
    atom: true,
    // Otherwise a letter typed after a tap on it would replace it.
    selectable: false,
    addAttributes: () => ({ html: { rendered: false } }),
    parseHTML: () => [
      {
        tag,
        getAttrs(element) {
          const html = harmless(element)
          return !!html && { html }
        },
      },
    ],
    renderHTML: ({ node }) => elementFromString(node.attrs.html).firstElementChild!,
  })

export const KEPT_MARKUP = [kept('table', false), kept('img', true)]

/** These are the sizes 1 to 7 of `font`. */
const SIZES = ['x-small', 'small', 'medium', 'large', 'x-large', 'xx-large', 'xxx-large']
const BLOCKS = 'div, p, h1, h2, h3, h4, h5, h6, ol, ul, table'

/** Older notices hold their looks in `font` and `align`, and their lines in `div`, which the schema would drop. */
export function modernised(html: string) {
  // The editor removes a lone line break between two elements, and would so join their words.
  const body = elementFromString(html.replace(/>\n(?=\s*<)/g, '> '))
  for (const old of body.querySelectorAll<HTMLElement>('[align]:not(img, table, table *)'))
    old.style.textAlign ||= old.getAttribute('align')!
  for (const old of body.querySelectorAll('font, div')) {
    const isLine = old.localName === 'div'
    if (old.closest('table') || (isLine && old.querySelector(BLOCKS))) continue
    const now = body.ownerDocument.createElement(isLine ? 'p' : 'span')
    if (!isLine) {
      now.style.color = old.getAttribute('color') ?? ''
      now.style.fontFamily = old.getAttribute('face') ?? ''
      now.style.fontSize = SIZES[Number(old.getAttribute('size')) - 1] ?? ''
    }
    now.style.cssText += old.getAttribute('style') ?? ''
    now.append(...old.childNodes)
    old.replaceWith(now)
  }
  return body.innerHTML
}
