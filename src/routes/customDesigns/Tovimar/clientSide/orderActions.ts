import type { OrderButton, OrderDesk } from '@/modules/orders/orderButtons'
import { mallTrade } from '@/modules/cashier/trades'
import { openDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import { openPage, pageInFront } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { mallApi } from '@/utils/api'
import { OrderStatus } from '@/utils/api/records/order'
import { moneyText } from '@/utils/values/money'
import { clinicOrderApi } from '../api'
import { OrderSource, type ClinicOrder } from '../records/orders'
import verificationCode from './verificationCode.vue'

const folder = '/customDesigns/Tovimar/clientSide'

/** Closes an order that isn't paid, or tells that its parcel has come. */
const setStatus =
  (order_status: number, question: string) =>
  async ({ id }: ClinicOrder, { settle }: OrderDesk) => {
    if (await askModal({ content: question }))
      await settle(mallApi.order.updateOrder.reply({ id, order_status }, { showLoading: true }))
  }

async function refund({ id }: ClinicOrder, { settle }: OrderDesk) {
  if (await askModal({ content: '您确定要取消该订单吗？已支付的费用将退还给您' }))
    await settle(clinicOrderApi.refund.reply({ order_id: id }, { showLoading: true }))
}

/** Whom the next page begins with. */
const patientOf = ({ registration }: ClinicOrder) => ({ medical_no: registration?.patient?.medical_no })

/** What patients can do with an order of the clinic. */
const actions = {
  cancel: setStatus(OrderStatus.closed, '您确定要取消该订单吗？'),
  payCancel: refund,
  afterSales: refund,
  confrim: setStatus(OrderStatus.received, '确认收到货了吗？'),
  /** What was prescribed is paid where its delivery is chosen. */
  async pay({ id, order_source, pay_money }, { openCashier }) {
    if (order_source !== OrderSource.registration) openPage(`${folder}/submit`, { id })
    else await openCashier(await mallTrade([id]), moneyText(pay_money))
  },
  async verificationCode({ id, clerk_code }, { changed }) {
    const page = pageInFront()
    const code =
      clerk_code || (await clinicOrderApi.detail({ order_id: id }, { showLoading: true })).clerk_code
    if (page.isLeaving()) return
    if (code) await openDialog(verificationCode, { code })
    else toast('暂无核销码，请稍后再试')
    // The staff may have scanned it meanwhile.
    await changed()
  },
  comment: ({ id }, { changed }) =>
    openPage(`${folder}/comment/edit`, { order_id: id }, { on: { update: changed } }),
  reRegister: (order) => openPage(`${folder}/register/index`, patientOf(order)),
  updateReport: (order) => openPage(`${folder}/healthAssets/addOther`, patientOf(order)),
} satisfies Record<string, (order: ClinicOrder, desk: OrderDesk) => unknown>

type ClinicOrderAction = keyof typeof actions

/** The button of an action; pages have words of their own for some. */
export const orderAction = (
  key: ClinicOrderAction,
  name: string,
  look?: 'main' | 'later',
): OrderButton<ClinicOrder> => ({ key, name, look, act: actions[key] })
