import { coreApi } from '@/utils/server/addonApi'
import { isInstallAddons } from '@/utils/mall/addons'
import { get } from '@/utils/server/contract'
import { reportFailure } from '@/utils/server/failure'
import { isLogin, leaveLogin, passEntrance } from '@/utils/session/session'

/** What add-ons ask of somebody who has just logged in. */
export const loginGates = coreApi('', {
  registerInfo: get<{}, { is_enable: number; is_required: number }>('register-info/v1/default/check'),
  doubleCopy: get<{}, { is_enable_login: number; is_dcuser: number }>('double-copy/v1/default/get-user'),
})

async function mustRegister() {
  if (isLogin() === 'no-mobile') return true
  const { is_enable, is_required } = await loginGates.registerInfo()
  return is_enable === 1 && is_required === 1
}

async function isSentToMembersGoods() {
  const { is_enable_login, is_dcuser } = await loginGates.doubleCopy()
  return is_enable_login === 1 && is_dcuser === 0
}

/** A check that fails holds up nobody who is logged in: it is made again at the next login. */
async function isAsked(check: () => Promise<boolean>) {
  try {
    return await check()
  } catch (failure) {
    reportFailure(failure)
    return false
  }
}

/** The way out of the login: past what add-ons ask of a new face, to `target` or the page that waits. */
export async function LoginSkip(target = '') {
  if (isInstallAddons('RegisterInfo')) {
    if (isLogin() === 'no-login') return
    if (await isAsked(mustRegister)) return passEntrance('/plugins3/RegisterInfo/index')
  } else if (isInstallAddons('DoubleCopy') && (await isAsked(isSentToMembersGoods))) {
    return leaveLogin('/plugins/DoubleCopy/goods/list')
  }
  leaveLogin(target)
}
