import { computed, watch } from 'vue'
import { toast } from '@/platform/toast'
import { isInstallAddons } from '@/utils/mall/addons'
import { mallApi } from '@/utils/api'
import { useLoad } from '@/utils/server/useLoad'
import { equityApi } from '../api'

/** Only adds entries to the page: it neither waits for this nor fails with it. */
function useExtra<Data>(call: () => Promise<Data>) {
  const extra = useLoad(call)
  watch(
    () => extra.failure,
    (text) => !extra.needsLogin && toast(text),
  )
  return extra
}

/** What other parts of the mall offer for the balance, as far as their replies have come. */
export function useBalanceExtras() {
  const recharge = useExtra(mallApi.user.rechargeConfig)
  const equity = isInstallAddons('TessrinEquity') ? useExtra(equityApi.switches) : undefined
  return computed(() => ({
    // Its button has its place from the start: the one beside it would move under the finger.
    isRechargeOpen: recharge.data ? Boolean(recharge.data.config?.is_open_recharge) : recharge.loading,
    equity: equity?.data?.setting ?? {},
  }))
}
