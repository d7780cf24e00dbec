import type { Gate } from '@/modules/ledger/types'
import type { AgentStanding } from '@/utils/api/records/regionAgent'
import type { ApiReply } from '@/utils/server/contract'
import { orLost } from '@/utils/server/failure'

type Standing<Centre> = Partial<Centre> & AgentStanding

/** A centre for agents alone: who has applied is led to what became of it, everybody else to the regions. */
export const forAgents = <Centre extends object>(
  folder: string,
  standing: () => Promise<AgentStanding | null>,
  centre: () => Promise<Centre>,
) => ({
  async info(): Promise<Standing<Centre>> {
    const known = await orLost(standing(), '获取代理信息失败，请稍后重试')
    const { is_area_agent = 0, is_apply = 0 } = known ?? {}
    const figures = is_area_agent === 1 ? await centre() : ({} as Partial<Centre>)
    return { ...figures, is_area_agent, is_apply }
  },
  infoFirst: true as const,
  gate({ code, data }: ApiReply<Partial<Standing<Centre>> | null>): Gate | undefined {
    if (code !== 0 || data?.is_area_agent === 1) return undefined
    return { leads: `${folder}/${data?.is_apply === 1 ? 'audit-list' : 'my-area'}` }
  },
})
