import { memberLine, type Member } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import type { ClerkLogRow } from './api'

const ownerLine = (owner?: Member | null) => memberLine(owner, (name, id) => `${name} ID:${id}`)

/** A goods of the list of goods; of an order its lines follow below. */
export function clerkedGoods({
  pic_url = '',
  goods_name = '',
  price,
  num,
  ...row
}: ClerkLogRow): RecordContent {
  const goods = { pic_url, goods_name, price: moneyText(price), num }
  if (row.verify_type !== 1) return { goods: [goods] }
  const order = orderRow(row)
  return { ...order, goods: [goods, ...order.goods] }
}

function orderRow({ orderinfo = [], scan_type, order_no, created_at, user_id: id, ...owner }: ClerkLogRow) {
  return {
    title: '核销订单',
    goods: orderinfo.map(({ goods_price, ...line }) => ({ ...line, price: moneyText(goods_price) })),
    lines: {
      核销类型: scan_type,
      核销用户: ownerLine({ id, ...owner }),
      订单编号: order_no,
      核销时间: created_at,
    },
  }
}

/** Something that was written off; `isshow`: with what it earned, when it was, and whose it was. */
export function clerkRow(row: ClerkLogRow, isshow: boolean): RecordContent {
  if (row.verify_type === 1) return orderRow(row)
  const { pic, money, title, name, clerk_nums, commission, created_at, electron_coupon_user: owner } = row
  const words = title || name
  return {
    ...(pic
      ? { goods: [{ pic_url: pic, goods_name: words ?? '' }] }
      : { title: words, amount: { text: moneyText(money) } }),
    lines: {
      核销数量: clerk_nums,
      ...(isshow && {
        收入: moneyText(commission),
        核销时间: handleTime(created_at),
        核销用户: ownerLine(owner),
      }),
    },
  }
}
