import { contributionCurrencyApi, ContributionTarget } from '@/routes/customAddons1/ContributionCurrency/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, priceText, readCents, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { demoPeople } from '../../stock/people/people'
import { sample } from '../../engine/samples'
import { wallet } from '../../stock/money/wallet'

sample('/customAddons1/ContributionCurrency/index', {}, { title: '贡献值账户' })
sample('/customAddons1/ContributionCurrency/conversion', { type: ContributionTarget.plovi })

const name = '贡献值'
const account = 'contribution'

/** The wallet with the contribution that people have earned before. */
const contributions = slice((mall) => {
  const accounts = mall.of(wallet)
  for (const { user_id } of [demoPeople.shopper, demoPeople.promoter]) {
    for (let week = 16; week > 0; week -= 1) {
      const earned = 1200 + ((week * 37) % 11) * 90
      accounts.credit(user_id, account, earned, '消费奖励', { time: mall.now() - week * 7 * dayMs })
    }
  }
  return accounts
})

const targets: Record<number, { account: string; name: string; scale: number }> = {
  [ContributionTarget.redPacket]: { account: 'redPacket', name: '红包', scale: 0.5 },
  [ContributionTarget.plovi]: { account: 'plovi_bei', name: 'Plovi贝', scale: 2 },
}
const targetOf = (type: number) => targets[type] ?? refuse('暂不支持兑换')
const holds = (visit: Visit) => priceText(visit.of(contributions).holds(visit.user.user_id, account))

answer(contributionCurrencyApi.account, (_, visit) => ({
  contribution_value_text: name,
  contribution_value: holds(visit),
  change_red_packet_open: { red_packet_switch: 1, text: '兑换红包' },
  change_plovi_bei_open: { change_plovibei_switch: 1, text: '兑换Plovi贝' },
}))

answer(contributionCurrencyApi.log, (page, visit) =>
  paged(
    visit
      .of(contributions)
      .entries(visit.user.user_id, account)
      .map((entry) => ({
        id: entry.id,
        created_at: timeText(entry.time),
        reward_type: entry.reason,
        remarks: `剩余${priceText(entry.after)}`,
        change_type: entry.amount > 0 ? 'add' : 'sub',
        change_num: priceText(Math.abs(entry.amount)),
      })),
    page,
  ),
)

answer(contributionCurrencyApi.conversion, ({ type, num }, visit) => {
  const target = targetOf(type)
  const held = visit.of(contributions).holds(visit.user.user_id, account)
  const given = Math.floor((num ? readCents(num) : held) * target.scale)
  return {
    contribution: { text: `当前${name}`, contribution_value: priceText(held) },
    input_text: '兑换数量',
    name_text: name,
    scale_text: `1${name}兑换${target.scale}${target.name}`,
    can_exchange: `${num ? '' : '全部'}可兑换<b>${priceText(given)}</b>${target.name}`,
  }
})

answer(contributionCurrencyApi.convert, ({ type, num }, visit) => {
  const target = targetOf(type)
  const cents = readCents(num)
  if (!(cents > 0)) refuse('请输入正确的数量')
  const { user_id } = visit.user
  visit.of(contributions).debit(user_id, account, cents, `兑换${target.name}`)
  visit.of(contributions).credit(user_id, target.account, Math.floor(cents * target.scale), `${name}兑换`)
  visit.msg = '兑换成功'
  return null
})
