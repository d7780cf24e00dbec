import { getWeek } from '@/utils/values/dates'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, dayText, midnightOf, minuteMs, timeText } from '../../engine/format'
import { SeededRandom } from '../../engine/random'
import { catalogue, type Goods } from '../goods/goods'
import { stores } from '../shops/stores'
import { demoPeople } from './people'

/** Somebody who serves: the mall's own people at home, a store's staff in the store. */
export interface Technician {
  id: number
  userId: number
  name: string
  avatar: string
  /** 1: male, 2: female. */
  gender: 1 | 2
  age: number
  /** 0: of the mall. */
  storeId: number
  /** What they do, by category. */
  category: string
  served: number
  about: string
  place: { latitude: number; longitude: number }
  /** "free" at most times, "full" for days, or "away" without any. */
  diary: 'free' | 'full' | 'away'
  /** The services that they have chosen themselves, by goods id; else all of their category. */
  offers?: ReadonlySet<number>
  /** When they have said that they take orders; else at any time. */
  takesOrders?: (date: string, time: string) => boolean
}

type Line = [name: string, gender: 1 | 2, age: number, category: string, served: number, about: string]

const platformPeople: Line[] = [
  ['周启航', 1, 32, '推拿', 1268, '中医推拿世家，擅长缓解久坐带来的肩颈不适。'],
  ['沈若溪', 2, 29, '推拿', 836, '力度轻柔，先问诊再上手，老人也放心。'],
  ['贺知远', 1, 41, '推拿', 2310, '从业十八年，擅长全身经络调理。'],
  ['许安禾', 2, 26, '推拿', 6, ''],
  ['方秀兰', 2, 45, '保洁', 1875, '做事利落，厨房重油污是她的拿手活。'],
  ['罗小满', 2, 38, '保洁', 942, '自带环保清洁剂，家有宝宝也安心。'],
  ['程立', 1, 35, '保洁', 431, '擅长擦窗与高处除尘。'],
  ['田桂香', 2, 50, '保洁', 2046, '细致耐心，回头客最多。'],
  ['姚敏', 2, 33, '保洁', 8, '新加入的保洁师，已通过全部考核。'],
  ['石磊', 1, 36, '家电', 1530, '家电清洗高级技师，自带全套防护。'],
  ['苏念', 2, 31, '收纳', 216, '整理师协会认证，讲究好拿好放。'],
  ['韩松', 1, 44, '家电', 688, '拆装过上万台空调。'],
]
const storePeople: Line[] = [
  ['周以宁', 2, 28, '', 268, '国家二级茶艺师，讲茶从不端着。'],
  ['陆子衿', 2, 31, '', 207, '喜欢把复杂的手艺讲得简单。'],
  ['顾南星', 1, 34, '', 146, '话不多，手很稳。'],
  ['温如玉', 2, 27, '', 9, ''],
  ['江澈', 1, 30, '', 98, '周末时间最多，欢迎预约。'],
]
const firstOfStores = 400

/** Faces with short hair and with long, as the mall's portraits come by number. */
export const faceOf = (gender: 1 | 2, index: number) =>
  `/static/avatar/${gender === 1 ? 515 + (index % 9) * 4 : 502 + (index % 24) * 2}.svg`

const firstHour = 9
const lastHour = 20
/** "09:00" to "20:30". */
const halfHours = Array.from(
  { length: (lastHour - firstHour + 1) * 2 },
  (_, at) => `${String(firstHour + Math.floor(at / 2)).padStart(2, '0')}:${at % 2 ? '30' : '00'}`,
)
/** What a booking takes of somebody's diary. */
function entriesOf({ id }: Technician, moment: string, minutes: number) {
  const [date, time = ''] = moment.split(' ')
  const first = halfHours.indexOf(time)
  return halfHours.slice(first, first + Math.ceil(minutes / 30)).map((half) => `${id} ${date} ${half}`)
}
const bookedAhead = 14

/** Who serves, and when each of them is free. */
export class Technicians {
  readonly all: Technician[]
  /** Each half hour of what is booked: "3 2027-01-05 09:30". */
  private readonly booked = new Set<string>()

