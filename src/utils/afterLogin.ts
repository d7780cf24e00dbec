import { redirectTo } from '@/platform/pages'
import { coreApi } from './addonApi'
import { isInstallAddons } from './addons'
import { get } from './contract'
import { accepted, reportFailure } from './failure'
import { isLogin, leaveLogin } from './session'

/** What add-ons ask of somebody who has just logged in. */
export const loginGates = coreApi('', {
  registerInfo: get<{}, { is_enable: number; is_required: number }>('register-info/v1/default/check', {
    numbers: ['is_enable', 'is_required'],
  }),
  doubleCopy: get<{}, { is_enable_login: number; is_dcuser: number }>('double-copy/v1/default/get-user', {
    numbers: ['is_enable_login', 'is_dcuser'],
  }),
})

async function mustRegister() {
  if (isLogin() === 'no-mobile') return true
  const { is_enable, is_required } = await accepted(loginGates.registerInfo())
  return is_enable === 1 && is_required === 1
}

async function isSentToMembersGoods() {
  const { is_enable_login, is_dcuser } = await accepted(loginGates.doubleCopy())
  return is_enable_login === 1 && is_dcuser === 0
}

/** The way out of the login: past what add-ons ask of a new face, to `target` or the page that waits. */
export async function LoginSkip(target = '') {
  try {
    if (isInstallAddons('RegisterInfo')) {
      if (isLogin() === 'no-login') return
      if (await mustRegister()) redirectTo('/plugins3/RegisterInfo/index')
      else leaveLogin(target)
    } else if (isInstallAddons('DoubleCopy') && (await isSentToMembersGoods())) {
      leaveLogin('/plugins/DoubleCopy/goods/list')
    } else {
      leaveLogin(target)
    }
  } catch (failure) {
    reportFailure(failure)
  }
}
