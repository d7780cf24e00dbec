import { Fragment, h } from 'vue'
import { Cell as VanCell } from 'vant'
import ClaimNote from '@/modules/checkout/ClaimNote.vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { withQuery } from '@/utils/page/withQuery'
import { dollarsSymbol } from '@/utils/values/money'
import { sudokuApi } from './api'

/** Of a goods prize only the way to its winner is paid. */
export default withQuery({ id: 0 }, ({ id: prize_id }) =>
  defineCheckout({
    order: { prize_id },
    preview: sudokuApi.preview,
    create: sudokuApi.exchange,
    remark: 'joined',
    remarkField: null,
    totalName: '运费',
    // Left unpaid, the prize waits here.
    failPage: '',
    panel: (checkout) =>
      h(Fragment, [
        h(ClaimNote, { checkout, freight: checkout.preview?.total_pay_money }),
        h(VanCell, { title: '共节省', value: `${dollarsSymbol()}0`, class: 'white-card' }),
      ]),
  }),
)
