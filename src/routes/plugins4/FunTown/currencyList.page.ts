import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import type { QueryOf } from '@/utils/server/contract'
import { noAmount } from '@/utils/values/money'
import { funTownApi, type CurrencyLedger } from './api'

/** The currencies of which a part may be frozen. */
const frozen = ['contribute_cy', 'midou_cy']

export default defineLedger({
  title: (_, { total_name = '' }) => total_name,
  info: funTownApi.tabs,
  infoFirst: true,
  // As high before the list has told the figures as afterwards: what stands below stays where it is.
  head({ tabs = [] }, { total, total_name, info_cy }, tab) {
    const { type = '', name = '' } = tabs[tab] ?? {}
    return {
      isOfList: true,
      main: { title: total_name ?? name, value: total },
      figures: frozen.includes(type)
        ? [
            { title: info_cy?.frozen_name ?? '冻结', value: info_cy?.frozen_cy_total ?? noAmount },
            { title: info_cy?.cy_name ?? '可用', value: info_cy?.cy_total ?? noAmount },
          ]
        : undefined,
    }
  },
  tabs: ({ tabs = [] }) => tabs.map(({ name, type }) => ({ name, query: { type } })),
  caption: (_, { total_name }) => (total_name ? `${total_name}明细` : ''),
  // The others have no frozen part, nor show the one of the tab before.
  list: async (query: QueryOf<typeof funTownApi.ledger>): Promise<CurrencyLedger> => {
    const { info_cy, ...ledger } = await funTownApi.ledger(query)
    return { ...ledger, info_cy: frozen.includes(query.type ?? '') ? info_cy : undefined }
  },
  row: (change) => ({
    title: change.source_text,
    time: change.created_at,
    amount: signed(change.change_type, change.change_num),
    note: `说明：${change.desc ?? ''}`,
  }),
})
