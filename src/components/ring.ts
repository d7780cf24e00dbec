export function modulo(value: number, count: number) {
  return ((value % count) + count) % count
}

/** How far slide `index` stands from the present position, the nearer way round the ring. */
export function ringDistance(index: number, position: number, count: number) {
  const distance = modulo(index - position, count)
  return distance > count / 2 ? distance - count : distance
}

// With fewer slides than this one would be seen flying from one side to the other.
const fewest = 5

/** The slides of a ring, repeated until there are enough to go round unseen. */
export function ringSlides<Item>(items: readonly Item[]) {
  if (items.length < 2) return [...items]
  const rounds = Math.ceil(fewest / items.length)
  return Array.from({ length: rounds }, () => items).flat()
}
