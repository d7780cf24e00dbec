import { harvuneApi } from '@/routes/customAddons4/Harvune/api'
import { answer, refuse } from '../../engine'
import { wallet } from '../../stock/money/wallet'

answer(harvuneApi.exchange, ({ mobile, score }, visit) => {
  // Form fields come as text.
  const points = Number(score)
  if (!Number.isInteger(points) || points <= 0) refuse('请输入正确的数量')
  visit
    .of(wallet)
    .debit(visit.user.user_id, 'score', points, `兑换至Harvune会员${mobile}`, { kind: 'exchange' })
  return null
})
