import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/ledger/recordParts'
import { callPhone } from '@/platform/phoneCall'
import type { TeamBonusApi } from './calls'

interface Clients {
  api: Pick<TeamBonusApi, 'clientHead' | 'clients'>
  /** What the member is to them: stands before the name. */
  role?: string
}

/** Whom a member has brought into a programme, and whom those have. */
export function defineClientList({ api, role = '' }: Clients) {
  return defineLedger({
    title: '我的客户',
    info: api.clientHead,
    infoFirst: true,
    head: (member) => ({
      person: personOf({ ...member, nickname: role + (member.nickname ?? '') }, member.level_name),
    }),
    tabs: [
      { name: '直接客户', query: { level: 1 } },
      { name: '间接客户', query: { level: 2 } },
    ],
    list: api.clients,
    limit: 10,
    row: ({ user, ...client }, _, member) => {
      const { mobile } = user ?? {}
      return {
        person: personOf(
          { ...client, avatar_url: user?.avatar_url },
          `身份: ${client.level_name ?? ''}`,
          mobile,
        ),
        figures: [
          { title: '订单数量(个)', value: client.order_num ?? 0 },
          { title: '消费金额(元)', value: client.order_money ?? 0 },
        ],
        actions: mobile && member.callPhone === 1 ? [{ name: '拨打电话', run: () => callPhone(mobile) }] : [],
      }
    },
  })
}
