import { defineComponent, h } from 'vue'
import AssetTransferPage from './AssetTransferPage.vue'
import type { AnyTransfer, Transfer } from './types'

/** A page that moves an amount out of one account; its types come from its calls. */
export function defineTransfer<Settings extends object>(transfer: Transfer<Settings>) {
  const checked = transfer as Transfer<never> as AnyTransfer
  return defineComponent({
    name: 'AssetTransferPage',
    render: () => h(AssetTransferPage, { transfer: checked }),
  })
}
