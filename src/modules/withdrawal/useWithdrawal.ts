import { computed, reactive, watch, watchEffect } from 'vue'
import { onPageShow, onPullDown, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import type { PayoutRequest } from '@/utils/api/records/assets'
import { accepted, given, isUnverified, successText } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { exactMultiply, exactSubtract } from '@/utils/values/exact'
import { keepDecimal } from '@/utils/values/money'
import { askForm } from '../form/askForm'
import { useForm } from '../form/useForm'
import { passwordFor } from '../payPassword/passwordRule'
import { converted } from '../transfer/converted'
import type { AnyWithdrawal, WayField, WithdrawalValues, WithdrawalWords } from './types'
import { AccountType, fieldsOf, noDetails, requestOf } from './ways'

const usualWords: WithdrawalWords = {
  title: '提现',
  amount: '提现金额',
  all: '全部提现',
  most: '最高可提现',
  symbol: '',
  unit: '元',
  fees: '费用说明',
  ways: '提现方式',
  submit: '确认提现',
}

/** The state of a withdrawal from what is typed to the server's answer; `prove` asks who must first prove who they are. */
export function useWithdrawal(withdrawal: AnyWithdrawal, prove: () => void) {
  const page = usePage()
  const settings = useLoad(
    async () => {
      try {
        return await given(withdrawal.load())
      } catch (failure) {
        if (isUnverified(failure)) prove()
        throw failure
      }
    },
    { immediate: false, isHolding: true },
  )
  // A password, a card or an account may have been added on the page that was opened from here.
  onPageShow(settings.load)
  onPullDown(settings.load)

  const values = reactive<WithdrawalValues>({ price: '', type: '', ...noDetails() })
  const terms = computed(() => settings.data && withdrawal.terms(settings.data, values.type))
  const ways = computed(() => terms.value?.ways ?? [])
  const way = computed(() => ways.value.find(({ type }) => type === values.type))
  const words = computed(() => ({ ...usualWords, ...withdrawal.words?.(settings.data ?? {}) }))
  watchEffect(() => page.setTitle(words.value.title))

  const form = useForm({
    values,
    fields() {
      const amount: WayField = { name: 'price', kind: 'own', required: '请先填写金额', check: amountProblem }
      const details = fieldsOf(way.value, values)
      return [
        { name: 'type', kind: 'own', required: '请先选择提现方式' },
        ...(withdrawal.amountFirst ? [amount, ...details] : [...details, amount]),
      ]
    },
    send,
  })

  const detailsOf = (type: string) => ({
    ...noDetails(),
    ...ways.value.find((one) => one.type === type)?.known,
  })
  function choose(type: string) {
    if (type !== values.type) Object.assign(values, { type, ...detailsOf(type) })
  }
  watch(ways, ([first]) => {
    // While the terms are asked for anew, the chosen way and what was typed for it stay.
    if (terms.value && !way.value) choose(first?.type ?? '')
  })

  watch(
    () => values.bank_account_type,
    (type) => {
      if (type === AccountType.private) values.receive_bank_chanel_no = ''
    },
  )

  function amountProblem(price: string) {
    const { least = 0, holding = Infinity, tooMuch } = terms.value ?? {}
    if (Number(price) < Number(least)) return `最少提现${least}${words.value.unit}`
    if (tooMuch === undefined) return undefined
    if (!(Number(price) > 0)) return '请先填写金额'
    return Number(price) > Number(holding) ? tooMuch : undefined
  }

  /** In yuan: what is taken off, and what then arrives. */
  const costs = computed(() => {
    const { fee, ratio } = terms.value ?? {}
    if (fee === undefined) return undefined
    const amount = converted(values.price, 1, ratio)
    // A percentage of yuan is that many cents.
    const taken = Math.round(exactMultiply(amount, fee)) / 100
    return { taken: keepDecimal(taken), arrives: keepDecimal(exactSubtract(amount, taken)) }
  })

  async function sendRequest(request: PayoutRequest) {
    const { symbol, unit } = words.value
    const amount = symbol ? `${symbol}${request.price}` : `${request.price}${unit}`
    const password = await passwordFor(amount, terms.value?.password ?? {})
    if (password === undefined) return
    const sent = { ...request, ...(password && { transaction_password: password }) }
    const reply = await withdrawal.send(sent)
    await accepted(reply)
    toast(withdrawal.done ?? successText(reply))
    // Whoever opened this page shows the account too.
    page.answer('update', undefined)
    if (!withdrawal.next) {
      const [{ type } = values] = ways.value
      Object.assign(values, { price: '', type, ...detailsOf(type) })
      return settings.renew()
    }
    const next = withdrawal.next(reply.data)
    if (next) page.redirect(next)
    else page.backLater()
  }

  /** Who has yet to prove who they are is asked for that. */
  async function sendOrProve(request: PayoutRequest) {
    try {
      await sendRequest(request)
    } catch (failure) {
      if (!isUnverified(failure)) throw failure
      prove()
    }
  }

  async function send() {
    const request = requestOf(way.value, values)
    const notice = settings.data && withdrawal.proof?.(settings.data)
    if (notice === undefined) return sendOrProve(request)
    return askForm({
      title: '提现凭证',
      values: { pic_list: [] as string[] },
      fields: [{ name: 'pic_list', kind: 'pictures', required: '请上传图片', note: notice, limit: 9 }],
      submitText: '去认证',
      send: (proof) => sendOrProve({ ...request, ...proof }),
    })
  }

  return { page, settings, form, terms, ways, words, costs, choose }
}
