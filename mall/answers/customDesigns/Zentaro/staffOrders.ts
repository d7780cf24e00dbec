import { clinicOrderApi, clinicRefundApi } from '@/routes/customDesigns/Zentaro/Store/adminOrder/api'
import { answer, refuse, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { orderById } from '../../../stock/orders/orderBook'
import {
  isWanted,
  orderRecord,
  orderTexts,
  sellerListTexts,
  sellerRecord,
  sellerTexts,
} from '../../../stock/orders/orderReplies'
import { clinicById } from '../../../stock/outpatient/clinics'
import { clinicOrders } from '../../../stock/outpatient/clinicOrders'
import { answerSeller, refundRecord, refundTexts } from '../../refunds'
import { caller } from './office'

const folder = '/customDesigns/Zentaro/Store/adminOrder'
const asStaff = { staff: 'zentaro' } as const
sample(`${folder}/list`, {}, asStaff)
sample(`${folder}/list`, { tabIndex: 2 }, asStaff)
for (const id of [9503, 9504, 9506]) sample(`${folder}/detail`, { id }, asStaff)
sample(`${folder}/refundList`, {}, asStaff)
for (const id of [5, 6]) sample(`${folder}/refundDetail`, { id }, asStaff)

/** The clinic's name and sign, as they head its orders. */
function headOf(clinicId: number, { mall }: Visit) {
  const { store_name: mall_name, logo_img: mall_logo } = clinicById(mall, clinicId)
  return { mall_name, mall_logo }
}

answer(clinicOrderApi.list, ({ store_id, order_status, keyword, ...page }, visit) => {
  const { clinics, clinicId } = caller(visit)
  const asked = store_id || clinicId
  if (!clinics.includes(asked)) refuse('您不在该门诊工作')
  const found = visit
    .of(clinicOrders)
    .ofClinic(asked)
    .filter((order) => isWanted(visit.mall, order, order_status, keyword))
  return {
    ...paged(
      found.map((order) => orderRecord(order, visit.mall)),
      page,
    ),
    ...sellerListTexts,
    ...headOf(asked, visit),
  }
})

answer(clinicOrderApi.detail, ({ id }, visit) => {
  const own = caller(visit).clinics.flatMap((clinic) => visit.of(clinicOrders).ofClinic(clinic))
  const { payment_type_list, shipping_type_list } = sellerTexts
  return {
    ...sellerRecord(orderById(own, id), visit.mall),
    order_status_text: orderTexts.order_status_text,
    payment_type_list,
    shipping_type_list,
  }
})

// --- what comes back ---

const ownRefund = (id: number | string, visit: Visit) =>
  visit
    .of(clinicOrders)
    .refundsOf(caller(visit).clinicId)
    .find((refund) => refund.id === Number(id)) ?? refuse('售后单不存在')

answer(clinicRefundApi.list, (page, visit) => {
  const { clinicId } = caller(visit)
  const rows = visit.of(clinicOrders).refundsOf(clinicId)
  return {
    ...paged(
      rows.map((refund) => ({ ...refundRecord(refund, visit), ...headOf(clinicId, visit) })),
      page,
    ),
    refund_status_text: refundTexts,
  }
})
answerSeller(clinicRefundApi, ownRefund)
