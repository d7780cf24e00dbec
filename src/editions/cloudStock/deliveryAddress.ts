import { openPage } from '@/platform/pages'
import type {} from '@/modules/account/addresses'
import { mallApi } from '@/utils/api'
import { listed, Refusal } from '@/utils/server/failure'

/** The chosen address as it is now; without a choice the person's usual one, if there is any. */
export async function deliveryAddress(chosenId: number) {
  if (!chosenId) {
    const list = await listed(mallApi.user.address())
    return list.find(({ is_default }) => is_default === 1) ?? list[0]
  }
  const address = await mallApi.user.addressDetail({ id: chosenId })
  // Servers answer one that has been deleted with success.
  if (!address?.id) throw new Refusal({ code: 1, msg: '收货地址已失效，请重新选择', data: null })
  return address
}

/** Opens the address list; the page shows again when one has been chosen. */
export function chooseAddress(take: (id: number) => void) {
  openPage('/plugins/pages/settings/address', {}, { on: { getAddressData: ({ id }) => take(id) } })
}
