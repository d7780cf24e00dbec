import type { DiyPage } from '@/utils/api/records/decoration'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { ScorePurchase } from '@/utils/api/records/scoreMall'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const scoreMallApi = coreApi('score-mall/v1/default', {
  home: get<{}, DiyPage>('diy-index'),
  exchangeLog: get<PageQuery, PageList<ScorePurchase>>('exchange-log'),
})
