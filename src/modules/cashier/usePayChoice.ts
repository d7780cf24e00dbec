import { computed, ref, shallowRef, watch } from 'vue'
import { toast } from '@/platform/toast'
import { accounts, PayType, type PayOrder, type PayTypeItem } from '@/utils/api/records/payment'
import { normalizeNumber } from '@/utils/phone/pay'
import { isLoginMissing, Refusal } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { dollarsSymbol, scoreName } from '@/utils/values/money'
import type { PickedCard } from '@/modules/cards/bankCardApi'
import { cashierApi } from './cashierApi'
import {
  cannotCombine,
  cardItem,
  chooseRow,
  isPayableHere,
  isSameRow,
  isUncombinable,
  limitHint,
  limitRefusal,
  shortfall,
  type PayChoice,
  type PayTerms,
} from './payChoice'

export interface PayChoiceOptions {
  order: () => PayOrder | undefined
  total: () => string | number
  source: () => number
  /** A list that the host brings along; else the server's. */
  list?: () => PayTypeItem[] | undefined
  /** Rows to leave out, each as "trade type:code". */
  noType?: () => readonly string[]
  /** The amount, for the score game's own list. */
  payMoney?: () => string | number | undefined
  /** The mall knows no way to pay the trade. */
  refused?: () => void
}

export const scoreGameSource = 200

/** The total as a number; as text it may begin with a currency symbol, for stores have one of their own. */
function readTotal(total: string | number) {
  const [symbol = ''] = /^[^\d-]*/.exec(String(total)) ?? []
  return { symbol: symbol || dollarsSymbol(), total: normalizeNumber(String(total).slice(symbol.length)) }
}

function withoutRows(items: PayTypeItem[], hidden: readonly string[]) {
  const left = [...items]
  for (const key of hidden) {
    const index = left.findIndex((item) => `${item.trade_type}:${item.pay_type}` === key)
    if (index >= 0) left.splice(index, 1)
  }
  return left
}

/** What may be paid with, and what of it is chosen. */
export function usePayChoice(options: PayChoiceOptions) {
  const choice = shallowRef<PayChoice>([])
  /** The row that led to the choice. */
  const tapped = shallowRef<PayTypeItem>()
  const period = ref(0)
  const card = shallowRef<PickedCard>()

  function askTypes() {
    const source = options.source()
    const payMoney = options.payMoney?.()
    return source === scoreGameSource && Number(payMoney)
      ? cashierApi.scoreGamePayTypes({ source, pay_money: payMoney ?? 0 })
      : cashierApi.payTypes({ source, trade_no: options.order()?.trade_no || undefined })
  }
  const load = useLoad(
    async () => {
      try {
        return await askTypes()
      } catch (failure) {
        if (failure instanceof Refusal && !isLoginMissing(failure)) options.refused?.()
        throw failure
      }
    },
    { immediate: !options.list?.()?.length, isHolding: true },
  )

  const rows = computed(() => {
    const own = options.list?.()
    if (own?.length) return own
    return withoutRows(Object.values(load.data?.list ?? []).filter(isPayableHere), options.noType?.() ?? [])
  })
  // What an account lacks changes when it is filled.
  watch(rows, (now) => {
    choice.value = choice.value.map((chosen) => now.find((item) => isSameRow(item, chosen)) ?? chosen)
  })
  const terms = computed<PayTerms>(() => {
    const wallet = load.data?.wallet ?? {}
    return {
      ...readTotal(options.total()),
      amounts: Object.fromEntries(accounts.map(({ amount, held }) => [amount, wallet[held]])),
      limit: load.data?.limit_payment_return,
      scoreName: scoreName(),
    }
  })

  /** Why the mall's rule for mixed payments refuses the choice: another total may change that. */
  const refusal = computed(() =>
    tapped.value && !isUncombinable(choice.value)
      ? limitRefusal(choice.value, tapped.value, terms.value)
      : undefined,
  )

  function tapRow(item: PayTypeItem) {
    if (item.is_disable === 1) return
    const next = chooseRow(choice.value, item)
    if (next.refusal) return toast(next.refusal)
    choice.value = next.choice
    tapped.value = item
    if (!next.choice.some(({ pay_type }) => pay_type === PayType.instalment)) period.value = 0
    toast(isUncombinable(next.choice) ? cannotCombine : refusal.value)
  }

  /** Why the pay button can't go on yet. */
  function missing(): string | undefined {
    if (isUncombinable(choice.value)) return cannotCombine
    if (!choice.value.length) return '请选择支付方式'
    if (refusal.value) return refusal.value
    if (cardItem(choice.value) && !card.value) return '请选择一张银行卡支付'
    return undefined
  }
  /** Whether the choice can pay; the person is told why not. Hosts that make the trade last look first. */
  function isReady() {
    const obstacle = missing()
    toast(obstacle)
    return obstacle === undefined
  }

  function clear() {
    choice.value = []
    tapped.value = undefined
    card.value = undefined
    period.value = 0
  }

  return {
    load,
    rows,
    terms,
    choice,
    refused: computed(() => refusal.value !== undefined),
    hint: computed(() => limitHint(terms.value)),
    shortfall: computed(() =>
      options.source() === scoreGameSource ? 0 : shortfall(choice.value, terms.value),
    ),
    period,
    card,
    tapRow,
    isReady,
    clear,
  }
}
