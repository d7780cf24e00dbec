import { formatAddress } from '@/platform/pages'
import { storedText } from '@/platform/storage'
import { isInstallAddons } from '@/utils/mall/addons'
import { submitRoute } from '@/utils/mall/submitAddress'
import { safeParseJSON } from '@/utils/values/data'
import type { OrderData } from '@/utils/api/records/checkout'
import { orderKey, type OrderKey } from '../orderKinds'
import { entranceOf, pagesAfterPaying } from '../orderKinds/entrances'

/** The submit page's query; everything arrives as text. */
export const submitQuery = {
  type: '',
  key: '',
  params: '',
  goods_ids: '',
  from_storage: '',
  attr_type: '',
  pageSource: '',
  commonLogistics: '',
  is_community: '',
  level: '',
  doubleCopyFirst: '',
  threeCopyFirst: '',
  user_form_id: '',
  source: '',
}
export type SubmitQuery = typeof submitQuery

/** Where an order was begun last, for pages that have to lead back to it. */
const lastOrder = storedText('order_route', { personal: true })

const stored = {
  order: storedText('order_submit_params', { personal: true }),
  goodsIds: storedText('order_submit_goods_ids', { personal: true }),
}

export interface CheckoutStart {
  /** Absent for orders of an add-on's own, which the shared submit page doesn't take. */
  key?: OrderKey
  /** "buy_now" or "cart". */
  type: string
  order: OrderData
  goodsIds: number[]
  isValet: boolean
  userFormId: string
  /** Where this visit leads once it is paid, if not where its kind does. */
  successPage?: string
  /** Where this visit leads when the shopper leaves without paying, if not where its kind does. */
  failPage?: string
}

/** An order as JSON text, which anybody may have written. */
export function readOrder(text: string): OrderData {
  const value = safeParseJSON(text)
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? { ...value } : {}
}

function idList(text: string): number[] {
  const value = safeParseJSON(text)
  return [value ?? []].flat().map(Number).filter(Number.isFinite)
}

/** Long orders come through storage; they are read once. */
function openedOrder(query: SubmitQuery) {
  if (query.from_storage !== '1') return { order: readOrder(query.params), goodsIds: idList(query.goods_ids) }
  const text = stored.order.get()
  if (!text) return { order: {}, goodsIds: idList(query.goods_ids) }
  const opened = { order: readOrder(text), goodsIds: idList(stored.goodsIds.get() || query.goods_ids) }
  stored.order.remove()
  stored.goodsIds.remove()
  return opened
}

/** An order for another member, as the server reads it. */
export function valetOrder(member: { mobile: string; captcha?: string; parent: string }, userFormId: string) {
  return { valet_order: member, business_card: { id: '' }, user_form_id: userFormId }
}

/** Reads what a page asks to be ordered; a submit page under another route names it. */
export function readSubmitQuery(query: SubmitQuery, route = submitRoute): CheckoutStart {
  const given = Object.entries(query).filter(([, text]) => text)
  lastOrder.set(formatAddress({ route, query: Object.fromEntries(given) }))
  const isValet = query.attr_type === 'valet-buy'
  const key = orderKey(query.key, isValet)
  const { order, goodsIds } = openedOrder(query)
  const marketingType = query.key || (key === 'mall' ? undefined : key)
  const [shippingType] = idList(query.commonLogistics)
  const userFormId = isInstallAddons('SmartForm') ? query.user_form_id : ''
  return {
    key,
    type: query.type,
    goodsIds,
    isValet,
    userFormId,
    successPage: pagesAfterPaying[query.pageSource],
    failPage: entranceOf(query)?.goods,
    order: {
      symptom: { items: [], goods_id: '' },
      // Strict servers insist on them from the first price on.
      address_id: 0,
      contact_name: '',
      contact_phone: '',
      ...order,
      is_use_buying_card: true,
      ...(isValet && { extra_info: valetOrder({ mobile: '', parent: '' }, userFormId) }),
      ...(marketingType && { marketing_type: marketingType }),
      ...(shippingType && { shipping_type: shippingType }),
    },
  }
}
