import { ReviewStatus, type IdentityApplication } from '@/routes/customAddons2/SuperOrder/My/api'
import type { FoundProvider } from '@/routes/customAddons2/SuperOrder/api'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { demoPeople } from './people'

/** What a provider is called who looks after an area, and one who sells. */
export const providerLevels = [
  { name: '管理服务商', level: 1 },
  { name: '销售服务商', level: 2 },
]
export const levelNamed = (level: number) => providerLevels.find((one) => one.level === level)?.name ?? ''

/** Through whom declaration goods are bought: some look after an area, some sell, some do both. */
export interface Provider extends FoundProvider {
  manages: boolean
  sells: boolean
  since: number
}

interface Application extends IdentityApplication {
  userId: number
  at: number
  /** Why the mall has said no. */
  refusedFor?: string
}

const userOf = (id: number, username: string, mobile: string) => ({
  id,
  username,
  mobile,
  avatar_url: `/static/avatar/${id}.svg`,
})

const seeded: Provider[] = [
  {
    user: userOf(demoPeople.promoter.user_id, '周启航', demoPeople.promoter.mobile),
    user_desc: '<p>在杭州做了八年茶与家居，自有仓库，下单后两天内发货。</p><p>售后电话工作日随时能打通。</p>',
    manages: true,
    sells: true,
    since: 0,
  },
  {
    user: userOf(301, '许明川', '13800000301'),
    user_desc: '<p>负责华东片区的服务商培训与售后协调。</p>',
    manages: true,
    sells: false,
    since: 0,
  },
  { user: userOf(302, '满仓优选', '0571-8866'), user_desc: '', manages: false, sells: true, since: 0 },
]

/** Buyers who were brought by a provider stay with them. */
export const ownManager: Record<number, number> = {
  [demoPeople.newcomer.user_id]: 301,
  201: demoPeople.promoter.user_id,
  202: demoPeople.promoter.user_id,
  205: demoPeople.promoter.user_id,
}

const reviewMs = 60_000

/** Who provides, and who has asked to. The mall says yes after a minute, unless it has said no. */
export class ServiceProviders {
  private readonly applications: Application[]

  constructor(private readonly mall: Mall) {
    this.applications = [
      {
        userId: demoPeople.shopper.user_id,
        at: mall.now() - 40 * dayMs,
        name: '林小满',
        mobile: demoPeople.shopper.mobile,
        level: 2,
        id_card_pic: ['/static/certificate/food.svg'],
        license_pic: ['/static/certificate/business.svg'],
        refusedFor: '证件照不清晰，请重新上传',
      },
    ]
  }

  statusOf({ at, refusedFor }: Application) {
    if (refusedFor) return ReviewStatus.refused
    return this.mall.now() - at < reviewMs ? ReviewStatus.waiting : ReviewStatus.approved
  }

  get all(): Provider[] {
    const approved = this.applications.filter((one) => this.statusOf(one) === ReviewStatus.approved)
    return [
      ...seeded,
      ...approved.map(({ userId, name, mobile, level, at }) => ({
        user: userOf(userId, name, mobile),
        user_desc: '',
        manages: level === 1,
        sells: level === 2,
        since: at + reviewMs,
      })),
    ]
  }

  byId(userId: number) {
    return this.all.find(({ user }) => user.id === userId)
  }

  /** Newest first. */
  applicationsOf(userId: number) {
    return this.applications.filter((one) => one.userId === userId)
  }

  apply(userId: number, form: IdentityApplication) {
    if (this.byId(userId)) refuse('您已是服务商')
    if (this.applicationsOf(userId).some((one) => this.statusOf(one) === ReviewStatus.waiting))
      refuse('您的申请正在审核中')
    if (!levelNamed(form.level)) refuse('请选择申请身份')
    this.applications.unshift({ ...form, userId, at: this.mall.now() })
  }
}

export const serviceProviders = slice((mall) => new ServiceProviders(mall))
