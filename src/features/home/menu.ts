import type { MenuGroup, MenuItem } from '@/base/menus'

const COLUMNS = 3

/** One card for each entry whose name holds the text; the whole menu for no text. */
export function searchMenu(menu: MenuGroup[], text: string, translate: (key: string) => string) {
  if (!text) return menu
  return menu.flatMap(({ categoryName, subCategories }) =>
    subCategories
      .filter(({ name }) => translate(name).toLowerCase().includes(text.toLowerCase()))
      .map((item) => ({ categoryName, subCategories: [item] })),
  )
}

/** The rows of a grid; the entry named `holeName` takes its place in one and is then left out. */
export const gridOf = (items: MenuItem[], holeName?: string) =>
  Array.from({ length: Math.ceil(items.length / COLUMNS) }, (_, row) =>
    items.slice(row * COLUMNS, (row + 1) * COLUMNS).filter(({ name }) => name !== holeName),
  )
