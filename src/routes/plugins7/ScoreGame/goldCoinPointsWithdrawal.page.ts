import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import { withQuery } from '@/utils/page/withQuery'
import { told } from '@/utils/values/told'
import { scoreGameApi } from './api'

const folder = '/plugins7/ScoreGame'
/** The earlier withdrawals, by the account; those of a partner's wallets stand together. */
const records: Record<string, string> = {
  gold_score: `${folder}/withdrawalRecord?type=1`,
  cost_score: `${folder}/withdrawalRecord?type=2`,
  4: '/plugins/pages/assets/balance/list?type=9',
}
const ofPartners = `${folder}/withdrawalRecord?type=3`

/** The words that whoever opens the page may have of their own. */
const ownWords = {
  currency_title: '',
  withdraw_all: '',
  confirm_withdraw: '',
  field_setting_withdraw_amount: '',
  field_setting_fee: '',
  field_setting_withdraw_method: '',
  max_withdraw_amount: '',
}

/** Takes money out of any account of the game, or out of the mall's points. */
export default withQuery({ from: '', shop_id: '', ...ownWords }, ({ from, shop_id, ...given }) => {
  const wallet = { wallet_type: from, shop_id: shop_id || undefined }
  const wasGiven = Object.entries({
    title: given.currency_title,
    all: given.withdraw_all,
    submit: given.confirm_withdraw,
    amount: given.field_setting_withdraw_amount,
    fees: given.field_setting_fee,
    ways: given.field_setting_withdraw_method,
    most: given.max_withdraw_amount,
  }).filter(([, word]) => word)
  const log = records[from] ?? ofPartners

  return defineWithdrawal({
    load: () => scoreGameApi.payoutSetting(wallet),
    terms: (setting) => ({
      holding: setting.balance,
      ways: setting.balance_cash_type,
      least: setting.withdraw_min_number,
      tooMuch: '您的可提现金额不足以提现',
      fee: setting.balance_cash_service_fee,
      ratio: setting.ratio,
      explanation: told`手续费为提现金额的${setting.balance_cash_service_fee}%，从到账金额中扣除`,
      lines: {
        最低提现: Number(setting.withdraw_min_number) ? setting.withdraw_min_number : undefined,
        提现比例: Number(setting.ratio ?? 1) === 1 ? undefined : `每${setting.ratio}积分折合1元`,
      },
      password: setting,
    }),
    words: () => ({ unit: '', ...Object.fromEntries(wasGiven) }),
    records: log,
    send: (request) => scoreGameApi.withdraw.reply({ ...request, ...wallet }),
    next: () => log,
  })
})
