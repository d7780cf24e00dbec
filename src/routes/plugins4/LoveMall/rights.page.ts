/*
 * Lists a member's balances as figures, each opening the ledger of its kind, together with tiles
 * for further pages and the records of movements. The names are read through texts(), so the page
 * opens before they have come and the titles stay empty until then.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { loveMallApiMap } from './api'
import { directions, equityRecords } from './equityLedger'
import { withNewTabbar } from './newTabbar'
import { pointKinds, withTexts } from './texts'

export default withNewTabbar(
  withTexts((texts) =>
    defineLedger({
      title: '我的权益',
      // One reply serves all the figures: head reads each kind's field from the same userEquity,
      // although type 1 is sent.
      info: () => loveMallApiMap.digitalEquityNum({ type: 1 }),
      reload: 'show',
      head: ({ userEquity }) => ({
        person: false,
        figures: pointKinds.map(({ type, text, field }) => ({
          title: texts()[text],
          value: userEquity?.[field],
          opens: formatAddress({ route: './propertys', query: { type } }),
        })),
        tiles: [
          { name: '等级', icon: 'medal-o', opens: './grade' },
          { name: '今日任务', icon: 'todo-list-o', opens: './task/index' },
          { name: '我的交易', icon: 'balance-list-o', opens: './my-transaction' },
          { name: '交易记录', icon: 'orders-o', opens: './trade-record' },
          { name: '代理中心', icon: 'friends-o', opens: './agent-admin' },
        ],
      }),
      tabs: directions,
      ...equityRecords(texts),
      emptyText: '',
    }),
  ),
)
