import type { MenuGroup, MenuItem } from '@/base/menus'

const COLUMNS = 3

/** Gives a card for each entry whose name contains the text, or the whole menu when the text is empty. */
export function searchMenu(menu: MenuGroup[], text: string, translate: (key: string) => string) {
  if (!text) return menu
  return menu.flatMap(({ categoryName, subCategories }) =>
    subCategories
      .filter(({ name }) => translate(name).toLowerCase().includes(text.toLowerCase()))
      .map((item) => ({ categoryName, subCategories: [item] })),
  )
}

/** Splits the entries into the rows of a grid. The entry named `holeName` is counted in its row but left out. */
export const gridOf = (items: MenuItem[], holeName?: string) =>
  Array.from({ length: Math.ceil(items.length / COLUMNS) }, (_, row) =>
    items.slice(row * COLUMNS, (row + 1) * COLUMNS).filter(({ name }) => name !== holeName),
  )
