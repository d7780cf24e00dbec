import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { accountFigure, personOf } from '@/modules/records/recordParts'
import { wholeBonusApi } from './api'
import { poolLines } from './poolLines'

export default defineIncomeCentre({
  title: '全网分红',
  info: wholeBonusApi.centre,
  buttons: [{ name: '奖金池明细', opens: '/plugins3/WholeBonus/poolList' }],
  tiles: ({ accountList = [] }) => accountList.map(accountFigure),
  caption: '结算记录',
  list: wholeBonusApi.settlements,
  limit: 10,
  row: (settlement, _, member) => ({ person: personOf(member), lines: poolLines(settlement) }),
})
