/*
 * Checks how HTML becomes lines, looks, pictures, alignments and table grids. The tests compare
 * small extracts of what `readHtml` returns, and the table test also passes it through `blocksOf`.
 */
import { blocksOf, readHtml, type Grid } from './readHtml'

/**
 * Each line becomes its marker and joined text, and an empty line becomes an empty string.
 */
const texts = (html: string | null) =>
  readHtml(html).map(({ marker, runs }) => [marker, runs.map(({ text }) => text).join('')].filter(Boolean).join(' '))

// Entities are decoded once before parsing and once by the parser, so `&amp;amp;` ends as `&`, and
// an escaped `script` tag is hidden like a plain one. The 20,000 open tags show that depth is kept
// in a list rather than by recursion.
test.each([
  [null, []],
  ['<p><br></p>', []],
  ['Parents&#039; day &amp;amp; fair: 3 < 5', ["Parents' day & fair: 3 < 5"]],
  ['<p>\n  one <b> two</b></p>\n<div>three<br>four<br></div>', ['one two', 'three', 'four']],
  ['<div>one</div><div><br></div><div>two</div>', ['one', '', 'two']],
  ['<ol><li><p>one</p><ul><li>within</ul><li>two</ol>after', ['1. one', '• within', '2. two', 'after']],
  ['<table><tr><td>Mon</td><td>Maths</td><tr><td>Tue</td></table>', ['Mon', 'Maths', 'Tue']],
  ['<marquee>kept</marquee><constructor> too</constructor><b', ['kept too']],
  ['a<script>alert(1)</script><style>*{}</style><iframe src=x>no</iframe><img src=x onerror=alert(1)>b', ['ab']],
  ['&lt;script&gt;alert(1)&lt;/script&gt;safe', ['safe']],
  [`${'<i>'.repeat(20_000)}deep`, ['deep']],
])('HTML is parsed into lines, case %#', (html, lines) => expect(texts(html)).toEqual(lines))

// Only the last line's runs are compared. An empty look means that the colour or link didn't match
// its pattern, or that a closed tag left nothing behind.
test.each([
  ['&lt;b&gt;x&lt;/b&gt;', { bold: true }],
  ['<em><u><s><sup>x', { italic: true, underline: true, struck: true, shift: 'up' }],
  ['<h2>x</h2>', { bold: true, scale: 1.45 }],
  ['<font color="#FF0000">x</font>', { color: '#ff0000' }],
  ['<span style="background-color: red; color: rgb(0, 9, 9); position: fixed">x', { color: 'rgb(0, 9, 9)' }],
  ['<span style="color: url(//evil.example)" onclick="alert(1)">x', {}],
  ['<a href=" https://school.example/a?b=1&amp;c=2">x</a>', { link: 'https://school.example/a?b=1&c=2' }],
  ['<a href="javascript:alert(1)//https://school.example">x</a>', {}],
  ['<b></b><br></br></i>x', {}],
])('the look of %s', (html, look) => expect(readHtml(html).pop()?.runs).toEqual([{ text: 'x', ...look }]))

test('a picture from the web stands on a line of its own', () => {
  // The last two sources match neither a web address nor an image's data, so they add no line.
  const html = 'a<img src="https://a.example/b.png" onerror="alert(1)">c<img src="javascript:alert(1)"><img src="x">'
  expect(readHtml(html).map(({ picture, runs }) => picture ?? runs[0]?.text)).toEqual([
    'a',
    'https://a.example/b.png',
    'c',
  ])
})

test('a line is aligned like the nearest block that says how', () => {
  const lines = readHtml('<div style="text-align: center"><p>a</p><p align="right">b</p></div>c')
  expect(lines.map(({ align }) => align)).toEqual(['center', 'right', undefined])
})

test('a table keeps its columns under empty and spanning cells', () => {
  // The `rowspan` covers column 0 of the second row, so its empty cell lands in column 1 and "c"
  // in column 2. A position without lines reads as undefined.
  const html = 'Before<table><tr><th rowspan=2>a<td colspan=2>b<tr><td></td><td>c &lt;b&gt;</table>'
  const [, grid] = blocksOf(readHtml(html, false))
  expect((grid as Grid).map((row) => row.map(([line]) => line?.runs.map(({ text }) => text).join('')))).toEqual([
    ['a', 'b', undefined],
    [undefined, undefined, 'c <b>'],
  ])
})
