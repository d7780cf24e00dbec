import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export const upgradeAgreementApi = addonApi('upgrade-agreement/v1/default', {
  agreement: get<{}, { content: string }>('index'),
  /** The person isn't asked again. */
  agree: post<{}, null>('agree', { once: false }),
})
