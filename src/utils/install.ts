import type { App } from 'vue'
import { navBack } from '@/platform/pages'
import { getSystemInfo } from '@/platform/systemInfo'
import { isInstallAddons } from './mall/addons'
import { handleTime } from './values/dates'
import { $form } from './values/form'
import { getUrlInfo, pageJump } from './page/links'
import { useMall } from './mall/mall'
import { dollarsSymbol, keepDecimal, numSystemVal } from './values/money'

const functions = {
  navBack,
  getSystemInfo,
  pageJump,
  getUrlInfo,
  isInstallAddons,
  numSystemVal,
  dollarsSymbol,
  keepDecimal,
  $form,
  handleTime,
}

type SharedMembers = typeof functions & Readonly<ReturnType<typeof useMall>>

declare module 'vue' {
  interface ComponentCustomProperties extends SharedMembers {}
}

/** Gives every template what nearly all of them show: money, times, the mall's look. Scripts import the same by name. */
export function install(app: App) {
  // Defined, not assigned: the mall's members are read anew each time and follow its configuration.
  const members = {
    ...Object.getOwnPropertyDescriptors(functions),
    ...Object.getOwnPropertyDescriptors(useMall()),
  }
  Object.defineProperties(app.config.globalProperties, members)
}
