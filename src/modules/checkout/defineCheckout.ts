import { defineComponent, h, type VNode } from 'vue'
import { usePage, useQuery } from '@/platform/pages'
import type {
  CreatedOrder,
  OrderData,
  OrderPreview,
  PricePreview,
  SubmitRequest,
} from '@/utils/api/records/checkout'
import type { CallOptions, Endpoint } from '@/utils/server/contract'
import type { CheckoutRules, OrderKey } from '../orderKinds'
import OrderSubmitPage from './OrderSubmitPage.vue'
import { readSubmitQuery, submitQuery, type CheckoutStart } from './submitQuery'
import type { Checkout } from './useCheckout'

/** A create call that doesn't take an order with its type has to be told what it is sent. */
type Sends = { create: (order: Pick<SubmitRequest, keyof SubmitRequest>) => unknown } | { body: unknown }

/** Without goods the mall's list can't tell the order: the page says what it is, where it waits, and how it is found. */
type Finds<Shown extends PricePreview> =
  | {
      preview(request: SubmitRequest, options?: CallOptions): Promise<Pick<OrderPreview, 'group_order_goods'>>
    }
  | (Required<Pick<CheckoutRules<Shown>, 'failPage' | 'findLost'>> & { order: OrderData })

interface Definition<Shown extends PricePreview, Made extends CreatedOrder, Body> extends Omit<
  CheckoutRules<Shown, Made>,
  'create' | 'body'
> {
  create: Endpoint<Body, Made>
  /** What is sent, made from the order and its type. */
  body?(request: SubmitRequest, preview: Shown): NoInfer<Body>
  /** What is ordered; read from the query of the shared submit page unless given. */
  order?: OrderData
  /** How it is ordered where `order` is given; "buy_now" unless given. */
  type?: string
  /** The kind of order whose currency and questions this one shares, where `order` is given. */
  key?: OrderKey
  /** In place of how and where the goods are delivered. */
  delivery?(checkout: Checkout, preview: Shown): VNode
  /** What only this order needs: `checkout.order` takes its answers, `checkout.guard` says what is missing. */
  panel?(checkout: Checkout, preview: Shown): VNode | undefined
}

interface Start {
  order?: OrderData
  type?: string
  key?: OrderKey
}

function startOf({ order, type = 'buy_now', key }: Start): CheckoutStart {
  if (!order) return readSubmitQuery(useQuery(submitQuery), usePage().route)
  return { key, type, order: { ...order }, goodsIds: [], isValet: false, userFormId: '' }
}

/**
 * An order confirmation with calls and rules of its own, from the first price to the cashier. Its types come from its
 * calls.
 */
export function defineCheckout<Shown extends PricePreview, Made extends CreatedOrder, Body>(
  definition: Definition<Shown, Made, Body> & Sends & Finds<Shown>,
) {
  const { create, order, type, key, delivery, panel, ...others }: Definition<Shown, Made, Body> = definition
  // What the calls' own types have been checked against is drawn and sent whatever they are.
  const rules = { ...others, create: () => create } as object as CheckoutRules
  type Part = { checkout: Checkout }
  const draw = (part: typeof panel) =>
    part && (({ checkout }: Part) => checkout.preview && part(checkout, checkout.preview as Shown))
  return defineComponent({
    name: 'CheckoutPage',
    setup() {
      const start = startOf({ order, type, key })
      const slots = { ...(delivery && { delivery: draw(delivery) }), ...(panel && { default: draw(panel) }) }
      return () => h(OrderSubmitPage, { start, rules }, slots)
    },
  })
}
