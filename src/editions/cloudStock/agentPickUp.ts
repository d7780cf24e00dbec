import { openPage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { cloudStockApi } from './api'
import { definePickUp } from './definePickUp'

/** The pick-up of one goods item out of an agent's stock. */
export default withQuery({ goods_id: 0 }, ({ goods_id }) =>
  definePickUp({
    title: '提货到线下',
    goods: () => cloudStockApi.goods({ goods_id }),
    next: ({ addr_id, number, remark }) =>
      openPage('/plugins/CloudStock/pickUpGoodsPay', { goods_id, num: number, address_id: addr_id, remark }),
  }),
)
