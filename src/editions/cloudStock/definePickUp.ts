import { defineComponent, h } from 'vue'
import type { HeldLine } from './goodsLines'
import PickUpPage from './PickUpPage.vue'

export interface PickUp {
  title: string
  goods(): Promise<HeldLine>
  /** Goes on to the order's price. */
  next(wanted: PickUpWanted): void
}

export interface PickUpWanted {
  addr_id: number
  number: string
  remark: string
}

/** A page that asks how much of one goods item is to be sent out, and where to. */
export function definePickUp(pickUp: PickUp) {
  return defineComponent({ name: 'PickUpPage', render: () => h(PickUpPage, { pickUp }) })
}
