import { invitationBonusApi } from '@/routes/customAddons3/InvitationBonus/api'
import { answer, refuse } from '../../engine'
import type { Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { centreWallet, rewardIncome, serviceCentres } from '../../stock/serviceCentres'
import { sumOf } from '../../stock/teamOrders'

const ownCentre = (visit: Visit) =>
  visit.of(serviceCentres).find(({ ownerId }) => ownerId === visit.user.user_id)

answer(invitationBonusApi.getUserInfo, (_, visit) => ({
  config: {
    bonus_name: '招商分红',
    allowance_name: '招商津贴',
    income_name: '奖励资产',
    is_hidden_achievement: 0,
    is_trans_balance: 1,
    is_trans_bonus: 1,
    is_bonus_trans_balance: 1,
    is_withdraw: 1,
    rule: '<p>津贴转入分红后每天增值，随时可以转出到余额。</p>',
    withdraw_fee: 1,
    withdraw_dialog_desc: '请上传本次提现的发票或收款凭证，审核通过后打款。',
    dialog_desc: '<p>服务中心为所在地区的会员服务，须有固定的营业场所和营业执照。</p>',
  },
  is_show_reward_income: ownCentre(visit) ? 1 : 0,
  reward_income: priceText(visit.of(centreWallet).holds(visit.user.user_id, rewardIncome)),
}))

// --- service centres ---

answer(invitationBonusApi.getServiceCenterDetail, (_, visit) => {
  const { ownerId, ...centre } = ownCentre(visit) ?? refuse('您还不是服务中心')
  const accounts = visit.of(centreWallet)
  const earned = accounts.entries(ownerId, rewardIncome).filter(({ amount }) => amount > 0)
  return {
    ...centre,
    total_reward_income: priceText(sumOf(earned, ({ amount }) => amount)),
    reward_income: priceText(accounts.holds(ownerId, rewardIncome)),
  }
})
