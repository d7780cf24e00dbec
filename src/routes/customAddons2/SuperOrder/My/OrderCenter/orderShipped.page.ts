import { h } from 'vue'
import { defineApplication } from '@/modules/application/defineApplication'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { askModal } from '@/platform/modal'
import { formatAddress } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { NoReply } from '@/utils/server/transport'
import { unsureText } from '@/utils/server/failure'
import { superOrderApi } from '../../api'
import ShippedGoods from './ShippedGoods.vue'

/** Ships an order, or a part of it, in one parcel. */
export default withQuery({ id: 0 }, ({ id }) =>
  defineApplication({
    title: '订单发货',
    async load() {
      const { order, express_list } = await superOrderApi.waiting({ id })
      return { order, carriers: express_list ?? [] }
    },
    panel: ({ order: { order_no, region_name, address, name, mobile } }) =>
      h(RecordPanel, {
        record: {
          lines: {
            订单编号: { text: order_no, copy: true },
            收货地址: [region_name, address].join(' '),
            收货人: [name, mobile].join(' '),
          },
        },
      }),
    values: ({ order }) => ({
      goods: order.details.map((line) => ({ ...line, deliveryNum: line.shipped_num })),
      express_id: '' as number | '',
      express_no: '',
    }),
    fields: (_, { carriers }) => [
      { name: 'goods', kind: 'own', component: ShippedGoods },
      // They have only their numbers here: where the mall lists nobody, the waybill has to do.
      carriers.length > 0 && {
        name: 'express_id',
        kind: 'select',
        label: '物流公司',
        placeholder: '请选择物流公司',
        required: '请选择物流公司',
        options: carriers.map((carrier) => ({ text: carrier.name, value: carrier.id })),
      },
      { name: 'express_no', kind: 'account', label: '物流单号', required: '请输入物流单号' },
    ],
    submitText: '确认发货',
    async send({ goods, express_id, express_no }) {
      const goods_data = goods.map(({ goods_id, deliveryNum }) => ({ goods_id, num: deliveryNum }))
      if (goods_data.every(({ num }) => num === 0)) {
        toast('请至少选择一个商品进行发货')
        return false
      }
      if (!(await askModal({ title: '确认发货', content: '是否确认发货', confirmText: '确认' }))) return false
      const parcel = { id, express_id: Number(express_id), express_no, goods_data }
      try {
        await superOrderApi.ship(parcel, { showLoading: true })
        return '/customAddons2/SuperOrder/My/payment-status?type=shipment_successful'
      } catch (failure) {
        if (!(failure instanceof NoReply)) throw failure
        toast(unsureText)
      }
      // Opened anew, the page tells what still waits.
      return formatAddress({ route: '/customAddons2/SuperOrder/My/OrderCenter/orderShipped', query: { id } })
    },
  }),
)
