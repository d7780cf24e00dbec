/*
 * Keeps a list of cart lines per person, with one line for each attrId. Adding and setting both go
 * through one private step that replaces the stored list, so a list handed out earlier does not
 * change.
 */
import { slice } from '../engine'
import { catalogue } from './goods'
import { demoPeople } from './people'

export interface CartLine {
  goodsId: number
  attrId: number
  count: number
}

/** What lies in people's carts, newest first. */
export class Carts {
  private readonly carts = new Map<number, CartLine[]>()

  of(userId: number): readonly CartLine[] {
    return this.carts.get(userId) ?? []
  }

  /**
   * The callback turns the held count, 0 if there is none, into the new one: with 1 held, adding 2
   * gives 3 while setting 2 gives 2.
   */
  private change(userId: number, attrId: number, count: (held: number) => number, goodsId: number) {
    const lines = this.of(userId)
    const held = lines.find((line) => line.attrId === attrId)
    const changed = { goodsId, attrId, count: count(held?.count ?? 0) }
    // A known line keeps its place; only a new one goes to the front.
    this.carts.set(userId, held ? lines.map((line) => (line === held ? changed : line)) : [changed, ...lines])
  }

  add(userId: number, { goodsId, attrId, count }: CartLine) {
    this.change(userId, attrId, (held) => held + count, goodsId)
  }

  set(userId: number, { goodsId, attrId, count }: CartLine) {
    this.change(userId, attrId, () => count, goodsId)
  }

  remove(userId: number, attrIds: readonly number[]) {
    this.carts.set(
      userId,
      this.of(userId).filter(({ attrId }) => !attrIds.includes(attrId)),
    )
  }
}

/** What the shopper has put aside; one of it is off sale by now. */
const putAside = [
  { goodsId: 53, count: 1 },
  { goodsId: 49, count: 2 },
  { goodsId: 24, count: 1 },
]

export const carts = slice((mall) => {
  const held = new Carts()
  for (const { goodsId, count } of putAside) {
    held.add(demoPeople.shopper.user_id, { goodsId, attrId: mall.of(catalogue).sku(goodsId).id, count })
  }
  return held
})
