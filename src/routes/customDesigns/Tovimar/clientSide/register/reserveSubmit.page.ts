import { h, ref } from 'vue'
import { mallTrade } from '@/modules/cashier/trades'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { OrderStatus } from '@/utils/api/records/order'
import { withQuery } from '@/utils/page/withQuery'
import { listed, Refusal } from '@/utils/server/failure'
import { safeParseJSON } from '@/utils/values/data'
import { clinicOrderApi, registrationApi } from '../../api'
import { OrderFilter, OrderSource } from '../../records/orders'
import type { RegistrationPreview, RegistrationSelection } from '../../records/registrations'
import { specialPage } from '../../specialPage'
import IllnessField from './IllnessField.vue'
import RegistrationSummary from './RegistrationSummary.vue'

const orders = '/customDesigns/Tovimar/clientSide/registerOrderList'

/** The registration of the same patient for the same hours of the same doctor; a free one needs no payment. */
async function findBooked({ doctor, patient, selected_time: slot }: RegistrationPreview) {
  const list = await listed(
    clinicOrderApi.list(
      { page: 1, limit: 10, order_status: OrderFilter.all, order_source: OrderSource.registration },
      { showLoading: true },
    ),
  )
  const found = list.find(({ order_status, registration: { date = '', ...booked } = {} }) => {
    if (order_status !== OrderStatus.unpaid && order_status !== OrderStatus.awaitingPickup) return false
    const isSameTime =
      date.includes(slot.date) && [slot.schedule_name, slot.start_time].some((words) => date.includes(words))
    return isSameTime && booked.doctor?.account === doctor.account && booked.patient?.name === patient.name
  })
  if (found?.order_status === OrderStatus.awaitingPickup) return 'waiting'
  return found && { order_ids: [found.id], trade: () => mallTrade([found.id]) }
}

const nothing: RegistrationSelection = {
  patient_id: 0,
  store_id: 0,
  doctor_id: 0,
  department_id: 0,
  time_id: 0,
}

export default specialPage(
  withQuery({ params: '' }, ({ params }) => {
    const selection = safeParseJSON(params, nothing)
    const illness = ref('')

    return defineCheckout({
      title: '确认挂号',
      order: {},
      async preview(_, options) {
        if (!selection.time_id) throw new Refusal({ code: 1, msg: '参数错误', data: null })
        const shown = await registrationApi.preview(selection, options)
        return { ...shown, total_pay_money: shown.doctor.registration_fee ?? 0 }
      },
      create: clinicOrderApi.create,
      accepted: [0, -201],
      body: () => ({ data: { ...selection, illness: illness.value }, type: 'registration_now' as const }),
      chosen: () => illness.value,
      findLost: (shown) => findBooked(shown),
      successPage: `${orders}?tabIndex=0`,
      failPage: `${orders}?tabIndex=1`,
      totalName: '挂号费',
      submitName: '提交挂号',
      delivery: (_, preview) => h(RegistrationSummary, { preview }),
      panel: () =>
        h(IllnessField, {
          modelValue: illness.value,
          'onUpdate:modelValue': (words) => (illness.value = words),
        }),
    })
  }),
)
