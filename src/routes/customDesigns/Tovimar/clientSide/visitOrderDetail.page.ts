import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { redirectTo } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { moneyText } from '@/utils/values/money'
import { clinicOrderApi, clinicSettingApi, loadClinicSetting, medicalRecordApi } from '../api'
import { expressTitles, visitStates } from '../records/orders'
import { specialPage } from '../specialPage'
import { prescriptionLine } from './orderRows'
import { isVerified, visitButtons, visitLines } from './visitOrders'
import VisitRecord from './VisitRecord.vue'

const title = '订单详情'

export default specialPage(
  withQuery({ id: 0, isPay: 0, clerk_code: '' }, ({ id, isPay, clerk_code }) => {
    /** Takes this page's place, which would ask for the money again. */
    const pay = {
      key: 'pay',
      name: '立即支付',
      look: 'main',
      act: () => redirectTo('/customDesigns/Tovimar/clientSide/submit', { id }),
    } as const

    const titles = useLoad(async () => expressTitles(await loadClinicSetting(clinicSettingApi)), {
      immediate: false,
      isPart: true,
    })

    if (isPay === 1)
      return defineOrderPage({
        title,
        async load() {
          void titles.load()
          return { id, record: await given(medicalRecordApi.detail({ order_id: id })) }
        },
        order: ({ record }) => ({
          status: { icon: 'clock-o', text: visitStates[0], tips: '选择配送方式后即可支付' },
          amounts: { 合计: moneyText(record.pay_money, '￥') },
        }),
        panel: ({ record }) => h(VisitRecord, { record }),
        buttons: () => [pay],
      })

    return defineOrderPage({
      title,
      async load() {
        void titles.load()
        const order = await given(clinicOrderApi.detail({ order_id: id }))
        return { ...order, clerk_code: order.clerk_code || clerk_code }
      },
      order: (order) => ({
        status: {
          text: (order.order_status_text ?? visitStates)[order.order_status],
          tips: isVerified(order) ? '治疗已核销' : undefined,
        },
        goods: [prescriptionLine(order)],
        lines: visitLines(order, titles.data ?? {}),
      }),
      buttons: (order) =>
        visitButtons(order)
          .filter(({ key }) => key !== 'afterSales' || !isVerified(order))
          .map((button) => (button.key === 'pay' ? pay : button)),
    })
  }),
)
