import { computed, ref } from 'vue'
import { askModal } from '@/platform/modal'
import { onPageShow, onPullDown, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { accepted, successText } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/session/useSubmit'
import { told } from '@/utils/values/told'
import { passwordFor } from '../payPassword/passwordRule'
import type { AmountWords, AnyTransfer, SentTransfer } from './types'
import { useMemberLookup } from './useMemberLookup'

/** Of an account that gives only whole pieces: what is said of an amount that isn't one. */
export const wholeFault = ({ whole }: AmountWords, amount: string) =>
  /^\d+$/.test(amount) ? undefined : whole

/** The state of a transfer from what is typed to the server's answer. */
export function useTransfer(transfer: AnyTransfer) {
  const page = usePage()
  const settings = useLoad(() => transfer.load(), { immediate: false, isHolding: true })
  onPageShow(settings.load)
  onPullDown(settings.load)

  const known = computed(() => settings.data ?? {})
  const holding = computed(() => transfer.holding(known.value))
  const lookup = useMemberLookup(transfer.receiver?.find)
  const amount = ref('')

  const tooMuch = computed(() =>
    Number(amount.value) > Number(holding.value.amount) ? transfer.tooMuch?.(known.value) : undefined,
  )
  const hasReceiver = computed(() => {
    const isNamed = Boolean(lookup.text.trim())
    if (transfer.receiver?.needs === 'typed') return isNamed
    return Boolean(lookup.member) || (transfer.receiver?.needs !== 'found' && !isNamed)
  })
  /** Of an amount that only the server measures, the tap tells what is wrong. */
  const hasAmount = computed(() =>
    transfer.tooMuch ? Number(amount.value) > 0 && !tooMuch.value : amount.value !== '',
  )
  const isReady = computed(
    () => hasAmount.value && hasReceiver.value && !transfer.needsMore?.(known.value, amount.value),
  )

  function refusal() {
    if (transfer.receiver?.needs === 'typed' && !(Number(lookup.text) > 0)) return '请输入会员ID'
    const { label, amount: held, grows } = holding.value
    if (!transfer.receiver && !grows && !(Number(held) > 0)) return `${label}不足`
    if (!(Number(amount.value) > 0)) return '请输入数量'
    return transfer.fault?.() ?? wholeFault(transfer.amount(known.value), amount.value)
  }

  /** Whom it goes to, in the words of the question. */
  async function receiverName() {
    if (!lookup.text.trim()) return ''
    if (!lookup.member) await lookup.find()
    const { member, text } = lookup
    return member ? [member.nickname, told`（ID：${member.id}）`].join('') : `会员 ${text.trim()}`
  }

  const counted = (sent: SentTransfer) => sent.amount + (transfer.unit?.(known.value) ?? '')

  function isConfirmed(sent: SentTransfer, receiver: string) {
    const { question } = transfer
    if (typeof question === 'function') return question(sent, lookup.member, known.value)
    const content = receiver ? `${question}\n${counted(sent)} 将转给 ${receiver}` : question
    return askModal({ content })
  }

  const { submit, busy } = useSubmit(async () => {
    const text = refusal()
    if (text) return toast(text)
    const receiver = await receiverName()
    const sent: SentTransfer = {
      amount: amount.value,
      ...(receiver && { userId: String(lookup.member?.id ?? lookup.text.trim()) }),
    }
    if (!(await isConfirmed(sent, receiver))) return
    const password = transfer.password === 'never' ? '' : await passwordFor(counted(sent), known.value)
    if (password === undefined) return
    const reply = await transfer.send({ ...sent, ...(password && { password }) })
    await accepted(reply)
    toast(transfer.done ?? successText(reply))
    if (transfer.keepsInput !== true) amount.value = ''
    if (!transfer.keepsInput) lookup.text = ''
    // Whoever opened this page shows the account too, whichever way leads back to it.
    page.answer('update', undefined)
    await settings.renew()
  })

  return { page, settings, known, holding, lookup, amount, isReady, submit, busy }
}
