/*
 * Shows a member's level, earning time and accounts, then a tab for each entry of `tabs` in the
 * centre's reply. That reply has to come first, because the lists are chosen from it: the type
 * `referralRewards` gets `rewards`, another type a list from `commissions`.
 */
import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { ledgerList } from '@/modules/ledger/defineLedger'
import { accountFigure, withUnit } from '@/modules/records/recordParts'
import { fastModeApi, referralRewards } from './api'

const rewards = ledgerList({
  list: fastModeApi.rewards,
  limit: 10,
  row: ({ user_num, award_proportion, award_money, settlement_time }) => ({
    lines: {
      直推人数: withUnit(user_num, '人'),
      奖励比例: withUnit(award_proportion, '%'),
      我的收益: { text: award_money, tone: 'good' },
      奖励时间: settlement_time,
    },
  }),
})

/**
 * Makes a separate list for each call, with the type fixed in its query; a tab of type 2 asks for
 * type 2 on its pages.
 */
const commissions = (type: number) =>
  ledgerList({
    list: fastModeApi.commissions,
    query: { type },
    limit: 10,
    row: ({ change_num, created_at, desc }) => ({
      lines: { 奖励佣金: { text: change_num, tone: 'good' }, 奖励时间: created_at, 奖励说明: desc },
    }),
  })

export default defineIncomeCentre({
  title: '快速模式',
  info: fastModeApi.centre,
  infoFirst: true,
  // The defaults keep `undefined` out of the texts; without `expired_day` the line reads 0天.
  marks: ({ level_name = '', expired_day = 0, settlement_time = '' }) => [
    `等级: ${level_name}`,
    `收益时长: ${expired_day}天`,
    `结算时间：${settlement_time}`,
  ],
  tiles: ({ accountList = [] }) => accountList.map(accountFigure),
  tabs: ({ tabs = [] }) =>
    tabs.map(({ name, type }) => ({ name, own: type === referralRewards ? rewards : commissions(type) })),
  emptyText: '',
})
