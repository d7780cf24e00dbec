import { defineComponent, h } from 'vue'
import type { RefundSource } from './refundApi'
import RefundChoice from './RefundChoice.vue'
import RefundForm from './RefundForm.vue'

/** The page on which a refund is asked for, with the calls of whoever sold the goods; `followed` where, when not at the mall's. */
export const defineRefundForm = (source: RefundSource, followed?: string) =>
  defineComponent({ name: 'RefundForm', render: () => h(RefundForm, { source, followed }) })

/** The page before it, where the kind of refund is a page of its own: it opens `./refundSubmit`. */
export const defineRefundChoice = (source: RefundSource) =>
  defineComponent({ name: 'RefundChoice', render: () => h(RefundChoice, { source }) })
