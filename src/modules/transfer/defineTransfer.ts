import { defineComponent, h } from 'vue'
import AssetTransferPage from './AssetTransferPage.vue'
import type { AnyTransfer, PasswordRule, Transfer } from './types'

export function transferPage(transfer: AnyTransfer) {
  return defineComponent({ name: 'AssetTransferPage', render: () => h(AssetTransferPage, { transfer }) })
}

/** A page that moves an amount out of one account; its types come from its calls. */
export function defineTransfer<Settings extends PasswordRule>(transfer: Transfer<Settings>) {
  return transferPage(anyTransfer(transfer))
}

/** An entry of a table of transfers that differ in their accounts. */
export function anyTransfer<Settings extends PasswordRule>(transfer: Transfer<Settings>) {
  return transfer as Transfer<never> as AnyTransfer
}
