import type { StarTreeNode } from './api'

export function childrenOf({ children }: StarTreeNode): StarTreeNode[] {
  if (Array.isArray(children)) return children
  return children?.user || children?.id ? [children] : []
}

/** Who stands below a member of the middle row: two free places where nobody does. */
export function placesBelow(node: StarTreeNode): StarTreeNode[] {
  const below = childrenOf(node)
  return below.length ? below : [{}, {}]
}
