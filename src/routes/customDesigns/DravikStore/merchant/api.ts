import { passwordCalls } from '@/modules/backOffice/defineStaffPassword'
import { noLogin } from '@/modules/backOffice/rememberedLogin'
import type { SellerOrder, SellerTexts } from '@/modules/backOffice/sellerOrder'
import { clerkCalls, type ClerkLogRecord } from '@/modules/writeOff/api'
import { storedRecord } from '@/platform/storage'
import type { OrderListQuery } from '@/utils/api/orders'
import type { OrderGoodsRecord } from '@/utils/api/records/order'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { RefundRecord } from '@/utils/api/records/refund'
import type { SalesOrder } from '@/utils/api/records/storeSales'
import { tradeEndpoints } from '@/utils/api/trade'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import { dravikMerchant } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

type MerchantOrders = PageList<SalesOrder> & Pick<SellerTexts, 'order_status_list' | 'shipping_type_list'>

interface MerchantOrder extends Pick<SellerTexts, 'payment_type_list' | 'shipping_type_list'> {
  order: SellerOrder
}

interface MerchantRefunds extends PageList<RefundRecord> {
  refund_status_list: Record<string, string>
}

interface MerchantRefund extends Pick<RefundRecord, 'refund_status_map' | 'step_status_map'> {
  refund: RefundRecord
}

/** What the store has handed over. */
export interface HandedOver extends Omit<ClerkLogRecord, 'detail' | 'order'> {
  detail?: OrderGoodsRecord[]
  order?: { pay_money?: Amount; clerk_code?: string; created_at?: string; pay_time?: string }
  user?: { mobile?: string }
  order_no?: string
  store_name?: string
  logo_img?: string
}

export const merchantOrderApi = dravikMerchant.api('dravik/v2/order', {
  list: get<OrderListQuery, MerchantOrders>('index'),
  detail: getRecord<{ id: number }, MerchantOrder>('detail'),
  takeDelivery: post<{ id: number }, null>('take-delivery'),
  refunds: get<PageQuery, MerchantRefunds>('refund'),
  refund: getRecord<{ id: number }, MerchantRefund>('refund-detail'),
})

/** The mall's own calls, by which a seller ends a request: they go out in the merchant's name, too. */
export const merchantRefundApi = dravikMerchant.api('', {
  cancelRefund: tradeEndpoints.order.cancelRefund,
  refundTakeDelivery: tradeEndpoints.order.refundTakeDelivery,
})

export const merchantClerkApi = dravikMerchant.api('dravik/v2/store', {
  writeOff: clerkCalls.writeOff,
  log: clerkCalls.log,
  record: get<{ id: number }, HandedOver>('clerk-common-log-detail'),
})

/** The one call that works without the merchant's session, as it begins it. */
export const merchantLoginApi = coreApi('dravik/v2/auth', {
  login: post<{ username: string; password: string }, { access_store_token: string }>('login'),
})
export const rememberedLogin = storedRecord('dravikLogin', noLogin)

export const merchantPasswordApi = dravikMerchant.api('dravik/v2/store', passwordCalls)
