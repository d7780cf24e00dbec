/*
 * Gives each kind of sale its rules for the submit page: which calls preview and create the order,
 * what is sent, and where paying leads. An entry starts either from `takenByMall`, the mall's own
 * calls, or from `ofAddon`, which derives both calls from the add-on's path and lets the entry
 * replace them. `index.ts` puts the entries into its table of kinds, where `checkoutOf` finds them
 * by key and falls back to `takenByMall`. The rules hold no state of their own; what depends on an
 * order is worked out from the order, the preview or the create reply handed in.
 */
import { askModal } from '@/platform/modal'
import { formatAddress, redirectTo, type QueryInput } from '@/platform/pages'
import type { CreatedOrder, OrderData, OrderPreview, SubmitRequest } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'
import { coreApi } from '@/utils/server/addonApi'
import { scoreName } from '@/utils/values/money'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { venueCart } from '@/utils/shops/venueCart'
import { resultRoute } from './resultRoute'
import type { CreateCall, KindRules } from './types'

/** The order calls of an add-on, which lie below its path under the same names. */
export function orderCalls(addon: string) {
  return coreApi(`${addon}/v1/order`, {
    preview: post<SubmitRequest, OrderPreview>('preview'),
    create: post<Record<string, unknown>, CreatedOrder>('create'),
  })
}

const createdOrOpen = [0, -201]

/** An add-on's kind with a create call of its own; its preview lies below the add-on's path. */
function ofAddon(addon: string, rules: Partial<KindRules> & { createCall?: CreateCall } = {}): KindRules {
  const calls = orderCalls(addon)
  // `createCall` is taken out so that it doesn't end up among the rules. The others are spread
  // last, so an entry with its own `create`, such as Subscribe, replaces the default one. Seckill,
  // for example, previews below `seckill/v1/order` but creates by the call it passes.
  const { createCall = calls.create, ...others } = rules
  return { preview: calls.preview, create: () => createCall, ...others }
}

const page = (route: string, query: QueryInput) => formatAddress({ route, query })

/**
 * Keeps the order under `data` and drops whatever else the request holds.
 */
const withoutType = ({ data }: SubmitRequest) => ({ data })

/** Orders that the mall itself previews and creates; the order's marketing type tells it what they are. */
export const takenByMall: KindRules = {
  preview: mallApi.order.preview,
  // `create` hands back the call without making it: the order only decides which call is used, and
  // the body is sent to it afterwards.
  create: () => mallApi.order.create,
}

const mall: KindRules = {
  ...takenByMall,
  accepted: createdOrOpen,
  tagsTemplates: true,
  community: 'place',
  stacksCoupons: true,
  asksAgreement: true,
}

const storePaidPage = '/plugins2/Store/pay/paysuccess'

/**
 * A reply without a transaction still leads to this page, with `trade_id` undefined.
 */
const storeResult = (created: CreatedOrder) => ({
  success: page(storePaidPage, { payCode: 1, trade_id: created.transaction?.trade_id }),
})

const isFromStoreSubscription = (order: OrderData) => order.from === 'SubscribeStoreGoods'

/** Goods of a subscription are ordered with their time and activity beside the order. */
function withAppointment(request: SubmitRequest) {
  // The two fields stay in `data` as well; they are copied to the top level, not moved.
  const { appointment_time, active_id } = request.data
  return { ...request, appointment_time, active_id }
}

/** Goods that a store sells through a subscription go to the subscription's own call. */
function orSubscribed(createCall: CreateCall): Pick<KindRules, 'create' | 'body'> {
  // `create` and `body` test the same mark and must go on doing so, or a call would get the other
  // one's body. In Store, an order from 'SubscribeStoreGoods' goes to `storeCreate` with its
  // appointment on top; one from elsewhere goes to `createorder` with a shallow copy of the
  // request.
  return {
    create: (order) => (isFromStoreSubscription(order) ? addonCalls.subscribe.storeCreate : createCall),
    body: (request) => (isFromStoreSubscription(request.data) ? withAppointment(request) : { ...request }),
  }
}

/**
 * Kept by name because Store both spreads it and calls its `body` from within its own.
 */
const storeCreate = orSubscribed(addonCalls.Store.createorder)

/** The group that an order of an add-on has entered. */
function groupOf(addon: string) {
  const { orders } = coreApi(`${addon}/v1/default`, {
    orders: get<PageQuery, PageList<{ order_id: number; open_group_id: number }>>('order-list'),
  })
  return async (orderId: number) => {
    // Looks through the first ten orders of the list. One that isn't among them gives
    // `open_group_id: undefined` instead of a failure.
    const { list } = await orders({ page: 1, limit: 10 })
    return { open_group_id: list.find(({ order_id }) => order_id === orderId)?.open_group_id }
  }
}

/** Goods for points: who doesn't want to spend them goes back to the shop of such goods. */
async function agreeToScore({ total_pay_score = 0 }: OrderPreview) {
  // An empty object is a yes with nothing to add to the order, while undefined keeps it from being
  // created. The two must not be swapped.
  if (await askModal({ content: `兑换该商品需要扣除${total_pay_score}${scoreName()}` })) return {}
  redirectTo('/plugins/score_mall/index')
  return undefined
}

/**
 * `satisfies` checks each entry against `KindRules` yet keeps the exact keys, so that naming a
 * missing entry in `index.ts` fails to compile.
 */
