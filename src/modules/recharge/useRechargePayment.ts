import { nextTick, shallowRef, watch } from 'vue'
import type { Ref } from 'vue'
import type { PayOrder } from '@/utils/api/records/payment'
import { useSubmit } from '@/utils/server/useSubmit'
import type krPayment from '../cashier/krPayment.vue'
import { rememberedTrade } from '../cashier/rememberedTrade'

interface Recharge {
  /** What the person has chosen, as one text: another choice is another recharge. */
  chosen: () => string
  create: () => Promise<PayOrder>
}

/** Pays a recharge at the page's cashier. It is made once for a choice; a second try pays the same one. */
export function useRechargePayment(
  cashier: Readonly<Ref<InstanceType<typeof krPayment> | null>>,
  { chosen, create }: Recharge,
) {
  const trade = shallowRef<PayOrder>()
  const forget = () => (trade.value = undefined)
  watch(chosen, forget)

  const { submit: pay, busy } = useSubmit(async () => {
    if (!cashier.value?.isReady()) return
    if (!trade.value) {
      const asked = chosen()
      const created = await create()
      // What has been chosen meanwhile isn't what would be charged.
      if (chosen() !== asked) return
      trade.value = created
      rememberedTrade.set(created.trade_no)
      // The cashier gets the trade with the next drawing.
      await nextTick()
    }
    await cashier.value?.submit()
  })
  return { trade, forget, pay, busy }
}
