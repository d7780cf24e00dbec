import { formatAddress } from '@/platform/pages'
import { OrderStatus } from '@/utils/api/records/order'
import { safeParseJSON } from '@/utils/values/data'
import type { OrderAction, OrderRules, SupplyRules } from './types'

const campaignGoods = (route: string): OrderRules => ({
  goodsPage: (_, { marketing_id }) => formatAddress({ route, query: { active_id: marketing_id } }),
})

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
  // What is paid first and last, the add-on's own pages tell.
  DepositPresale: {
    offers: (action, { order_status: status }, has) =>
      !has('DepositPresale') ||
      status < OrderStatus.unpaid ||
      status > OrderStatus.received ||
      ['creditpay', 'inspect'].includes(action),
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
