/*
 * Renders rows as a complete HTML page with one table, passing the title, headings and cells
 * through `escaped` so that data can't turn into markup.
 */
import { escaped, valueOf } from './routes'

/**
 * Headings and cells stay aligned because `Object.values` and `Object.keys` list `columns` in the
 * same order.
 */
const line = (tag: 'th' | 'td', cells: unknown[]) =>
  `<tr>${cells.map((cell) => `<${tag}>${escaped(cell)}</${tag}>`).join('')}</tr>`

/** Builds a printable page. `columns` maps the rows' fields to their headings. */
export const paper = (title: string, rows: object[], columns: Record<string, string>) => `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<title>${escaped(title)}</title>
<style>
  body { font-family: sans-serif; font-size: 12px }
  table { width: 100%; border-collapse: collapse }
  th, td { padding: 6px; border: 1px solid #bbb; text-align: left }
</style>
</head>
<body>
<h1>${escaped(title)}</h1>
<table>
${line('th', Object.values(columns))}
${rows
  .map((row) =>
    line(
      'td',
      Object.keys(columns).map((column) => valueOf(row, column)),
    ),
  )
  .join('\n')}
</table>
</body>
</html>`
