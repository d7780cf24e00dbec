import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { withQuery } from '@/utils/page/withQuery'
import { loveMallApiMap } from './api'
import { petPicture } from './petPicture'
import { pointName, useTexts } from './texts'

/** A package that a member has got. */
export default withQuery({ order_id: 0 }, ({ order_id }) => {
  const texts = useTexts()
  return defineOrderPage({
    title: '生态包详情',
    load: async () => (await loveMallApiMap.orderDetail({ order_id })).order,
    order: ({ pet, ...order }) => ({
      goods: [{ pic_url: petPicture(pet), goods_name: pet?.pet_name ?? '', num: order.num }],
      lines: {
        总释放次数: order.release_day,
        [`释放${texts.value.ecological_point_name}`]: pet?.get_reward_ecology_num,
        活跃度: pet?.get_activity_num,
        订单号: { text: order.order_sn, copy: true },
        支付时间: order.pay_time,
        // Types 1 and 2 are the two kinds of points that pay; a gift has none.
        支付方式: order.pay_type <= 2 ? pointName(order.pay_type, texts.value) : '',
        支付积分: order.pay_money,
      },
    }),
  })
})
