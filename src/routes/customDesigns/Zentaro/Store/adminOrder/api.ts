import { answerCalls, type AnswerableRefund } from '@/modules/backOffice/refundAnswers'
import type { SellerOrder, SellerTexts } from '@/modules/backOffice/sellerOrder'
import type { OrderListQuery } from '@/utils/api/orders'
import type { OrderRecord } from '@/utils/api/records/order'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { RefundRecord } from '@/utils/api/records/refund'
import { get, getRecord } from '@/utils/server/contract'
import { zentaroStaff } from '@/utils/session/backOffices'

type Texts = 'order_status_list' | 'shipping_type_list' | 'mall_name' | 'mall_logo'

interface ClinicOrder extends Omit<SellerOrder, 'order_status_list'> {
  order_status_text?: Record<string, string>
}

interface ClinicRefunds extends PageList<RefundRecord & { mall_name?: string; mall_logo?: string }> {
  refund_status_text: Record<string, string>
}

export const clinicOrderApi = zentaroStaff.api('zentaro/v2/order', {
  /** `store_id` 0: of the clinic for which somebody works. */
  list: get<OrderListQuery & { store_id: number }, PageList<OrderRecord> & Pick<SellerTexts, Texts>>('index'),
  detail: getRecord<{ id: number }, ClinicOrder>('detail'),
})

export const clinicRefundApi = zentaroStaff.api('zentaro/v2/refund', {
  list: get<PageQuery, ClinicRefunds>('index'),
  detail: get<{ id: number }, AnswerableRefund>('detail'),
  ...answerCalls,
})
