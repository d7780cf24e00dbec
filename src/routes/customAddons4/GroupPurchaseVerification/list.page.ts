import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import ContentCard from '@/modules/orders/ContentCard.vue'
import { groupPurchaseVerificationApi, type SignRecord } from './api'

const contentOf = ({ order_no, goods_list = [], sign_time, head_name }: SignRecord) => ({
  head: { name: `订单编号：${order_no || '--'}`, copies: order_no },
  status: { text: '已核销', tone: 'good' as const },
  goods: goods_list.map(({ pic_url = '', goods_name, goods_attr_name, num }) => ({
    pic_url,
    goods_name: goods_name || '--',
    attr: `规格：${goods_attr_name || '--'}`,
    num: num || 0,
  })),
  lines: { 核销时间: sign_time || '--', 自提点: head_name || '--' },
})

export default defineLedger({
  title: '核销记录',
  list: groupPurchaseVerificationApi.getSignList,
  query: { order_no: '', start_date: '', end_date: '' },
  limit: 10,
  filters: [
    { kind: 'search', placeholder: '搜索订单编号', query: (order_no) => ({ order_no }) },
    {
      kind: 'range',
      placeholder: '开始日期 至 结束日期',
      query: ({ startDate, endDate }) => ({ start_date: startDate, end_date: endDate }),
    },
  ],
  row: (record) => h(ContentCard, { content: contentOf(record) }),
})
