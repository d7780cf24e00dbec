/** The same numbers for the same seed, so that the demo mall looks alike on each start. */
export class SeededRandom {
  constructor(private state: number) {}

  /** From 0 up to 1. */
  next() {
    this.state = (this.state * 1_664_525 + 1_013_904_223) % 4_294_967_296
    return this.state / 4_294_967_296
  }

  /** A whole number, both ends included. */
  between(low: number, high: number) {
    return low + Math.floor(this.next() * (high - low + 1))
  }

  pick<Item>(items: readonly [Item, ...Item[]]): Item {
    return items[this.between(0, items.length - 1)] ?? items[0]
  }
}
