import { defineComponent, h } from 'vue'
import type { AnyWithdrawal, Withdrawal } from './types'
import WithdrawalPage from './WithdrawalPage.vue'

/** A page on which an amount is taken out of the mall; its types come from its calls. */
export function defineWithdrawal<Settings extends object, Made = unknown>(
  withdrawal: Withdrawal<Settings, Made>,
) {
  const checked = withdrawal as Withdrawal<never, never> as AnyWithdrawal
  return defineComponent({
    name: 'WithdrawalPage',
    render: () => h(WithdrawalPage, { withdrawal: checked }),
  })
}
