import { static_img_url } from '@/utils/mall/mall'
import { GroupStatus, type GroupOrder, type GroupOrderReply } from '@/utils/api/records/groupOrder'
import { handleTime } from '@/utils/values/dates'
import { moneyText, type Amount } from '@/utils/values/money'
import type { OrderLine } from '@/modules/orderPieces/orderLine'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import type { OrderContent, OrderPageFrame } from '@/modules/orders/types'

function linesOf({ goods, goodsAttr, num, buy_nums }: GroupOrder): OrderLine[] {
  if (!goods) return []
  const { cover_pic: pic_url, goods_name, price } = goods
  return [{ pic_url, goods_name, price, attr: goodsAttr?.name, num: num ?? buy_nums }]
}

/** An order that waits for a group, in a list. */
export function groupOrderCard(order: GroupOrder) {
  return {
    head: { name: order.order_no },
    status: { text: order.group_status_text },
    goods: linesOf(order),
    total: { words: '实付款 ', amount: moneyText(order.total_pay_price) },
  } satisfies OrderContent
}

const endings: Record<number, string> = {
  [GroupStatus.succeeded]: '拼团成功',
  [GroupStatus.failed]: '拼团失败',
}

export type GroupOrderShown = GroupOrder & Pick<GroupOrderReply, 'address'>

/** Orders without discounts come with an empty list of them. */
const off = (amount?: Amount) => (amount === undefined ? undefined : `- ${moneyText(amount)}`)

interface GroupOrderFrame extends Pick<OrderPageFrame<GroupOrderShown>, 'load' | 'buttons'> {
  /** The mall's own word for it. */
  playName?(): string
}

/** The page of an order that waits for a group. */
export function defineGroupOrder({ playName = () => '拼团', ...frame }: GroupOrderFrame) {
  return defineOrderPage<GroupOrderShown>({
    ...frame,
    title: '订单详情',
    order(order) {
      const { group_status, orderMarketing: saved, total_pay_price } = order
      const status = {
        text: order.group_status_text,
        icon: static_img_url('addons/LuckyGroup/daifahuo.png'),
      }
      if (!order.goods) return { status }
      const ending = endings[group_status]
      return {
        status,
        receiver: order.address ?? undefined,
        goods: linesOf(order),
        lines: {
          订单编号: { text: order.order_no, copy: true },
          创建时间: handleTime(order.created_at),
          实付时间: group_status === GroupStatus.unpaid ? undefined : handleTime(order.pay_at),
          [`${playName()}方式`]: order.status_text,
          ...(ending && { [ending]: handleTime(order.updated_at) }),
          买家留言: order.remark || '无',
        },
        amounts: {
          订单金额: moneyText(order.total_price ?? total_pay_price),
          运费: moneyText(order.shipping_money),
          优惠券: off(saved?.coupon_discount_money),
          会员折扣: off(saved?.member_price_deduct),
          付款方式: order.payment_type_status,
          实付款: moneyText(total_pay_price),
        },
      }
    },
  })
}
