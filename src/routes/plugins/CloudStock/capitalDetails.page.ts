import { defineCapitalLog } from '@/editions/cloudStock/defineCapitalLog'

export default defineCapitalLog({
  lines: ({ goods_name, goods_num, ...change }) => ({
    来源会员ID: change.from_user_id,
    来源会员昵称: change.from_user_nickname,
    商品名称: goods_name || undefined,
    商品数量: goods_num || undefined,
    订单编号: change.order_no,
  }),
})
