/*
 * Handles a store's withdrawals and the bank cards it is paid to. Each store has a till, made on
 * first use with some sample payouts and a card, and kept in a map by store id. A withdrawal takes
 * the money off the store's balance at once and leaves a payout under review at the front of the
 * list. Records are turned into replies only when read, and that is where the fee is worked out.
 */
import type { BankCard } from '@/modules/cards/bankCardApi'
import type { PayoutRequest } from '@/utils/api/records/assets'
import {
  storeFinanceApi,
  StoreWithdrawStatus,
  type StoreWithdrawRecord,
} from '@/routes/plugins2/Store/orderSales/assets/api'
import { answer, refuse, slice, type Mall, type Visit } from '../../../engine'
import { dayMs, priceText, readCents, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { checkPayPassword } from '../../../stock/money/payPassword'
import { staff } from '../../../stock/people/staff'
import { storeById, type Store } from '../../../stock/shops/stores'

const asStaff = { staff: 'store' } as const
const folder = '/plugins2/Store/orderSales/assets'
sample(`${folder}/index`, { type: 'admin' }, asStaff)
sample(`${folder}/edit`, { from: 2, type: 'admin' }, asStaff)
sample(`${folder}/withdrawalRecords`, {}, asStaff)
sample(`${folder}/withdrawalRecords`, { tabIndex: 1 }, asStaff)
sample(`${folder}/add-card`, {}, asStaff)

const feePercent = 1
/**
 * The keys are the values that a request sends as its type. The list of offered ways and the check
 * on withdrawal both use this table, so a new entry is offered and accepted together.
 */
const ways: Record<string, { name: string; icon: string }> = {
  bank: { name: '银行卡', icon: 'card' },
  joinpay: { name: '银行卡（汇聚代付）', icon: 'card' },
  wechat: { name: '微信', icon: 'wechat' },
  alipay: { name: '支付宝', icon: 'alipay' },
  alipay_tax: { name: '支付宝（签约）', icon: 'alipay' },
}
const statusTexts = { 0: '审核中', 1: '已打款', 2: '已驳回' }

interface Payout {
  id: number
  /** In cents. */
  amount: number
  type: string
  at: number
  status: keyof typeof statusTexts
  remark?: string
}

/** What a store has withdrawn, and the cards that it is paid to. */
class Till {
  readonly cards: BankCard[]
  readonly payouts: Payout[]

  /**
   * The store is held by reference, so withdrawals lower the balance that other code reads too.
   * The sample payouts are dated back from the mall's clock and leave that balance alone.
   */
  constructor(
    private readonly mall: Mall,
    private readonly store: Store,
  ) {
    const { underReview, paid, refused } = StoreWithdrawStatus
    const at = (days: number) => mall.now() - days * dayMs
    this.payouts = [
      { id: 3, amount: 80_000, type: 'bank', at: at(1), status: underReview },
      { id: 2, amount: 120_000, type: 'wechat', at: at(12), status: paid },
      { id: 1, amount: 50_000, type: 'alipay', at: at(30), status: refused, remark: '账号与姓名不符' },
    ]
    this.cards = [
      this.card({ payer_name: '林小满', bank_name: '江南银行', bank_card_no: '6217003810026896707' }),
    ]
  }

  private card(known: Pick<BankCard, 'payer_name' | 'bank_name' | 'bank_card_no'>): BankCard {
    return { ...known, id: this.mall.nextId(), card_type_name: '储蓄卡', icon: '/static/bank/card.svg' }
  }

  /**
   * The parameter type is taken from card, so the two can't drift apart. The new card goes first
   * and is returned so that the answer can give its id.
   */
  addCard(known: Parameters<Till['card']>[0]) {
    const added = this.card(known)
    this.cards.unshift(added)
    return added
  }

  withdraw({ price, type }: PayoutRequest) {
    const amount = readCents(price)
    if (!(type in ways)) refuse('请选择提现方式')
    // NaN fails this comparison too, so an amount that isn't a number never reaches the balance.
    if (!(amount > 0)) refuse('请输入提现金额')
    if (amount > this.store.balance) refuse('可提现金额不足')
    // Deducted on request and not on payment, so the same money can't be asked for twice while
    // under review. The full amount goes; the fee comes out of what is paid. Nothing may refuse
    // after this line, or the money would be gone without a payout.
    this.store.balance -= amount
    const { underReview: status } = StoreWithdrawStatus
    this.payouts.unshift({ id: this.mall.nextId(), amount, type, at: this.mall.now(), status })
  }
}

const tills = slice(() => new Map<number, Till>())

/** That of the store whose staff call. */
function ownTill(visit: Visit) {
  const { id } = staff.store.caller(visit)
  const known = visit.of(tills)
  // Setting the till again on later calls is harmless, as it is the same object. Without the set,
  // each call would start from a new till and forget earlier payouts.
  const till = known.get(id) ?? new Till(visit.mall, storeById(visit.mall, id))
  known.set(id, till)
  return till
}

answer(storeFinanceApi.payoutSetting, (_, visit) => ({
  balance: String(staff.store.caller(visit).balance),
  balance_cash_service_fee: String(feePercent),
  balance_cash_service_fee_limit: 1,
  balance_cash_service_fee_month: 5000,
  balance_cash_type: Object.entries(ways).map(([type, { name, icon }]) => ({
    type,
    name,
    img: `/static/pay/${icon}.svg`,
  })),
  sign: { name: '林小满', mobile: '13800000001', id_card: '330106199205140028' },
  pay_password_status: 1,
  is_setting_pay_password: visit.guest?.payPassword ? 1 : 0,
}))
answer(storeFinanceApi.withdraw, (request, visit) => {
  const till = ownTill(visit)
  // The password is checked before the balance is touched, so a refusal here leaves the till as it
  // was.
  checkPayPassword(request.transaction_password, visit)
  till.withdraw(request)
  visit.msg = '提现申请已提交'
  return null
})

/**
 * The fee is 1 per cent, rounded to the nearest cent: 12 345 cents cost 123 and pay out 12 222. A
 * refused payout pays 0, though its fee is still shown. The type is sent as auto for wechat, while
 * its text and the transfer details go by the stored type.
 */
function record({ id, amount, type, at, status, remark }: Payout): StoreWithdrawRecord {
  const fee = Math.round((amount * feePercent) / 100)
  return {
    id,
    num: priceText(amount),
    poundage_num: priceText(fee),
    actual_num: priceText(status === StoreWithdrawStatus.refused ? 0 : amount - fee),
    withdraw_status: status,
    withdraw_status_text: statusTexts[status],
    type: type === 'wechat' ? 'auto' : type,
    type_text: ways[type]?.name ?? '',
    created_at_text: timeText(at),
    remark,
    ...(type === 'wechat' && {
      transfer_result: {
        state: 'WAIT_USER_CONFIRM',
        mchId: 1900000109,
        appId: 'demo',
        package_info: String(id),
      },
    }),
  }
}

answer(storeFinanceApi.withdrawals, ({ type, ...page }, visit) => {
  // Type 1 asks for what has been decided, paid or refused alike; any other value, or none, gives
  // those under review. Of the samples, type 1 shows payouts 2 and 1.
  const isDone = Number(type) === 1
  const wanted = ownTill(visit).payouts.filter(
    ({ status }) => (status !== StoreWithdrawStatus.underReview) === isDone,
  )
  return paged(wanted.map(record), page)
})

answer(storeFinanceApi.cards, (_, visit) => ({ list: ownTill(visit).cards }))
answer(storeFinanceApi.addCard, (card, visit) => ({ id: ownTill(visit).addCard(card).id }))
