import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import type { QueryOf } from '@/utils/server/contract'
import { noAmount } from '@/utils/values/money'
import { funTownApi, type CurrencyCode, type CurrencyLedger, type CurrencyTab } from './api'

/** The currencies of which a part may be frozen. */
const frozen = ['contribute_cy', 'midou_cy']

type ToldLedger = CurrencyLedger & { type?: CurrencyCode }

/** What is told of the chosen currency: nothing but its name until its own ledger has come. */
function accountOf({ type, name = '' }: Partial<CurrencyTab> = {}, told: Partial<ToldLedger>) {
  const account: Partial<ToldLedger> = told.type === type ? told : {}
  return { ...account, type, name: account.total_name || name }
}

export default defineLedger({
  title: ({ tabs = [] }, told, tab) => accountOf(tabs[tab], told).name,
  info: funTownApi.tabs,
  infoFirst: true,
  // As high before the list has told the figures as afterwards: what stands below stays where it is.
  head({ tabs = [] }, told, tab) {
    const { type = '', name, total, info_cy } = accountOf(tabs[tab], told)
    return {
      isOfList: true,
      main: { title: name, value: total },
      figures: frozen.includes(type)
        ? [
            { title: info_cy?.frozen_name ?? '冻结', value: info_cy?.frozen_cy_total ?? noAmount },
            { title: info_cy?.cy_name ?? '可用', value: info_cy?.cy_total ?? noAmount },
          ]
        : undefined,
    }
  },
  tabs: ({ tabs = [] }) =>
    tabs.map((tab) => ({
      name: tab.name,
      query: { type: tab.type },
      caption: (_, told) => `${accountOf(tab, told).name}明细`,
    })),
  // A frozen part that the first page doesn't tell is none, not that of the currency before.
  list: async (query: QueryOf<typeof funTownApi.ledger>): Promise<ToldLedger> => ({
    ...(query.page === 1 && { info_cy: undefined }),
    ...(await funTownApi.ledger(query)),
    type: query.type,
  }),
  row: (change) => ({
    title: change.source_text,
    time: change.created_at,
    amount: signed(change.change_type, change.change_num),
    note: `说明：${change.desc ?? ''}`,
  }),
})
