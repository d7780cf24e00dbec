import { h } from 'vue'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { inState } from '@/modules/goods/tabState'
import { formatAddress } from '@/platform/pages'
import { SaleState } from '@/utils/api/records/goods'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { earnestApi } from './api'
import DepositClock from './DepositClock.vue'

const goodsPage = ({ id }: { id: number }) => formatAddress({ route: './presellDetail', query: { id } })

const list = inState(earnestApi.list)

export default defineGoodsList({
  title: '预售商品',
  list,
  tabs: [
    { name: '正在预售', query: { status: SaleState.running } },
    { name: '即将预售', query: { status: SaleState.coming } },
  ],
  card: ({
    cover_pic,
    goods_name,
    virtual_payment_num,
    presale_price,
    deposit_start_at,
    deposit_end_at,
  }) => ({
    picture: cover_pic,
    title: goods_name,
    notes: [
      told`${virtual_payment_num}人付款`,
      `活动时间: ${handleTime(deposit_start_at)} — ${handleTime(deposit_end_at)}`,
    ],
    price: presale_price,
  }),
  parts: { head: (sale) => h(DepositClock, { sale }) },
  link: goodsPage,
  button: (sale) => ({
    name: sale.status === SaleState.running ? '付定金' : '即将预售',
    goods: { id: sale.id },
    opens: goodsPage(sale),
  }),
})
