import { formatAddress } from '@/platform/pages'
import { addonCalls } from '@/utils/api/addons'
import { localCartApi } from '@/utils/api/localShops'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { OrderStatus } from '@/utils/api/records/order'
import { venueCart, venueCartPage } from '@/utils/shops/venueCart'
import { safeParseJSON } from '@/utils/values/data'
import type { OrderAction, OrderRules, SupplyRules } from './types'

const campaignGoods = (route: string): OrderRules => ({
  goodsPage: (_, { marketing_id }) => formatAddress({ route, query: { active_id: marketing_id } }),
})

const underWay: number[] = [OrderStatus.unpaid, OrderStatus.paid, OrderStatus.shipped, OrderStatus.received]
const keepsAddress = (action: OrderAction) => action !== 'edit_address'

export const orderRules = {
  group_buy: campaignGoods('/plugins/group_buy/goodsDetail'),
  bargain: campaignGoods('/plugins/bargain/goodsDetail'),
  MiniMall: {
    goodsPage: ({ goods_id }) =>
      formatAddress({ route: '/plugins2/MiniMall/goods/goodsDetail', query: { goods_id } }),
  },
  Store: {
    goodsPage: ({ goods_id }, { store_id }) =>
      formatAddress({ route: '/plugins2/Store/store/storeDetail', query: { store_id, goods_id } }),
    offers: keepsAddress,
  },
  // What is paid first and last, the add-on's own pages tell. Once closed, its orders are like others.
  DepositPresale: {
    offers: (action, { order_status: status }, has) =>
      !has('DepositPresale') || !underWay.includes(status) || ['creditpay', 'inspect'].includes(action),
  },
  Purchase: {
    cart: () => ({
      page: '/plugins1/Purchase/cart/index',
      list: addonCalls.Purchase.list,
      add: addonCalls.Purchase.addCart,
    }),
  },
  Kelmont: {
    cart: ({ meetingplace_id: venue = 0 }) => ({ ...venueCart(venue), page: venueCartPage(venue) }),
    // Only the venue sells them; without its number there is no cart for them.
    offers: (action, { meetingplace_id }) => action !== 'buy_again' || Boolean(meetingplace_id),
  },
  FullGiftActivity: { refunds: () => false },
  Cake: {
    orderPage: '/plugins2/Cake/order/detail',
    parcelPage: '/plugins2/Cake/order/logistics',
    goodsPage: ({ goods_id }) => formatAddress({ route: '/plugins2/Cake/goods/detail', query: { goods_id } }),
    // It would go into the mall's cart, from where no baker gets the order.
    offers: (action) => action !== 'buy_again',
  },
} satisfies Record<string, OrderRules>

/** The sales that orders of the O2O stores know a goods page for. */
const o2oGoods: Record<string, OrderRules> = {
  '': { goodsPage: ({ goods_id }) => mallGoodsPage(goods_id, { marketing_type: '' }) },
  GroupBuy: orderRules.group_buy,
  Bargain: orderRules.bargain,
  Store: orderRules.Store,
}

/** The order lets all its goods go back, or a line does that is paid or waits for its buyer. */
const goesBack: NonNullable<OrderRules['refundable']> = (line, order) =>
  order.is_show_return_btn === 1 ||
  (line.is_show_return_btn === 1 &&
    (line.order_status === OrderStatus.paid || line.order_status === OrderStatus.awaitingPickup))

const virtualGoods = 2

/** Orders that shoppers make in client builds, told by a mark of their own. */
export const buildRules = {
  DravikStore: {
    orderPage: '/customDesigns/DravikStore/order/detail',
    goodsPage: (line, order) => o2oGoods[order.marketing_type ?? '']?.goodsPage?.(line, order) ?? '',
    refundable: (line, order) =>
      goesBack(line, order) ||
      (!line.is_feedback &&
        line.order_status === OrderStatus.completed &&
        line.is_show_return_btn === 1 &&
        line.goods_type === virtualGoods),
  },
  Pelindor: {
    orderPage: '/customDesigns/Pelindor/order/detail',
    goodsPage: ({ goods_id }, { store, marketing_type = '' }) =>
      formatAddress({
        route: '/customDesigns/Pelindor/goodsDetail',
        query: { goods_id, store_id: store?.id, marketing_type },
      }),
    cart({ store, store_id: named = 0 }) {
      const { id: store_id = named } = store ?? {}
      return {
        page: '/customDesigns/Pelindor/cart/index',
        list: () => localCartApi.list({ store_id }),
        add: (line, options) => localCartApi.add({ ...line, store_id }, options),
      }
    },
    refundable: goesBack,
  },
} satisfies Record<string, OrderRules>

export const supplyRules = {
  Store: { currency: 'store' },
  JuheShop: { refundPage: '/plugins/JuheShop/refund', refundKey: 'juhe_shop' },
  KrJuhe: { refundPage: '/plugins/KrJuhe/refund' },
  StarChain: { refundPage: '/plugins/StarChain/refund' },
  CardCoupons: {
    isMixed: true,
    refunds: (order, has) => Boolean(has('ValetOrder') && order.is_valet_order && order.can_refund),
  },
  Zentaro: {
    offers(action, { extra_info }) {
      if (action !== 'cancel') return keepsAddress(action)
      // A consultation can't be called off once the prescription hangs on it.
      return !safeParseJSON<Record<string, unknown> | null>(extra_info, null)?.zentaro_rp_order_rp_id
    },
  },
} satisfies Record<string, SupplyRules>
