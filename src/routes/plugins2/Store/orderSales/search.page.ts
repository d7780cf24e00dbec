import { defineOrderList } from '@/modules/orders/defineOrderList'
import { salesListApi } from './api'
import { salesCard, salesLink } from './salesCards'

export default defineOrderList({
  title: '搜索订单',
  list: salesListApi.ordersaleslist,
  query: { order_status: 999 },
  groups: [
    { name: '订单编号', query: { search_type: 'order_no' } },
    { name: '商品名称', query: { search_type: 'goods_name' } },
    { name: '买家昵称', query: { search_type: 'nickname' } },
    { name: '手机号', query: { search_type: 'mobile' } },
  ],
  search: '请输入关键词',
  order: salesCard,
  buttons: () => [],
  link: salesLink,
})
