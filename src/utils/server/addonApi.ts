import { storedText } from '@/platform/storage'
import { defineEndpoints, type Sender } from './contract'
import { sendToMall } from './request'

export const addonTokenEntry = storedText('kelmontToken', { personal: true })

/** The call options that every add-on call carries; read anew for each call. */
export function addonTokenHeader() {
  return { header: { 'x-access-kelmont-token': addonTokenEntry.get() } }
}

const sendAsAddon: Sender = (call) => {
  const header = { ...addonTokenHeader().header, ...call.options.header }
  return sendToMall({ ...call, options: { ...call.options, header } })
}

/** The calls of one add-on below its path, such as `coupon/v1`. */
export function addonApi<Group extends object>(prefix: string, group: Group) {
  return defineEndpoints(prefix, group, sendAsAddon)
}

/** Further calls of the mall's core below a path, such as `v1/order/order`. */
export function coreApi<Group extends object>(prefix: string, group: Group) {
  return defineEndpoints(prefix, group, sendToMall)
}
