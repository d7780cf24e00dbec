import { energyValueApi } from '@/routes/customAddons1/EnergyValue/api'
import type { SentAmount } from '@/modules/transfer/accountTransfers'
import { answer, refuse, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { sentAmount } from '../../stock/money/payPassword'
import { sideAccounts, sideWallet } from '../../stock/money/sideAccounts'
import { accountLog } from '../assets'

sample('/customAddons1/EnergyValue/index', {}, { title: '能量值' })
sample('/customAddons1/EnergyValue/records', { wallet: 'ce' })
sample('/customAddons1/EnergyValue/customTransfer', { from: 'ce', to: 'balance' })

const { equity, ce, tessrin } = sideAccounts
const names: Record<string, string> = { ce, equity, tessrin, balance: '余额' }
const nameOf = (account: string) => names[account] ?? refuse('账户不存在')
const holds = (visit: Visit, account: string) =>
  priceText(visit.of(sideWallet).holds(visit.user.user_id, account))

/** So many of the one account give so many of the other. */
const ratios: Record<string, [from: number, to: number]> = {
  'equity-ce': [2, 1],
  'ce-balance': [10, 1],
  'ce-tessrin': [5, 2],
}
const ratioOf = (from: string, to: string) => ratios[`${from}-${to}`] ?? refuse('暂不支持转换')

function convert(from: string, to: string, sent: SentAmount, visit: Visit) {
  const [given, gained] = ratioOf(from, to)
  const amount = sentAmount(sent)
  const { user_id } = visit.user
  const accounts = visit.of(sideWallet)
  accounts.debit(user_id, from, amount, `转为${nameOf(to)}`, { kind: 'exchange' })
  const arrived = Math.floor((amount * gained) / given)
  accounts.credit(user_id, to, arrived, `${nameOf(from)}转入`, { kind: 'exchange' })
  visit.msg = '转换成功'
  return null
}

const tile = (wallet: string, visit: Visit) => ({ value: holds(visit, wallet), text: nameOf(wallet) })
const conversion = (from: string, to: string) =>
  `/customAddons1/EnergyValue/customTransfer?from=${from}&to=${to}`

answer(energyValueApi.home, (_, visit) => ({
  list: ['ce', 'equity', 'tessrin'].map((wallet) => ({ ...tile(wallet, visit), wallet })),
  payArr: [
    {
      hid: 1,
      icon: 'balance/go_score.png',
      text: `${equity}转${ce}`,
      nav: '/customAddons1/EnergyValue/transfer',
    },
    { hid: 1, icon: 'balance/go_money.png', text: `${ce}转余额`, nav: conversion('ce', 'balance') },
    { hid: 1, icon: 'balance/go_recharge.png', text: `${ce}转${tessrin}`, nav: conversion('ce', 'tessrin') },
    { hid: 0, icon: 'balance/go_withdraw.png', text: `${ce}提现`, nav: '' },
  ],
}))
answer(energyValueApi.log, ({ wallet, ...page }, visit) => ({
  ...tile(wallet, visit),
  ...paged(accountLog(wallet, visit), page),
}))

answer(energyValueApi.ceSetting, (_, visit) => {
  const [given, gained] = ratioOf('equity', 'ce')
  return { title: equity, balance: holds(visit, 'equity'), trasfer_scale: gained / given }
})
answer(energyValueApi.convertToCe, (sent, visit) => convert('equity', 'ce', sent, visit))

answer(energyValueApi.conversionSetting, ({ from, to }, visit) => {
  const [source_ratio, single_ratio] = ratioOf(from, to)
  return {
    from_text: nameOf(from),
    to_text: nameOf(to),
    currency_value: holds(visit, from),
    source_ratio,
    single_ratio,
  }
})
answer(energyValueApi.convert, ({ from, to, ...sent }, visit) => convert(from, to, sent, visit))
