import { defineLedger } from '@/modules/ledger/defineLedger'
import { pageInFront } from '@/platform/pages'
import { told } from '@/utils/values/told'
import { farmApi, type FarmFruitOrder } from './api'

/** The fruit is asked for anew: without its specification nothing can be ordered. */
async function exchange({ goods }: FarmFruitOrder) {
  const page = pageInFront()
  const { attr_id, user_tree_id } = await farmApi.tree.fruit({}, { showLoading: true })
  page.open('/plugins/pages/order/submit', {
    type: 'buy_now',
    key: 'Farm',
    params: { attr_id, num: 1, user_tree_id, address_id: 0 },
    goods_ids: [goods?.goods_id],
  })
}

export default defineLedger({
  title: '兑换水果',
  list: farmApi.orders,
  // Exchanged meanwhile, perhaps.
  reload: 'list',
  emptyText: '暂无数据~',
  row: (fruit) => ({
    goods: [{ ...fruit.goods, note: told`种树时间 ：${fruit.tree_time}` }],
    status: { text: fruit.order_status },
    actions: [
      !fruit.is_send
        ? { name: '立即兑换', run: () => exchange(fruit) }
        : { name: '查看订单', opens: `/plugins/pages/order/detail?id=${fruit.order_id}` },
    ],
  }),
})
