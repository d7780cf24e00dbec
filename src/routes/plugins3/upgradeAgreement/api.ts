import { addonApi } from '@/utils/addonApi'
import { get, post } from '@/utils/contract'

export const upgradeAgreementApi = addonApi('upgrade-agreement/v1/default', {
  agreement: get<{}, { content: string }>('index'),
  /** The person isn't asked again. */
  agree: post<{}, null>('agree'),
})
