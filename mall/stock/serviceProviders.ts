import type { FoundProvider } from '@/routes/customAddons2/SuperOrder/api'
import { slice } from '../engine'
import { demoPeople } from './people'

/** Through whom declaration goods are bought: some look after an area, some sell, some do both. */
export interface Provider extends FoundProvider {
  manages: boolean
  sells: boolean
}

const userOf = (id: number, username: string, mobile: string) => ({
  id,
  username,
  mobile,
  avatar_url: `/static/avatar/${id}.svg`,
})

export const serviceProviders = slice((): Provider[] => [
  {
    user: userOf(demoPeople.promoter.user_id, '周启航', demoPeople.promoter.mobile),
    user_desc: '<p>在杭州做了八年茶与家居，自有仓库，下单后两天内发货。</p><p>售后电话工作日随时能打通。</p>',
    manages: true,
    sells: true,
  },
  {
    user: userOf(301, '许明川', '13800000301'),
    user_desc: '<p>负责华东片区的服务商培训与售后协调。</p>',
    manages: true,
    sells: false,
  },
  { user: userOf(302, '满仓优选', '0571-8866'), user_desc: '', manages: false, sells: true },
])

/** Buyers who were brought by a manager stay with them. */
export const ownManager: Record<number, number> = { [demoPeople.newcomer.user_id]: 301 }

/** Who looks after each declaration order, and who ships it. */
export const declarations = slice(() => new Map<number, { manager: Provider; seller: Provider }>())
