import type { CentreComplaint, ServiceCentreApplication } from '@/routes/customAddons3/InvitationBonus/api'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { Applications } from './applications'
import { demoPeople } from './people'
import { serviceCentres, type ServiceCentre } from '../shops/serviceCentres'

/** Who wants to run a service centre; the shopper has been refused. */
export const centreApplications = slice((mall) => {
  const open = (form: ServiceCentreApplication, ownerId: number): ServiceCentre => {
    const centre = { ...form, id: mall.nextId(), ownerId, num: `FW${String(form.id).padStart(6, '0')}` }
    mall.of(serviceCentres).push(centre)
    return centre
  }
  const applications = new Applications(open, mall)
  const [example] = mall.of(serviceCentres)
  if (!example) return applications
  const { user_id, mobile } = demoPeople.shopper
  const { ownerId: _, num: __, ...centre } = example
  applications.apply(user_id, { ...centre, id: 31, name: '小满生活服务中心', nickname: '林小满', mobile })
  applications.refuse(user_id, '营业执照照片不清晰，请重新上传')
  return applications
})

interface Binding {
  userId: number
  centreId: number
  at: number
  /** Another centre takes this one's place. */
  isChange?: boolean
  isRefused?: boolean
}

const reviewMs = 60_000

/** Which centre looks after whom. The first one counts at once; the mall takes a minute to allow another. */
export class Bindings {
  readonly all: Binding[] = []

  constructor(private readonly mall: Mall) {}

  /** Newest first. */
  of(userId: number) {
    return this.all.filter((binding) => binding.userId === userId)
  }

  isWaiting({ at, isChange, isRefused }: Binding) {
    return Boolean(isChange) && !isRefused && this.mall.now() - at < reviewMs
  }

  centreOf(userId: number) {
    return this.of(userId).find((binding) => !binding.isRefused && !this.isWaiting(binding))?.centreId
  }

  ask(userId: number, centreId: number) {
    const [latest] = this.of(userId)
    if (latest && this.isWaiting(latest)) refuse('您的更换申请正在审核中')
    const bound = this.centreOf(userId)
    if (bound === centreId) refuse('您已绑定该服务中心')
    this.all.unshift({ userId, centreId, at: this.mall.now(), isChange: bound !== undefined })
  }
}

export const bindings = slice((mall) => {
  const kept = new Bindings(mall)
  const { user_id: userId } = demoPeople.shopper
  kept.all.push(
    { userId, centreId: 3, at: mall.now() - 12 * dayMs, isRefused: true },
    { userId, centreId: 1, at: mall.now() - 60 * dayMs },
  )
  return kept
})

export interface Complaint extends CentreComplaint {
  userId: number
  at: number
}

export const complaints = slice((mall): Complaint[] => [
  {
    userId: demoPeople.shopper.user_id,
    at: mall.now() - 9 * dayMs,
    desc: '约好上门服务，等了一上午没有人来。',
    img: ['/static/store/服务中心.svg'],
  },
])