  constructor(private readonly mall: Mall) {
    const shops = mall.of(stores)
    const [centre] = shops
    const diaryOf = (index: number) => (index === 2 ? 'full' : index === 3 ? 'away' : 'free')
    const ofMall = platformPeople.map(([name, gender, age, category, served, about], index) => ({
      name,
      gender,
      age,
      category,
      served,
      about,
      id: index + 1,
      avatar: faceOf(gender, index),
      // Whoever tries the worker's side logs in as the promoter.
      userId: index ? 300 + index : demoPeople.promoter.user_id,
      storeId: 0,
      place: {
        latitude: (centre?.latitude ?? 0) + (index % 5) * 0.004,
        longitude: (centre?.longitude ?? 0) + (index % 3) * 0.005,
      },
      diary: diaryOf(index) as Technician['diary'],
    }))
    const ofStores = shops.flatMap(({ id: storeId, latitude, longitude, goods }) => {
      const service = goods.find((one) => one.service)
      const category = service ? this.categoryOf(service) : ''
      return storePeople.map(([name, gender, age, , served, about], index) => ({
        name,
        gender,
        age,
        category,
        served,
        about,
        storeId,
        id: storeId * 100 + index + 1,
        avatar: faceOf(gender, storeId * 5 + index),
        userId: firstOfStores + (storeId - 1) * 10 + index + 1,
        place: { latitude, longitude },
        diary: diaryOf(index) as Technician['diary'],
      }))
    })
    this.all = [...ofMall, ...ofStores]
  }

  private categoryOf({ categoryId }: Goods) {
    return this.mall.of(catalogue).categories.find(({ id }) => id === categoryId)?.name ?? ''
  }

  /** Whoever does this service there; everybody there without a service. */
  team(storeId: number, goodsId = 0) {
    const goods = goodsId ? this.mall.of(catalogue).find(goodsId) : undefined
    return this.all.filter((one) => one.storeId === storeId && (!goods || this.does(one, goods)))
  }

  private does({ offers, category }: Technician, goods: Goods) {
    return offers ? offers.has(goods.id) : this.categoryOf(goods) === category
  }

  /** What somebody does. */
  servicesOf(technician: Technician) {
    const { storeId } = technician
    const shop = storeId
      ? this.mall.of(stores).find(({ id }) => id === storeId)?.goods
      : this.mall.of(catalogue).all
    return (shop ?? []).filter((goods) => goods.service && this.does(technician, goods))
  }

  /** For a service that takes so long. */
  isFree(technician: Technician, date: string, time: string, minutes = 30) {
    const { id, diary, takesOrders } = technician
    if (diary !== 'free') return false
    if (entriesOf(technician, `${date} ${time}`, minutes).some((entry) => this.booked.has(entry)))
      return false
    if (takesOrders?.(date, time) === false) return false
    if (`${date} ${time}` < timeText(this.mall.now() + 60 * minuteMs)) return false
    return (
      new SeededRandom(id * 97 + Number(date.slice(-2)) * 31 + Number(time.replace(':', ''))).next() > 0.3
    )
  }

  /** Takes a time out of somebody's diary, from "2027-01-05 09:30" on. */
  book(technician: Technician, moment: string, minutes: number) {
    const [date = '', time = ''] = moment.split(' ')
    if (!this.isFree(technician, date, time, minutes)) refuse('该时间已被预约，请重新选择')
    for (const entry of entriesOf(technician, moment, minutes)) this.booked.add(entry)
  }

  /** Puts it back. */
  release(technician: Technician, moment: string, minutes: number) {
    for (const entry of entriesOf(technician, moment, minutes)) this.booked.delete(entry)
  }

  /** The coming days with each half hour, as far as `isFree` says so. */
  calendar(isFree: (date: string, time: string) => boolean, isOpen = true) {
    const today = midnightOf(this.mall.now())
    return Array.from({ length: bookedAhead }, (_, ahead) => {
      const date = dayText(today + ahead * dayMs)
      const time_list = isOpen
        ? halfHours.map((time) => ({ time, is_reserve: isFree(date, time) ? 1 : 0 }))
        : []
      const is_reserve = time_list.some((slot) => slot.is_reserve) ? 1 : 0
      return { date, week_day: getWeek(date), is_reserve, time_list }
    })
  }

  diaryOf(technician: Technician, minutes?: number) {
    const isFree = (date: string, time: string) => this.isFree(technician, date, time, minutes)
    return this.calendar(isFree, technician.diary !== 'away')
  }
}

export const technicians = slice((mall) => new Technicians(mall))
