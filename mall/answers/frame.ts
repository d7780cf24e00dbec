import { frameApi } from '@/utils/api'
import { answer, refuse } from '../engine'
import { mallConfig } from '../stock/config'
import { coupons } from '../stock/money/coupons'
import { priceText } from '../engine/format'
import { catalogue } from '../stock/goods/goods'
import { people } from '../stock/people/people'
import { ownRecord } from '../stock/people/sessions'
import { sideWallet } from '../stock/money/sideAccounts'
import { wallet } from '../stock/money/wallet'

answer(frameApi.config, (_, visit) => {
  const config = visit.of(mallConfig)
  const is_setting_pay_password = visit.guest?.payPassword ? 1 : 0
  const { webAddress } = visit
  return {
    app_share_url: webAddress,
    domain: { h5_url: webAddress },
    ...config,
    balance_pay_setting: { ...config.balance_pay_setting, is_setting_pay_password },
  }
})

answer(frameApi.userInfo, ({ user_id: asked }, visit) => {
  // With an id or a mobile it finds that member.
  if (asked) {
    const everybody = visit.of(people)
    const found = everybody.byId(Number(asked)) ?? everybody.byMobile(String(asked))
    const { user_id, nickname, avatar_url, mobile } = found ?? refuse('暂未搜索到相关会员')
    return { user_id, id: user_id, nickname, avatar_url, mobile }
  }
  const person = visit.guest
  if (!person) return { user_id: 0, is_login: false }
  const { user_id } = person
  return {
    ...ownRecord(person),
    capital: [
      { code: 'balance', value: priceText(visit.of(wallet).holds(user_id, 'balance')) },
      { code: 'score', value: visit.of(wallet).holds(user_id, 'score') },
      { code: 'commission', value: priceText(visit.of(sideWallet).holds(user_id, 'income')) },
      { code: 'coupon', value: visit.of(coupons).heldBy(user_id).length },
      { code: 'favourite', value: visit.of(catalogue).favouritesOf(user_id).length },
    ],
  }
})
