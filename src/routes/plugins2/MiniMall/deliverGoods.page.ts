import { defineApplication } from '@/modules/application/defineApplication'
import WaybillField from '@/modules/refunds/WaybillField.vue'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { miniMallOrderApi } from './orderApi'

export default withQuery({ order_id: 0 }, ({ order_id }) =>
  defineApplication({
    title: '发货',
    load: () => given(miniMallOrderApi.carriers()),
    values: () => ({ express: '', express_no: '' }),
    fields: (_, carriers) => [
      {
        name: 'express',
        kind: 'select',
        label: '物流公司',
        required: '请选择物流公司',
        options: carriers.map(({ name }) => ({ text: name, value: name })),
      },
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
