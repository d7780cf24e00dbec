import {
  SettleStatus,
  type OrderDay,
  type OrderSetting,
  type SettleForm,
  type WorkerSettleRecord,
} from '@/routes/plugins4/ReservationService/api'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { services } from '../goods/services'
import { districtIn } from '../regions'
import { demoPeople } from './people'
import { sumOf } from './teamOrders'
import { technicians } from './technicians'

const weekdays = ['周一', '周二', '周三', '周四', '周五', '周六', '周日']
const usualTimes = [
  { start_time: '09:00', end_time: '12:00' },
  { start_time: '13:30', end_time: '21:00' },
]
/** Everybody begins with all days. */
const usualDays = (): OrderDay[] =>
  weekdays.map((dayTxt, index) => ({ week: index + 1, dayTxt, isSelect: 1, times: [...usualTimes] }))

/** What cards for several uses hold: each service leads some, of the mall and, further below, of its stores. */
export const serviceCards = [false, true].flatMap((isOfStores) => {
  const pool = services.filter(({ service }) => Boolean(service.storeId) === isOfStores)
  return Array.from({ length: isOfStores ? 4 : 12 }, (_, index) => {
    const at = index % pool.length
    const held = [...pool.slice(at), ...pool.slice(0, at)].slice(0, 1 + ((index + 2) % 5))
    const contents = held.map(({ name, price }, place) => ({ name, count: 5 - place, cents: price * 100 }))
    return {
      id: (isOfStores ? 100 : 0) + index + 1,
      name: `${held[0]?.name.split(' ')[0] ?? ''} ${sumOf(contents, ({ count }) => count)} 次卡`,
      isOfStores,
      services: contents,
    }
  })
})

/** What a member has applied with, and what they have set up since. */
export interface Worker {
  record: WorkerSettleRecord & { id: number }
  setting: OrderSetting
  cards: ReadonlySet<number>
}

const idCard = (side: 'front' | 'reverse') => `/static/addons/RealAuth/${side}_crad.png`
const papers = {
  qualification_certificate: ['/static/certificate/business.svg'],
  idcard_front: idCard('front'),
  idcard_back: idCard('reverse'),
}

/** Beyond the numbers of all who serve already. */
const idOf = (userId: number) => 50_000 + userId

/** Members who serve others through the mall, or would like to. */
export class Workers {
  private readonly all = new Map<number, Worker>()

  constructor(private readonly mall: Mall) {
    const { promoter, shopper } = demoPeople
    const serving = mall.of(technicians).all.find(({ userId }) => userId === promoter.user_id)
    const { province, city, district, province_id, city_id, district_id } = districtIn('杭州市西湖区') ?? {}
    const home = {
      province,
      city,
      district,
      province_id,
      city_id,
      district_id,
      address: '文三路 478 号',
      longitude: '120.1302',
      latitude: '30.2741',
    }
    if (serving) {
      const { id, name, gender, age, avatar, about: desc } = serving
      this.keep(promoter.user_id, {
        ...home,
        ...papers,
        id,
        name,
        gender,
        age,
        avatar,
        desc,
        mobile: promoter.mobile,
        idcard: '330106199407123412',
        settle_status: SettleStatus.accepted,
      })
    }
    this.keep(shopper.user_id, {
      ...home,
      ...papers,
      id: idOf(shopper.user_id),
      name: '林小满',
      gender: 2,
      age: 28,
      mobile: shopper.mobile,
      avatar: '',
      idcard: '330106199803214528',
      settle_status: SettleStatus.refused,
      reject_reason: '资格证书不清晰，请重新拍摄后上传',
    })
  }

  private keep(userId: number, record: Worker['record']) {
    const cards: ReadonlySet<number> = new Set([2, 6])
    this.all.set(userId, { record, setting: { is_open: 1, list: usualDays() }, cards })
  }

  recordOf({ user }: Visit) {
    return this.all.get(user.user_id)?.record
  }

  /** Who calls, once the mall has taken them in. */
  find({ user }: Visit) {
    const worker = this.all.get(user.user_id)
    const technician = this.mall.of(technicians).all.find(({ userId }) => userId === user.user_id)
    return worker && technician && { worker, technician }
  }

  own(visit: Visit) {
    return this.find(visit) ?? refuse('您还没有入驻')
  }

  apply(userId: number, form: SettleForm) {
    const before = this.all.get(userId)?.record
    if (before && before.settle_status !== SettleStatus.refused) refuse('您已提交过申请')
    const id = idOf(userId)
    const record: Worker['record'] = { ...form, id, settle_status: SettleStatus.waiting }
    this.keep(userId, record)
    this.mall.review(() => {
      record.settle_status = SettleStatus.accepted
      this.admit(userId, id, form)
    })
  }

  private admit(userId: number, id: number, { name, avatar, gender, age, latitude, longitude }: SettleForm) {
    this.mall.of(technicians).all.push({
      id,
      userId,
      name,
      avatar,
      age: age,
      storeId: 0,
      category: '',
      served: 0,
      about: '',
      gender: gender === 1 ? 1 : 2,
      place: { latitude: Number(latitude), longitude: Number(longitude) },
      diary: 'free',
      offers: new Set(),
    })
  }

  /** From now on shoppers find them only then. */
  openAt({ is_open, list }: OrderSetting, visit: Visit) {
    const { worker, technician } = this.own(visit)
    worker.setting = { is_open, list }
    technician.takesOrders = (date, time) => {
      const week = new Date(`${date}T00:00Z`).getUTCDay() || 7
      const day = list.find((one) => one.week === week && one.isSelect)
      return Boolean(is_open && day?.times.some((range) => range.start_time <= time && time < range.end_time))
    }
  }
}

export const workers = slice((mall) => new Workers(mall))
