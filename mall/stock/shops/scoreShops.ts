import { ScoreProjectType } from '@/editions/scoreGame/shopApi'
import { asPlace, knownPlaces } from '@/platform/standInPlaces'
import { refuse, slice, type Mall } from '../../engine'
import { timeText } from '../../engine/format'
import { demoPeople } from '../people/people'

export interface ScoreProjectTerms {
  id: number
  /** `ScoreProjectType` */
  type: number
  name: string
  cents: number
  minutes: number
  picture: string
  sold: number
  story: string
}

/** What the shops of the score game do for people: the first by hand, the others on a device. */
export const scoreProjects = (
  [
    ['肩颈舒缓推拿', 16_800, 60, 'diffuser-sage', '先询问不适，再定手法和力度。久坐的人最需要的一小时。'],
    ['全身经络调理', 26_800, 90, 'towels-mist', '从头到脚放松九十分钟，结束后奉上一杯热茶。'],
    ['足底舒压', 9_800, 45, 'bowl-walnut', '草本泡脚二十分钟，再按足底反射区。'],
    ['艾灸养护舱', 12_800, 30, 'candle-cream', '恒温艾灸，烟气即时抽走，衣物不留味道。'],
    ['远红外理疗床', 8_800, 40, 'bedding-cream', '躺着就好，温度随时可调。'],
  ] as const
).map(([name, cents, minutes, picture, story], index): ScoreProjectTerms => ({
  id: index + 1,
  name,
  cents,
  minutes,
  story,
  type: index < 3 ? ScoreProjectType.therapist : ScoreProjectType.device,
  picture: `/static/goods/${picture}.svg`,
  sold: 1680 - index * 273,
}))

export const scoreProject = (id: number | string) =>
  scoreProjects.find((project) => project.id === Number(id)) ?? refuse('项目不存在')

export interface ScoreTherapistStock {
  id: number
  userId: number
  name: string
  avatar: string
  about: string
  served: number
  /** Off duty, or taken out by the front desk. */
  isOut: boolean
}

export interface ScoreDevice {
  id: number
  name: string
  picture: string
  projectId: number
  seats: { code: number; isOut: boolean; isTaken: boolean }[]
}

/** They all have the same sign. */
export const scoreShopLogo = '/static/store/青禾理疗馆.svg'

export interface ScoreShopStock {
  id: number
  name: string
  /** For a while. */
  isClosed: boolean
  place: { address: string; latitude: number; longitude: number }
  /** What it calls its therapists; empty: the usual word. */
  therapistTitle: string
  therapists: ScoreTherapistStock[]
  devices: ScoreDevice[]
}

const names = [
  ['周启航', '家传推拿手艺，擅长缓解久坐带来的肩颈不适。'],
  ['沈若溪', '力度轻柔，先问诊再上手。'],
  ['贺知远', '从业十八年，擅长全身经络调理。'],
  ['许安禾', ''],
] as const

function therapistsOf(shopId: number) {
  return names.map(([name, about], index): ScoreTherapistStock => ({
    id: shopId * 100 + index + 1,
    name,
    about,
    // Whoever tries the therapist's side logs in as the promoter.
    userId: shopId === 1 && index === 0 ? demoPeople.promoter.user_id : 0,
    avatar: `/static/avatar/${511 + shopId * 4 + index}.svg`,
    served: 268 - index * 61,
    isOut: index === 3,
  }))
}

const devicesOf = (shopId: number) =>
  scoreProjects
    .filter(({ type }) => type === ScoreProjectType.device)
    .map(({ id, name, picture }, index): ScoreDevice => ({
      id: shopId * 10 + index + 1,
      name,
      picture,
      projectId: id,
      seats: [1, 2, 3, 4].map((code) => ({ code, isOut: code === 4, isTaken: code === 2 })),
    }))

/** The shop of the demo's therapist, who also sees to its front desk. */
export const staffedScoreShop = 1

/** Whoever tries the therapist's side finds their shop open at any hour. */
export const scoreShopHours = ({ id }: Pick<ScoreShopStock, 'id'>) =>
  id === staffedScoreShop ? (['00:00', '24:00'] as const) : (['10:00', '21:30'] as const)

export function isScoreShopOpen(shop: ScoreShopStock, mall: Mall) {
  const [opens, closes] = scoreShopHours(shop)
  const time = timeText(mall.now()).slice(11, 16)
  return !shop.isClosed && time >= opens && time < closes
}

export const scoreShops = slice(() =>
  knownPlaces.map(asPlace).map(({ name, address, latitude, longitude }, index): ScoreShopStock => {
    const id = index + 1
    // One has just opened.
    const isNew = index === 5
    return {
      id,
      name: `青禾理疗馆·${name}店`,
      isClosed: index === 2,
      place: { address, latitude, longitude },
      therapistTitle: index === 1 ? '康养师' : '',
      therapists: isNew ? [] : therapistsOf(id),
      devices: isNew ? [] : devicesOf(id),
    }
  }),
)

export const scoreShop = (mall: Pick<Mall, 'of'>, id: number | string) =>
  mall.of(scoreShops).find((shop) => shop.id === Number(id)) ?? refuse('实体店不存在')
