import { membersOnly } from '@/modules/distribution/membership'
import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { ledgerList } from '@/modules/ledger/defineLedger'
import { accountFigure, withUnit, wordedStatus } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { specialtyStoreApi } from './api'

const subsidies = ledgerList({
  list: specialtyStoreApi.subsidies,
  limit: 10,
  row: (subsidy) => ({
    title: `补贴金额: ${subsidy.bonus_money ?? 0}元`,
    status: subsidy.is_settlement === 1 ? { text: '已结算' } : { text: '待结算', tone: 'bad' },
    lines: {
      总业绩: withUnit(subsidy.achievement),
      补贴比例: subsidy.store_subsidy_radio,
      补贴人数: withUnit(subsidy.bonus_num, '人'),
      补贴时间: handleTime(subsidy.created_at),
    },
  }),
})

const rewards = ledgerList({
  list: specialtyStoreApi.rewards,
  limit: 10,
  row: (reward) => ({
    title: `奖励金额：${reward.money ?? 0}元`,
    status: wordedStatus(reward),
    lines: {
      订单编号: reward.order_no,
      订单金额: withUnit(reward.order_money),
      奖励时间: handleTime(reward.created_at),
    },
  }),
})

export default defineIncomeCentre({
  title: '专卖店',
  info: specialtyStoreApi.info,
  infoFirst: true,
  gate: membersOnly,
  rights: 'SpecialtyStore',
  buttons: [{ name: '市场业绩', opens: '/plugins6/SpecialtyStore/performance' }],
  tiles: ({ accountList = [] }) => accountList.map(accountFigure),
  tabs: [
    { name: '门店补贴', own: subsidies },
    { name: '订单奖励', own: rewards },
  ],
})
