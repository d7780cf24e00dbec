import { toldMembersOnly } from '@/modules/distribution/membership'
import { accountFigure } from '@/modules/records/recordParts'
import { yjCommissionApi, type StoreCommission } from './api'

/** Both pages show the manager with the same three amounts. */
export const storeHead = {
  info: yjCommissionApi.summary,
  whenOff: 'notice' as const,
  gate: toldMembersOnly,
  tiles: ({ wait_settle = '', final_settle = '', all_settle = '' }: Partial<StoreCommission>) => [
    accountFigure({ text: '未结算', price: wait_settle, company: '元' }),
    accountFigure({ text: '已结算', price: final_settle, company: '元' }),
    accountFigure({ text: '总计', price: all_settle, company: '元' }),
  ],
}
