import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

export const harvuneApi = coreApi('harvune/v1/default', {
  /** Moves points into the account that the brand keeps for a mobile. */
  exchange: post<{ mobile: string; score: number }, null>('trans-score', {
    showLoading: true,
    header: { contentType: 'application/x-www-form-urlencoded' },
  }),
})
