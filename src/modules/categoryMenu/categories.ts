import type { MenuCategory, ToldCategory } from './types'

/** The chosen category of each level; 0 where none is, which means all of them. */
export type CategoryPath = [first: number, second: number, third: number]

export const menuOf = (tree: readonly ToldCategory[]): MenuCategory[] =>
  tree.map(({ child, sonArr, ...category }) => ({ ...category, child: menuOf(child ?? sonArr ?? []) }))

/** The way down to a category: `[1, 102, 10203]`. Nothing when the tree doesn't hold it. */
export function pathTo(tree: readonly MenuCategory[], id: number): number[] | undefined {
  for (const category of tree) {
    if (category.id === id) return [id]
    const below = pathTo(category.child ?? [], id)
    if (below) return [category.id, ...below]
  }
  return undefined
}

/** A link names one category, or each from the first level down, as "5", "1,102" or "[1,102]". */
export const linkedCategories = (classification: string) =>
  classification
    .match(/-?\d+/g)
    ?.map(Number)
    .filter((id) => id > 0) ?? []