export const checkoutRules = {
  mall,
  ValetBuy: ofAddon('valet-order', {
    accepted: createdOrOpen,
    tagsTemplates: true,
    stacksCoupons: true,
  }),
  Rebate: { ...takenByMall, community: 'place' },
  CardCoupons: ofAddon('card-coupons', { accepted: createdOrOpen, tagsTemplates: true }),
  PublicRanking: ofAddon('public-ranking', {
    accepted: createdOrOpen,
    // An order that costs nothing may have no trade to tell about.
    results: ({ transaction }) => ({
      success:
        transaction && page('/customAddons3/PublicRanking/paySuccess', { trade_id: transaction.trade_id }),
    }),
  }),
  group_buy: ofAddon('group-buy', {
    createCall: addonCalls.group_buy.create,
    remark: 'joined',
    previews: 'once',
    body: withoutType,
    recall: groupOf('group-buy'),
    // `open_group_id` comes from the create reply or, if that got lost, from `recall`, which
    // returns the same field for this purpose.
    results: ({ open_group_id }) => ({
      success: page('/plugins/group_buy/groupDetail', { open_group_id, order_status: 1 }),
    }),
  }),
  group_buy_copy: ofAddon('group-buy-copy', {
    createCall: coreApi('group-buy-copy/v1/default', {
      create: post<Record<string, unknown>, CreatedOrder>('create'),
    }).create,
    remark: 'joined',
    body: withoutType,
    recall: groupOf('group-buy-copy'),
    results: ({ open_group_id }) => ({
      success: page('/customAddons1/GroupBuyCopy/groupDetail', { open_group_id, order_status: 1 }),
    }),
  }),
  group_buy_reward: ofAddon('group-buy-rebate', {
    remark: 'joined',
    body: withoutType,
    results: ({ order_id }) => ({
      success: page('/plugins4/GroupBuyRebate/activity/group_detail', { order_id }),
    }),
  }),
  bargain: ofAddon('bargain', {
    createCall: addonCalls.bargain.create,
    remark: 'joined',
    previews: 'once',
    body: withoutType,
  }),
  lucky_group: ofAddon('lucky-group', {
    createCall: addonCalls.LuckyGroup.create,
    successPage: page('/plugins/LuckyGroup/list', { tabIndex: 2 }),
    results: ({ order_id }) => ({ success: page('/plugins/LuckyGroup/paySuccess', { order_id }) }),
  }),
  group_rush: ofAddon('group-rush', {
    createCall: addonCalls.GroupRush.create,
    successPage: page('/plugins1/GroupRush/order/list', { index: 2 }),
    results: ({ open_group_id, is_system }) => ({
      success: page('/plugins1/GroupRush/paySuccess', { order_id: open_group_id, is_system }),
    }),
  }),
  Scratch: ofAddon('scratch', {
    createCall: addonCalls.scratch.orderSubmit,
    // Spreads the order's fields at the top level, where `withoutType` would leave them under
    // `data`.
    body: ({ data }) => ({ ...data }),
  }),
  Contribution: ofAddon('contribution', { createCall: addonCalls.contribution.create }),
  Seckill: ofAddon('seckill', { createCall: addonCalls.Seckill.createorder }),
  MiniMall: ofAddon('mini-mall', { createCall: addonCalls.MiniMall.create, remark: 'joined' }),
  JuheShop: ofAddon('juhe-shop', { createCall: addonCalls.juheShop.create }),
  StarChain: ofAddon('star-chain', { createCall: addonCalls.StarChain.create }),
  KrJuhe: ofAddon('kr-juhe', { ...orSubscribed(addonCalls.krJuhe.create), results: storeResult }),
  JsTanErp: ofAddon('js-tan-erp', { ...orSubscribed(addonCalls.jsTanErp.create), results: storeResult }),
  Subscribe: ofAddon('subscribe', {
    // Only 'SubscribeGoods' gets the first call; an order from anywhere else, or with no `from`,
    // goes to the store's.
    create: (order) =>
      order.from === 'SubscribeGoods' ? addonCalls.subscribe.create : addonCalls.subscribe.storeCreate,
    body: withAppointment,
    results: storeResult,
    asksTime: true,
  }),
  Store: ofAddon('store', {
    ...storeCreate,
    // An array as `address_info` counts as no address. A mobile number from the address replaces
    // the one in the order; an empty one changes nothing. The enriched data then passes through
    // the subscription check of `storeCreate`. The fallback after `??` is there because `body` is
    // optional in the type.
    body: (request, preview) => {
      const address = Array.isArray(preview.address_info) ? undefined : preview.address_info
      const data = { ...request.data, ...(address?.mobile && { mobile: address.mobile }) }
      return storeCreate.body?.({ ...request, data }, preview) ?? { ...request, data }
    },
    paySource: 6,
    currency: 'store',
    community: 'nothing',
    stacksCoupons: true,
    results: (created, order) => {
      const query = { submitKey: 'Store', trade_id: created.transaction?.trade_id }
      // All three conditions must hold, else the store's paid page is used. `is_jump` may be 1 or
      // "1", and `resultRoute` gives an empty string for anything but a path with a single leading
      // slash. So `{"route":"/a/b"}` leads to `/a/b`, and `a/b` to the store's page. The fail page
      // doesn't depend on this.
      const ownPage =
        Number(created.is_jump) === 1 &&
        !isFromStoreSubscription(order) &&
        resultRoute(created.pay_success_page)
      return {
        success: ownPage || page(storePaidPage, { payCode: 1, ...query }),
        fail: page(storePaidPage, { payCode: -1, ...query }),
      }
    },
  }),
  ScoreMall: { ...takenByMall, ask: agreeToScore },
  Kelmont: {
    ...takenByMall,
    // The lines lie in the venue's cart, so a changed count has to go there. The order names the
    // venue: "7" becomes `venueCart(7)`.
    setPieces: (line, { meetingplace_id }) =>
      venueCart(Number(meetingplace_id)).update(line, { showLoading: true }),
  },
} satisfies Record<string, KindRules>
