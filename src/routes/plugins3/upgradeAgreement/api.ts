/*
 * Declares the requests that fetch the text of the upgrade agreement and record the person's
 * consent.
 */
import { addonApi } from '@/utils/server/addonApi'
import { getRecord, post } from '@/utils/server/contract'

export const upgradeAgreementApi = addonApi('upgrade-agreement/v1/default', {
  agreement: getRecord<{}, { content: string }>('index'),
  /** The person isn't asked again. */
  agree: post<{}, null>('agree', { once: false }),
})
