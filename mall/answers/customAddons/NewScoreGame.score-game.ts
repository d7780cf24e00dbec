/*
 * Gives the overview of a member's score accounts. Each line sums one or more wallets through held
 * and carries the route of its detail page. The partner total also decides which roles are shown.
 */
import { gameStandingApi } from '@/routes/customAddons/NewScoreGame/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { sample } from '../../engine/samples'
import {
  costScore,
  goldScore,
  partnerWallets,
  scoreAccounts,
  shopScore,
} from '../../stock/money/scoreAccounts'
import { sumOf } from '../../stock/people/teamOrders'

const folder = '/customAddons/NewScoreGame'
sample(`${folder}/pointsWinProfits`, {}, { title: '积分增长赢收益' })
sample(`${folder}/goldenBeanPoints/index`)
sample(`${folder}/goldenBeanPoints/index`, { home_type: 'currency', code: 'currency' })

/**
 * Several keys are added into one figure, which is how the partner wallets and the two shop scores
 * each become a single line.
 */
const held = (keys: string[], visit: Visit) =>
  sumOf(keys, (key) => visit.of(scoreAccounts).holds(visit.user.user_id, key))

answer(gameStandingApi.standing, (_, visit) => {
  // A partner total of zero leaves role_arr empty; any other total brings both role texts.
  const partner = held(
    partnerWallets.map(({ key }) => key),
    visit,
  )
  const given = held([shopScore(1).key, shopScore(2).key], visit)
  // The plain score goes out as the number that is held, whereas the other balances pass through
  // priceText. The last entry has no balance, only a label that leads to its page.
  return {
    increment_arr: [
      { name: '积分', value: held(['score'], visit), route: `${folder}/goldenBeanPoints/index` },
      {
        name: goldScore.name,
        value: priceText(held([goldScore.key], visit)),
        route: '/plugins7/ScoreGame/goldScore',
      },
      {
        name: costScore.name,
        value: priceText(held([costScore.key], visit)),
        route: '/plugins7/ScoreGame/costScore',
      },
      { name: '合伙人积分', value: priceText(partner), route: '/plugins7/ScoreGame/partnerScore' },
      { name: '店积分', value: priceText(given), route: '/customAddons/ScoreGame/shopScore' },
      {
        name: '消费卡',
        value: priceText(held(['consumerCard'], visit)),
        route: '/customAddons/ScoreGame/consumerCard',
      },
      { name: '增值收益', value: '查看', route: '/customAddons/ScoreGame/pointsWinProfits' },
    ],
    role_arr: partner ? ['享平台与门店分红-金牌合伙人', '到店消费享九折'] : [],
  }
})
