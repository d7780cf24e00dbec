import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import type { QueryOf } from '@/utils/server/contract'
import { funTownApi } from './api'
import type { CurrencyLedger } from './api'

export default defineLedger({
  title: (_, { total_name = '' }) => total_name,
  info: funTownApi.tabs,
  infoFirst: true,
  head: (_, { total, total_name = '', info_cy }) => ({
    main: { title: total_name, value: total },
    figures: info_cy && [
      { title: info_cy.frozen_name, value: info_cy.frozen_cy_total },
      { title: info_cy.cy_name, value: info_cy.cy_total },
    ],
  }),
  tabs: ({ tabs = [] }) => tabs.map(({ name, type }) => ({ name, query: { type } })),
  caption: (_, { total_name }) => (total_name ? `${total_name}明细` : ''),
  // Without a frozen part of its own a currency doesn't show the one of the tab before.
  list: async (query: QueryOf<typeof funTownApi.ledger>): Promise<CurrencyLedger> => ({
    info_cy: undefined,
    ...(await funTownApi.ledger(query)),
  }),
  row: (change) => ({
    title: change.source_text,
    time: change.created_at,
    amount: signed(change.change_type, change.change_num),
    note: `说明：${change.desc ?? ''}`,
  }),
})
