import { defineQuickPay } from '@/modules/shop/defineQuickPay'
import { withQuery } from '@/utils/page/withQuery'
import { cashierApi } from '../homeApi'

/** Pays a local shop an amount at its counter. */
export default withQuery({ store_id: 0, money: '', remark: '' }, ({ store_id, ...start }) =>
  defineQuickPay({
    start,
    shop: () => cashierApi.shop({ store_id }),
    preview: async ({ money }) => ({ pay_money: money }),
    create: ({ money, remark }) => cashierApi.create({ money, store_id, remark }, { showLoading: true }),
    close: cashierApi.close,
    resultPage: '/customDesigns/Pelindor/pay/paySuccess',
  }),
)
