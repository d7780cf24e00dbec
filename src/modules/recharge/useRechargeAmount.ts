import { computed, reactive, ref, watch } from 'vue'
import { toast } from '@/platform/toast'
import type { RechargeConfig } from '@/utils/api/recharge'
import { giftsFor } from './gifts'

/** Stands among the amounts for one that the person types. */
export const otherAmount = -1

/** How much is recharged: one of the mall's amounts, or one that is typed, with the gifts that it brings. */
export function useRechargeAmount(config: () => RechargeConfig | undefined) {
  const chosen = ref<number>()
  const typed = ref('')
  const isTyping = computed(() => chosen.value !== undefined && chosen.value < 0)
  watch(isTyping, (isOwn) => {
    if (!isOwn) typed.value = ''
  })
  const amount = computed(() => (isTyping.value ? typed.value : String(chosen.value ?? '')))
  const least = computed(() => Number(config()?.min_recharge_num) || 0)

  // While cents are typed the gifts stay those of the last whole amount.
  const wholeTyped = computed<number>((before = 0) =>
    !typed.value || /^\d+$/.test(typed.value) ? Number(typed.value) : before,
  )
  const gifts = computed(() =>
    giftsFor(isTyping.value ? wholeTyped.value : (chosen.value ?? 0), config()?.active),
  )

  /** Whether it can be paid; the person is told why not. */
  function isReady() {
    const money = Number(amount.value) || 0
    if (isTyping.value && money < least.value) toast(`最少充值${least.value}元`)
    else if (money <= 0) toast(isTyping.value ? '请输入需要充值的金额' : '请选择充值金额')
    else return true
    return false
  }

  function clear() {
    chosen.value = undefined
    typed.value = ''
  }

  return reactive({ chosen, typed, isTyping, amount, least, gifts, isReady, clear })
}
