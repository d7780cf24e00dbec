import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import type { TeamBonusApi } from './calls'
import { clientRow } from './records'

interface Clients {
  api: Pick<TeamBonusApi, 'clientHead' | 'clients'>
  /** What they are to the member. */
  who?: string
  /** What the member is to them: stands before the name. */
  role?: string
}

/** Whom a member has brought into a programme, and whom those have. */
export function defineClientList({ api, who = '客户', role = '' }: Clients) {
  return defineLedger({
    title: `我的${who}`,
    info: api.clientHead,
    infoFirst: true,
    head: (member) => ({
      person: personOf({ ...member, nickname: role + (member.nickname ?? '') }, member.level_name),
    }),
    tabs: [
      { name: `直接${who}`, query: { level: 1 } },
      { name: `间接${who}`, query: { level: 2 } },
    ],
    list: api.clients,
    limit: 10,
    row: (client, _, member) => clientRow(client, member),
  })
}
