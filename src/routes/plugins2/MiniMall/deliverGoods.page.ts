import { defineApplication } from '@/modules/application/defineApplication'
import { carrierField } from '@/modules/refunds/carrierField'
import WaybillField from '@/modules/refunds/WaybillField.vue'
import { withQuery } from '@/utils/page/withQuery'
import { listed } from '@/utils/server/failure'
import { miniMallOrderApi } from './orderApi'

export default withQuery({ order_id: 0 }, ({ order_id }) =>
  defineApplication({
    title: '发货',
    load: () => listed(miniMallOrderApi.carriers()),
    values: () => ({ express: '', express_no: '' }),
    fields: (_, carriers) => [
      carrierField(
        'express',
        carriers.map(({ name }) => ({ text: name, value: name })),
      ),
      {
        name: 'express_no',
        kind: 'own',
        component: WaybillField,
        label: '物流单号',
        required: '请填写物流单号',
      },
    ],
    submitText: '确认发货',
    async send(waybill) {
      await miniMallOrderApi.send({ order_id, ...waybill }, { showLoading: true, showDone: '发货成功' })
    },
  }),
)
