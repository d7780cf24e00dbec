import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { GroupBuyStatus } from '@/editions/groupBuy/api'
import { ledgerList } from '@/modules/ledger/defineLedger'
import type { Tone } from '@/modules/records/types'
import { formatAddress } from '@/platform/pages'
import { moneyText } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { rebateApi } from './api'

const tones: Record<number, Tone> = { [GroupBuyStatus.formed]: 'good', [GroupBuyStatus.failed]: 'bad' }

/** An order has its group once it is paid. */
const orderPage = (order_id: number, status: number) =>
  status === GroupBuyStatus.unpaid
    ? formatAddress({ route: '/plugins/pages/order/detail', query: { id: order_id } })
    : formatAddress({ route: './activity/group_detail', query: { order_id } })

const joined = ledgerList({
  list: rebateApi.joined,
  emptyText: '您还没有参与活动',
  row: ({ order_id, order_status, order_status_text, created_at, ...activity }) => ({
    title: created_at,
    status: { text: order_status_text, tone: tones[order_status] ?? 'waiting' },
    goods: [
      {
        pic_url: activity.activity_pic,
        goods_name: activity.activity_name,
        price: moneyText(activity.group_price),
      },
    ],
    opens: orderPage(order_id, order_status),
  }),
})

const awards = ledgerList({
  list: rebateApi.awards,
  emptyText: '暂无奖品',
  row: ({ id, goods_name, cover_pic, activity_name, is_receive }) => ({
    title: activity_name,
    status: is_receive ? { text: '已兑换', tone: 'over' } : { text: '待兑换', tone: 'waiting' },
    goods: [{ pic_url: cover_pic, goods_name }],
    actions: is_receive
      ? []
      : [{ name: '去兑换', opens: formatAddress({ route: './draw/award_pay', query: { award_id: id } }) }],
  }),
})

export default defineGoodsList({
  title: '拼团返利',
  list: rebateApi.activities,
  tabs: [{ name: '拼团活动' }, { name: '我参与的活动', own: joined }, { name: '我的奖品', own: awards }],
  reload: 'list',
  card: ({ activity_name, activity_pic, group_price, group_size }) => ({
    picture: activity_pic,
    badge: told`${group_size}人团`,
    title: activity_name,
    price: group_price,
  }),
  link: ({ id: active_id }) => formatAddress({ route: './activity/details', query: { active_id } }),
  button: '去拼团',
})
