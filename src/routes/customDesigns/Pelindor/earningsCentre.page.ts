import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { earningsApi, type AgentLevel, type BranchKind } from './earningsApi'
import EarningsBranch from './EarningsBranch.vue'

const agents: Record<AgentLevel, string> = { city: '运营中心', district: '服务中心', province: '省代理' }
const isAgent = (type: string): type is AgentLevel => type in agents

/** The shops below the member, or the agents of one level, with what each has brought. */
export default withQuery({ type: 'store', role: 'command' }, ({ type, role }) => {
  const level = isAgent(type) ? type : undefined
  const name = level ? agents[level] : '小店'
  const stores = role === 'agent' ? earningsApi.agentStores : earningsApi.stores

  function earningsOf(id: number) {
    const open = (kind: BranchKind, key: 'agent_id' | 'store_id') =>
      `./earningsDetail?type=${kind}&${key}=${id}`
    if (role === 'agent') return open('agent', 'agent_id')
    return level ? open('command_agent', 'agent_id') : open('command_store', 'store_id')
  }

  return defineLedger({
    title: `${name}收益`,
    caption: (_, { count = 0, total = '0.00' }) => `共${count}家${name},累计总收益：(${total})`,
    list: ({ page }: { page?: number }) =>
      level ? earningsApi.agents({ page, type: level, role }) : stores({ page }),
    emptyText: '暂无数据~',
    row: (branch) =>
      h(EarningsBranch, {
        branch,
        picture: level ? undefined : branch.logo_img,
        badge: level === 'province' ? undefined : level && name,
        opens: earningsOf(branch.id),
      }),
  })
})
