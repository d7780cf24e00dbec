import { h, ref } from 'vue'
import ClaimNote from '@/modules/checkout/ClaimNote.vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { withQuery } from '@/utils/page/withQuery'
import { rebateApi } from '../api'

export default withQuery({ award_id: 0 }, (order) => {
  const remark = ref('')
  return defineCheckout({
    order,
    preview: rebateApi.previewAward,
    create: rebateApi.redeem,
    body: ({ data, type }) => ({ data: { ...data, remark: remark.value.trim() }, type }),
    remark: 'none',
    submitName: '立即兑换',
    successPage: '/plugins4/GroupBuyRebate/index?tabIndex=2',
    panel: (checkout) =>
      h(ClaimNote, {
        checkout,
        modelValue: remark.value,
        'onUpdate:modelValue': (text) => (remark.value = text),
      }),
  })
})
