/*
 * Looks through the source folders for files whose paths are equal once the ending is cut off and
 * case is ignored, and reports them in the form that check.ts expects of each check.
 */
import fs from 'node:fs'
import path from 'node:path'

const FOLDERS = ['src', 'demo-school', 'e2e', 'scripts']
/**
 * `Menu.web.tsx` and `Menu.tsx` both become `Menu`, so variants for a platform are no clash.
 */
const ENDING = /(\.(web|native|android|ios))?\.\w+$/

/** Finds the files whose names an import can't tell apart on a Mac, which ignores case. */
function caseClashes(files: string[]) {
  const stem = (file: string) => file.replace(ENDING, '')
  const firsts = new Map<string, string>()
  return files.flatMap((file) => {
    const key = stem(file).toLowerCase()
    const first = firsts.get(key) ?? file
    firsts.set(key, first)
    // After `ui/Menu.tsx`, `ui/menu.ts` has the same key but another stem, so the pair is
    // reported.
    return stem(first) === stem(file) ? [] : [`${first} and ${file} differ only in case.`]
  })
}

export async function checkNames() {
  const filesOf = (folder: string) =>
    fs
      .readdirSync(path.join(__dirname, '..', folder), { recursive: true, encoding: 'utf8' })
      .map((file) => path.join(folder, file))
  const clashes = caseClashes(FOLDERS.flatMap(filesOf))
  return { ok: !clashes.length, output: clashes.join('\n') }
}
