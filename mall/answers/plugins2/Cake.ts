import { cakeOrderApi } from '@/editions/cakeOrders/defineCakeOrders'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { kindOrders } from '../../stock/orders/kindOrders'
import { isWanted, orderRecord, orderTexts } from '../../stock/orders/orderReplies'

const cakeOrders = kindOrders('Cake', 651, [5])

answer(cakeOrderApi.list, ({ order_status, keyword, ...page }, visit) => {
  const found = visit
    .of(cakeOrders)
    .ofUser(visit.user.user_id)
    .filter((order) => isWanted(visit.mall, order, order_status, keyword))
  return {
    ...paged(
      found.map((order) => orderRecord(order, visit.mall)),
      page,
    ),
    ...orderTexts,
  }
})
