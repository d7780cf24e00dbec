import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { ledgerList } from '@/modules/ledger/defineLedger'
import { filled, personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { keepDecimal, type Amount } from '@/utils/values/money'
import { type Dividend, bonusPoolApi, shareholderApi } from './api'
import { joined } from './joined'
import { buttonsOf, tilesOf } from './arrangement'

const money = (amount: Amount | undefined, unit = '元') =>
  Number(amount) ? keepDecimal(amount) + unit : undefined

const dividendLines = (start = '', end = '', dividend: Dividend, type = '') => ({
  开始日期: start,
  结束日期: end,
  ...filled({
    个人团队业绩: dividend.personal_performance,
    分红人数: dividend.num,
    结算周期: dividend.billing_cycle,
    团队总业绩: dividend.total_performance,
    可得分红金额: dividend.amount,
    分红总额: dividend.total_amount,
    分红类型: type,
    结算营业额: money(dividend.revenue),
    到账金额: money(dividend.commission, dividend.money_msg ?? ''),
    结算金额: money(dividend.amounts),
  }),
})

const typeNames: Record<number, string> = { 1: '永久分红', 4: '业绩分红' }

const ofThePool = ledgerList({
  list: bonusPoolApi.dividends,
  limit: 10,
  row: ({ user, start_at, end_at, ...dividend }) => ({
    person: { avatar_url: user?.avatar_url, nickname: user?.nickname },
    lines: dividendLines(start_at, end_at, dividend),
  }),
})

/** The centre of the mall's shareholders. */
export default withQuery({ title: '' }, ({ title }) => {
  // One call brings the standing together with the dividends.
  const load = joined(shareholderApi.index)
  return defineIncomeCentre({
    title: ({ custom_plugin_name }) => custom_plugin_name || title || '股东中心',
    info: () => load({ page: 1, limit: 10 }),
    gate: ({ data }) =>
      data?.is_boss === 0 ? { content: data.tip_text || '你不是股东', showCancel: false } : undefined,
    buttons: buttonsOf,
    tiles: tilesOf,
    tabs: ({ is_prize_pool }) => [
      { name: '结算记录' },
      ...(is_prize_pool === 1 ? [{ name: '奖金池结算记录', own: ofThePool }] : []),
    ],
    list: load,
    limit: 10,
    row: ({ type, start_time, end_time, ...dividend }, _, shareholder) => ({
      person: personOf(shareholder),
      lines: dividendLines(start_time, end_time, dividend, typeNames[type] ?? '额外分红'),
    }),
  })
})
