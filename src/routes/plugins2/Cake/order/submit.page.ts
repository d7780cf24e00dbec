import { cakeOrderApi } from '@/editions/cakeOrders/defineCakeOrders'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { readOrder } from '@/modules/checkout/submitQuery'
import { withQuery } from '@/utils/page/withQuery'
import { cakeApi } from '../api'

export default withQuery({ type: 'buy_now', params: '' }, ({ type, params }) =>
  defineCheckout({
    type,
    order: {
      address_id: 0,
      contact_name: '',
      contact_phone: '',
      ...readOrder(params),
      is_use_buying_card: true,
    },
    preview: cakeApi.preview,
    create: cakeApi.create,
    accepted: [0, -201],
    orderList: cakeOrderApi.list,
    failPage: '/plugins2/Cake/order/list?tabIndex=1',
    remark: 'each',
    remarkField: { label: '买家留言', placeholder: '选填，如送达时间、贺卡祝福语' },
  }),
)
