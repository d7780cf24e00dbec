import { isInstallAddons } from '@/utils/addons'
import { mallApi } from '@/utils/api'
import type { BalanceSummary } from '@/utils/api/records/assets'
import type { ApiReply } from '@/utils/contract'
import { accepted, reportFailure } from '@/utils/failure'
import { equityApi } from '../api'
import type { EquitySetting } from '../api'

export interface Balance extends BalanceSummary {
  is_open_recharge?: number
  equity?: EquitySetting
}

/** What only adds an entry must not keep the balance from showing. */
async function besides<Data>(call: Promise<ApiReply<Data>>): Promise<Data | undefined> {
  try {
    return await accepted(call)
  } catch (failure) {
    reportFailure(failure)
    return undefined
  }
}

/** The balance with the switches of other parts of the mall that offer something for it. */
export async function loadBalance(): Promise<ApiReply<Balance>> {
  const [balance, recharge, equity] = await Promise.all([
    mallApi.assets.balance.detail({ code: 'balance' }),
    besides(mallApi.user.rechargeConfig()),
    isInstallAddons('TessrinEquity') ? besides(equityApi.switches()) : undefined,
  ])
  const switches = { is_open_recharge: recharge?.config?.is_open_recharge, equity: equity?.setting }
  return { ...balance, data: { ...balance.data, ...switches } }
}
