import { handleTime } from '@/utils/values/dates'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { balanceName, keepDecimal, scoreName } from '@/utils/values/money'
import { digitalApi, type CoinAccount } from '../api'

const conversion = (from: CoinAccount, to: CoinAccount) =>
  formatAddress({ route: '/plugins3/ContributionRelease/currency/digitalTransmit', query: { from, to } })

export default defineLedger({
  title: ({ name = '' }) => name,
  info: digitalApi.account,
  head: (info, ways) => ({
    main: { title: `可用${info.name ?? ''}`, value: info.digital },
    buttons: [
      {
        name: `转送${ways.balance_name || balanceName()}`,
        opens: conversion('digital', 'balance'),
        isOn: ways.enable_to_balance,
      },
      {
        name: `转送${ways.score_name || scoreName()}`,
        opens: conversion('digital', 'score'),
        isOn: ways.enable_to_score,
      },
      {
        name: `转送${ways.digital_name || info.name || '会员'}`,
        opens: '/plugins3/ContributionRelease/currency/transmit',
        isOn: ways.enable_transfer,
      },
    ].filter(({ isOn }) => isOn === 1),
  }),
  caption: ({ name = '' }, { list = [] }) => (list.length ? `${name}明细` : ''),
  tabs: [
    { name: '全部' },
    { name: '收入', query: { change_type: 'add' } },
    { name: '支出', query: { change_type: 'sub' } },
  ],
  list: digitalApi.log,
  emptyText: '暂无明细',
  row: (change) => ({
    title: change.source_text,
    time: handleTime(change.created_at),
    amount: signed(change.change_type, keepDecimal(change.change_num)),
    note: `说明：${change.desc ?? ''}`,
  }),
})
