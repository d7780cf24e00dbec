/*
 * Takes score from the visitor's wallet for an outside membership, once the amount proves a whole
 * number above zero.
 */
import { harvuneApi } from '@/routes/customAddons4/Harvune/api'
import { answer, refuse } from '../../engine'
import { wallet } from '../../stock/money/wallet'

answer(harvuneApi.exchange, ({ mobile, score }, visit) => {
  if (!Number.isInteger(score) || score <= 0) refuse('请输入正确的数量')
  visit
    .of(wallet)
    .debit(visit.user.user_id, 'score', score, `兑换至Harvune会员${mobile}`, { kind: 'exchange' })
  return null
})
