import { onScopeDispose } from 'vue'
import { rememberedTrade } from './rememberedTrade'
import { onPageHide, onPageShow, usePage } from '@/platform/pages'
import { isInstallAddons } from '@/utils/mall/addons'
import { openTrades } from '@/utils/phone/openTrades'
import { mallApi } from '@/utils/api'
import { isLogin } from '@/utils/session/session'

const pauseMs = 2000
const mostTries = 20

/** Asks the mall whether the remembered recharge of an account has been paid, and then shows the page that says so. */
export function useRechargeResult(account: string) {
  const page = usePage()
  let timer: ReturnType<typeof setTimeout> | undefined
  let tries = 0

  function stop() {
    clearTimeout(timer)
    timer = undefined
  }

  async function askOnce() {
    const trade_no = rememberedTrade.of(account)
    tries += 1
    try {
      const { code, data } = await mallApi.assets.balance.getIsPay.reply({ trade_no })
      if (timer === undefined || code !== 0 || data.is_pay !== 1) return
      openTrades.end({ trade_no })
      rememberedTrade.forget()
      page.redirect('/plugins/recharge_balance/success')
    } catch {
      // No reply says nothing about the payment: ask again.
      if (timer !== undefined && tries < mostTries) timer = setTimeout(() => void askOnce(), pauseMs)
    }
  }

  function ask() {
    stop()
    const isDue = rememberedTrade.of(account) && isLogin() === 'login' && isInstallAddons('recharge_balance')
    if (isDue) timer = setTimeout(() => void askOnce(), pauseMs)
  }
  onPageShow(ask)
  onPageHide(stop)
  onScopeDispose(stop)
  return { ask }
}
