// A page's own meta tags could redirect it or change its scale, so they are turned into inert link tags.
const withoutMeta = (html: string) => html.replace(/<meta\b/gi, '<link')

/** Wraps the school's HTML in a head that blocks scripts, frames and forms, and fits pictures to the page. */
export const htmlDocument = (html: string, fontSize: number) => `<!doctype html>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="script-src 'none'; object-src 'none'; frame-src 'none'; form-action 'none'">
<base target="_blank">
<style>
  html { font: ${fontSize}px/1.5 system-ui, sans-serif; overflow-wrap: break-word }
  body { margin: 0 }
  img, video { max-width: 100%; height: auto }
</style>
${withoutMeta(html)}`
