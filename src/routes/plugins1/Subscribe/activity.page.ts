import { defineOrderList } from '@/modules/orders/defineOrderList'
import { wordedStatus } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { told } from '@/utils/values/told'
import { subscribeApi } from './api'

export default defineOrderList({
  title: '我的预约活动',
  list: subscribeApi.reservations,
  reload: 'show',
  emptyText: '暂无预约',
  order: ({ title: goods_name, cover_pic: pic_url, price, num, appointment_time, store_name, ...state }) => ({
    head: { name: told`预约编号：${state.id}` ?? '' },
    status: wordedStatus(state),
    goods: [{ goods_name, pic_url, price, num }],
    lines: { 预约时间: appointment_time, 预约门店: store_name },
  }),
  link: ({ order_id: id, active_id }) =>
    id
      ? formatAddress({ route: '/plugins/pages/order/detail', query: { id } })
      : formatAddress({ route: './detail', query: { id: active_id, from: 'SubscribeGoods' } }),
})
