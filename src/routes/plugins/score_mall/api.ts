import type { DiyPage } from '@/utils/api/records/decoration'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const scoreMallApi = coreApi('score-mall/v1/default', { home: get<{}, DiyPage>('diy-index') })
