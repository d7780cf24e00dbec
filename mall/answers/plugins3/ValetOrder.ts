/*
 * Lists the visitor's own orders of marketing type ValetBuy, narrowed by status and keyword, and
 * answers the setting call with a constant. Each row is the shared order record with the visitor
 * added as buyer.
 */
import { valetOrderApi } from '@/modules/checkout/valetOrderApi'
import { purchasingApi } from '@/routes/plugins3/ValetOrder/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { isWanted, orderRecord, orderTexts } from '../../stock/orders/orderReplies'
import { orders } from '../../stock/orders/orders'

sample('/plugins3/ValetOrder/purchasingRecords', {}, { as: 'promoter', title: '代购记录' })

answer(purchasingApi.list, ({ order_status, keyword, ...page }, { mall, user }) => {
  const { user_id: id, nickname, mobile, avatar_url } = user
  const found = mall
    .of(orders)
    .ofUser(id)
    .filter((one) => one.marketingType === 'ValetBuy' && isWanted(mall, one, order_status, keyword))
  // Built once for all rows and spread last, so its two fields win over fields of the same name in
  // the record.
  const valet = { is_valet_order: 1, valet_order_buyer: { id, nickname, mobile, avatar_url } }
  return {
    ...paged(
      found.map((one) => ({ ...orderRecord(one, mall), ...valet })),
      page,
    ),
    ...orderTexts,
  }
})

answer(valetOrderApi.setting, () => ({ sms_code: 0 }))
