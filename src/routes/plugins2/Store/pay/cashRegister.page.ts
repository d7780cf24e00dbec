import { defineQuickPay } from '@/modules/shop/defineQuickPay'
import { storeShop } from '@/modules/shop/shopKind'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { quickPayApi, storeCashierApi } from './api'

export default withQuery({ store_id: 0, money: '', remark: '' }, ({ store_id, ...start }) =>
  defineQuickPay({
    start,
    isStore: true,
    shop: store_id ? () => quickPayApi.scanCode({ store_id }) : undefined,
    preview: (order) => quickPayApi.cashierPreview({ ...order, store_id }),
    create: (order) => quickPayApi.cashierCreate({ ...order, store_id }, { showLoading: true }),
    close: storeCashierApi.close,
    resultPage: '/plugins2/Store/pay/paysuccess',
    goods: {
      picker: formatAddress({ route: '/plugins2/Store/choose-goods/index', query: { store_id } }),
      detail: ({ id }) => storeShop.goods(store_id, id),
      picked: (attr_ids) => storeCashierApi.goods({ store_id, attr_ids }),
    },
  }),
)
