import { WithdrawSource, receiptApi } from '@/modules/withdrawal/api'
import {
  cloudStockAccountApi,
  incomeManagerApi,
  scoreApi,
  withdrawalApi,
} from '@/routes/plugins/pages/assets/api'
import type { PayoutRequest, PayoutSetting, WithdrawalLogRow } from '@/utils/api/records/assets'
import type { PageQuery } from '@/utils/api/records/page'
import { answer, refuse, type Visit } from '../engine'
import { priceText, readCents, timeText } from '../engine/format'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'
import { huifuAccounts } from '../stock/money/huifuAccounts'
import { checkPayPassword } from '../stock/money/payPassword'
import { sideWallet } from '../stock/money/sideAccounts'
import { centsPerPoint } from '../stock/money/wallet'
import {
  accountName,
  feePercent,
  leastCents,
  payoutWays,
  withdrawals,
  WithdrawalState,
  type Withdrawal,
} from '../stock/money/withdrawals'

const accounts: Record<string, string> = { 1: 'income', 2: 'balance', 3: 'cloudStock', 4: 'consumerCoupon' }
for (const from of Object.keys(accounts)) {
  sample('/plugins/pages/assets/withdraw/edit', { from }, from === '2' ? { title: '余额提现' } : {})
}

sample('/plugins/pages/assets/withdraw/detail', { id: 3, from: 2 })

export function setting(account: string, { mall, user }: Visit): PayoutSetting {
  const { personal, enterprises } = mall.of(huifuAccounts).get(user.user_id) ?? {}
  const accounts = [personal, enterprises].flatMap((signed) =>
    signed?.id ? [{ id: signed.id, huifu_id: signed.huifu_id || `汇付账号 ${signed.id}` }] : [],
  )
  return {
    balance: priceText(mall.of(sideWallet).holds(user.user_id, account)),
    withdraw_min_number: priceText(leastCents),
    balance_cash_service_fee: String(feePercent),
    balance_cash_type: Object.entries(payoutWays).map(([type, { name, icon }]) => ({
      type,
      name: `提现到${name}`,
      img: `/static/pay/${icon}.svg`,
      ...(type === 'huifupay_acct' && { accounts }),
    })),
    pay_password_status: 1,
    is_setting_pay_password: user.payPassword ? 1 : 0,
  }
}

export function withdraw(
  account: string,
  { price, type, name, transaction_password }: PayoutRequest,
  visit: Visit,
) {
  const { user } = visit
  if (!(type in payoutWays)) refuse('请选择提现方式')
  checkPayPassword(transaction_password, visit)
  const amount = readCents(price)
  if (!(amount >= leastCents)) refuse(`最少提现${priceText(leastCents)}元`)
  visit.msg = '提现申请已提交'
  return { id: visit.of(withdrawals).ask({ userId: user.user_id, account, amount, type, name }).id }
}

answer(withdrawalApi.setting, ({ type = 'score' }, visit) => setting(type, visit))
answer(withdrawalApi.submit, ({ from, ...request }, visit) =>
  withdraw(accounts[from] ?? refuse('账户不存在'), request, visit),
)
answer(cloudStockAccountApi.payoutSetting, (_, visit) => setting('cloudStock', visit))
answer(cloudStockAccountApi.withdraw, (request, visit) => withdraw('cloudStock', request, visit))
answer(incomeManagerApi.payoutSetting, (_, visit) => setting('consumerCoupon', visit))
answer(incomeManagerApi.withdraw, (request, visit) => withdraw('consumerCoupon', request, visit))

const stateNames = { 0: '待审核', 1: '待打款', 2: '已打款', 3: '已驳回' }

export function logRow(withdrawal: Withdrawal): WithdrawalLogRow {
  const { id, account, type, state, remark, time } = withdrawal
  const amount = withdrawal.amount * (account === 'score' ? centsPerPoint : 1)
  const fee = Math.round((amount * feePercent) / 100)
  return {
    id,
    desc: `${accountName(account)}提现`,
    change_num: priceText(amount),
    actual_num: priceText(amount - fee),
    poundage_num: priceText(fee),
    order_no: `TX${timeText(time).replace(/\D/g, '')}${id}`,
    created_at: timeText(time),
    status: state,
    status_text: stateNames[state],
    check_remark: remark,
    // Paid to WeChat it waits there until the person accepts it.
    ...(type === 'wechat' && {
      type: 'auto',
      transfer_result: {
        state: 'WAIT_USER_CONFIRM',
        mchId: 1900000109,
        appId: 'demo',
        package_info: String(id),
      },
    }),
  }
}

export const withdrawalLog = (account: string, page: PageQuery, visit: Visit) =>
  paged(visit.of(withdrawals).of(visit.user.user_id, account).map(logRow), page)

answer(scoreApi.withdrawals, (page, visit) => withdrawalLog('score', page, visit))
answer(incomeManagerApi.withdrawals, (page, visit) => withdrawalLog('consumerCoupon', page, visit))

answer(withdrawalApi.detail, ({ id }, visit) => {
  const { amount, type, name, time, state } = visit.of(withdrawals).own(visit.user.user_id, id)
  return {
    steps: [
      { name: '提交申请', time: timeText(time) },
      { name: '平台审核' },
      { name: state === WithdrawalState.refused ? '已驳回，金额已退回' : '到账' },
    ],
    status: { 0: 1, 1: 1, 2: 2, 3: 2 }[state],
    price: priceText(amount),
    type,
    type_text: payoutWays[type]?.name ?? '',
    name,
  }
})

answer(receiptApi.reminder, ({ withdraw_source }, visit) => {
  const account = withdraw_source === WithdrawSource.balance ? 'balance' : 'income'
  const waits = visit
    .of(withdrawals)
    .of(visit.user.user_id, account)
    .some(({ type, state }) => type === 'wechat' && state === WithdrawalState.paid)
  return { is_wechat_withdraw: waits }
})
