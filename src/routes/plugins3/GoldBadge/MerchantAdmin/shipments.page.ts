import { Fragment, h } from 'vue'
import { defineApplication } from '@/modules/application/defineApplication'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { withQuery } from '@/utils/page/withQuery'
import { ExchangeStatus, storeExchangeApi } from '../api'
import { receiverRecord } from './receiverRecord'

export default withQuery({ id: 0 }, ({ id }) =>
  defineApplication({
    title: '兑换发货',
    load: () => storeExchangeApi.detail({ id }),
    // A colleague may have been faster, or the member may have cancelled it.
    outcome: ({ exchange_status = ExchangeStatus.waiting, exchange_status_text }) =>
      exchange_status === ExchangeStatus.waiting
        ? undefined
        : {
            look: exchange_status === ExchangeStatus.done ? 'done' : 'failed',
            title: exchange_status_text || '该兑换已处理',
            buttons: [{ name: '返回' }],
          },
    leaves: true,
    panel: (exchange) =>
      h(Fragment, [
        h(RecordPanel, { record: receiverRecord(exchange) }),
        h(RecordPanel, { record: { title: '基本信息', lines: { 金章数量: exchange.change_num } } }),
      ]),
    values: () => ({ express_name: '', express_no: '', proof_images: [] as string[] }),
    fields: (_, { upload_limit }) => [
      {
        name: 'express_name',
        kind: 'text',
        label: '快递公司',
        placeholder: '请输入快递公司',
        required: '请输入快递公司',
      },
      {
        name: 'express_no',
        kind: 'account',
        label: '快递单号',
        placeholder: '请输入快递单号',
        required: '请输入快递单号',
      },
      { name: 'proof_images', kind: 'pictures', label: '交易证明', limit: upload_limit },
    ],
    submitText: '提交订单',
    async send(shipment) {
      await storeExchangeApi.ship({ id, ...shipment }, { showDone: '发货成功' })
    },
  }),
)
