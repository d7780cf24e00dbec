import type { CertificateList } from '@/utils/api/records/poster'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const certificateApi = coreApi('v1/order/certificate', {
  texts: ['level'],
  claim: get<{ id: number }, null>('claim', { once: true }),
  list: get<{}, CertificateList>('list'),
})
