import { h } from 'vue'
import ClaimNote from '@/modules/checkout/ClaimNote.vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import orderAddress from '@/modules/orderPieces/orderAddress.vue'
import type { OrderPreview } from '@/utils/api/records/checkout'
import { withQuery } from '@/utils/page/withQuery'
import { given, listed } from '@/utils/server/failure'
import { groupRushApi, RewardType, type PrizePreview } from './api'

/** The address that the mall was asked with; it tells where that is, but not always which one. */
function receiver({ address_info: address }: PrizePreview, asked = 0) {
  return address && !Array.isArray(address) ? { id: asked, ...address } : undefined
}

/** A prize as an order of which only the way is to be paid, to whoever brings it. */
function asOrder(prize: PrizePreview, address_id?: number): OrderPreview {
  const { goods, marketing } = prize
  const { cover_pic: pic_url, ...line } = goods
  const money = marketing?.deduct?.shipping_fee?.money ?? 0
  const won = { ...line, goods_id: 0, attr_id: 0, goods_attr_name: '默认', pic_url }
  return {
    group_order_goods: [
      { mch_order_info: { mch_id: 0 }, goods: { won: { num: goods.num, goods_details: [won] } } },
    ],
    address_info: receiver(prize, address_id),
    total_pay_money: money,
    is_need_pay: 0,
  }
}

export default withQuery(
  { order_id: 0, activity_id: 0, address_id: 0 },
  ({ order_id: id, activity_id, address_id }) =>
    defineCheckout({
      order: { address_id },
      sendsAddress: true,
      async preview({ data: { address_id: asked } }) {
        const prize = groupRushApi.reward_Order_preview({ id, activity_id, address_id: asked || '' })
        return asOrder(await given(prize), asked)
      },
      create: groupRushApi.reward_create,
      body: ({ data }) => ({
        id,
        activity_id,
        address_id: data.address_id ?? 0,
        remark: String(data.remark),
      }),
      remark: 'joined',
      remarkField: null,
      submitName: '立即领取',
      successPage: '/plugins1/GroupRush/order/list?index=2',
      failPage: '/plugins1/GroupRush/drawlottery_list',
      async findLost() {
        const draws = await listed(groupRushApi.draws({ page: 1, order_id: id, activity_id }))
        const isClaimed = draws.some((draw) => draw.reward_type === RewardType.goods && draw.is_receive)
        return isClaimed ? 'waiting' : undefined
      },
      delivery: (checkout) =>
        h(orderAddress, {
          address: checkout.address,
          editable: true,
          missing: '请选择收货地址',
          onClick: checkout.goAddress,
        }),
      panel: (checkout) => h(ClaimNote, { checkout, freight: checkout.preview?.total_pay_money }),
    }),
)
