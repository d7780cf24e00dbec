import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { demoPeople, friends, people } from '../people/people'
import { outpatients } from './patients'

export interface ClinicCustomer {
  userId: number
  nickname: string
  mobile: string
  joinedAt: number
  /** 0: no clinic looks after them. */
  boundAt: number
  /** Ids of the staff's labels. */
  labels: number[]
  /** What the mall knows them as. */
  level?: string
}

export const customerLabels = ['长期用药', '体检客户', '慢病随访', '需回访', '家庭客户'].map(
  (name, index) => ({
    id: index + 1,
    name,
  }),
)

/** Who has been at the outpatient clinics. */
class Customers {
  private readonly known: ClinicCustomer[]

  constructor(private readonly mall: Mall) {
    const ago = (days: number) => mall.now() - days * dayMs
    const { user_id: userId, mobile } = demoPeople.shopper
    const nickname = mall.of(people).byId(userId)?.nickname ?? ''
    this.known = [
      { userId, mobile, nickname, joinedAt: ago(420), boundAt: ago(90), labels: [1, 2], level: '金卡会员' },
      ...friends.slice(0, 3).map(({ id, ...friend }, index) => ({
        userId: id,
        mobile: friend.mobile,
        nickname: friend.nickname,
        joinedAt: ago(60 + index * 40),
        boundAt: index === 0 ? ago(30) : 0,
        labels: index === 0 ? [3] : [],
      })),
    ]
  }

  /** Whoever registers a patient has become one. */
  get all() {
    for (const { userId } of this.mall.of(outpatients).all) {
      if (this.known.some((one) => one.userId === userId)) continue
      const { nickname = '', mobile = '' } = this.mall.of(people).byId(userId) ?? {}
      this.known.push({ userId, nickname, mobile, joinedAt: this.mall.now(), boundAt: 0, labels: [] })
    }
    return this.known
  }

  find(userId: number | string) {
    return this.all.find((one) => one.userId === Number(userId)) ?? refuse('客户不存在')
  }

  /** Who has registered this patient. */
  of(patientId: number) {
    return this.find(this.mall.of(outpatients).find(patientId).userId)
  }
}

export const customers = slice((mall) => new Customers(mall))
