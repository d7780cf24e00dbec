import type { ChosenLine, GoodsCart } from '@/components/goodsAttr/krGoodsAttr.vue'
import type { OrderData } from '@/utils/api/records/checkout'
import type { Amount } from '@/utils/values/money'

/**
 * One way to have a goods: its button, and what comes of it. Unless told otherwise the person chooses a specification
 * and goes on to the order.
 */
export interface Sale {
  name: string
  /** Above the name. */
  price?: Amount
  /** Why it can't be had now: the button is grey and says so. */
  refusal?: string
  /** Comes before the choice, such as an agreement to accept: false leaves it at that. */
  agree?(): Promise<boolean>
  /** Asked once the choice is made, before it goes on to the order. */
  question?: string
  /** Leads to another page, without a choice. */
  opens?: string
  /**
   * What the choice becomes in place of an order: a line of the mall's cart or of another. A refusal is shown, and the
   * choice stays open.
   */
  take?: 'cart' | Required<Pick<GoodsCart, 'add' | 'held'>> | ((choice: ChosenLine) => unknown)
  /** So many are taken: there is no number to choose. */
  num?: number
  /** The kind of order, as the submit page knows it; the mall's own when absent. */
  key?: string
  /** What the order begins with: the campaign, a group. */
  order?: OrderData
  /** The submit page, when not the mall's. */
  submitPage?: string
  /** Field of a specification that holds the price to pay. */
  priceName?: string
}
