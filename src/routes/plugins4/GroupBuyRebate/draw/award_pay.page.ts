import { h } from 'vue'
import ClaimNote from '@/modules/checkout/ClaimNote.vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { withQuery } from '@/utils/page/withQuery'
import { rebateApi } from '../api'

export default withQuery({ award_id: 0 }, (order) =>
  defineCheckout({
    order,
    preview: rebateApi.previewAward,
    create: rebateApi.redeem,
    remark: 'joined',
    remarkField: null,
    submitName: '立即兑换',
    successPage: '/plugins4/GroupBuyRebate/index?tabIndex=2',
    panel: (checkout) => h(ClaimNote, { checkout }),
  }),
)
