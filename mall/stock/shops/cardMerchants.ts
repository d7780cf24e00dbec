/*
 * Holds what the card merchants sell and who they are. Cards and services are fixed lists made at
 * load and shared, while the merchants live in a slice of the mall, since `add` lets their number
 * grow. Lookups by id take numbers or text and refuse what they don't find.
 */
import { knownPlaces } from '@/platform/standInPlaces'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { demoPeople } from '../people/people'

/** Sells member cards, and services to their holders. All of them sell the same ones. */
export interface CardMerchant {
  id: number
  name: string
  logo: string
  address: string
  latitude: number
  longitude: number
  about: string
  phones: string[]
  isOpen: boolean
  /** Whose desk it is. */
  ownerId?: number
}

/** A main card, in cents. */
export interface MainCard {
  id: number
  name: string
  cents: number
  /** Taken off its price. */
  off: number
  sold: number
  /** It is good for so many days, or between two of the calendar. */
  term: number | readonly [from: string, to: string]
  /** Sub cards that come with it. */
  subs: number
}

export interface CardService {
  id: number
  name: string
  cents: number
  sold: number
  /** Of a goods that stands for it. */
  picture: string
}

export const mainCards: readonly MainCard[] = (
  [
    ['年度养护主卡', 129_800, 10_000, 365, 3],
    ['春季焕新主卡', 59_900, 0, ['2027-01-01', '2027-05-31'], 2],
    ['肩颈舒缓季卡', 39_800, 0, 90, 1],
    ['新客体验卡', 9_900, 0, 30, 0],
    ['家庭共享主卡', 199_800, 20_000, 730, 5],
  ] as const
).map(([name, cents, off, term, subs], index) => {
  // Ids count from 1 in the order of the rows, so a row put in between renumbers those after it.
  // Sales fall from 486 to 202 over these five; an eighth row would go below zero.
  return { id: index + 1, name, cents, off, sold: 486 - index * 71, term, subs }
})

export const cardServices: readonly CardService[] = (
  [
    ['肩颈舒缓 60 分钟', 168, 'diffuser-sage'],
    ['头皮清洁养护', 138, 'serum-mist'],
    ['草本泡脚', 68, 'towels-cream'],
    ['艾灸调理', 128, 'candle-sand'],
    ['面部补水护理', 158, 'cream-rose'],
    ['手部护理', 88, 'tube-sand'],
    ['全身舒缓 90 分钟', 268, 'towels-sage'],
    ['眼周舒缓', 98, 'serum-amber'],
    ['经络拍打', 108, 'cushion-clay'],
    ['热石护理', 198, 'bowl-clay'],
    ['睡前香氛放松', 118, 'candle-rose'],
    ['刮痧拔罐', 88, 'jar-sand'],
  ] as const
).map(([name, yuan, picture], index) => {
  // Prices stand in yuan here, unlike those of the main cards: 168 becomes 16 800 cents.
  return { id: index + 1, name, cents: yuan * 100, sold: 932 - index * 67, picture }
})

const names = [
  '素语养肤馆',
  '和畅推拿堂',
  '一叶艾灸坊',
  '云栖头疗馆',
  '沐光护理室',
  '半夏养生馆',
  '听松理疗馆',
  '花间护肤馆',
  '南屏推拿堂',
  '拾光养护室',
  '溪畔艾灸坊',
  '临安养生馆',
]

class CardMerchants {
  /**
   * The index spreads the special cases: the first merchant belongs to the promoter, the third has
   * no phone, the fourth has no text, and each fourth is closed. Places are used again when they
   * run out, and the small shift of latitude keeps such neighbours apart on a map.
   */
  private merchants: CardMerchant[] = names.map((name, index) => {
    const place = knownPlaces[index % knownPlaces.length]
    const { district = '', street = '', latitude = 0, longitude = 0 } = place ?? {}
    return {
      id: index + 1,
      name,
      logo: `/static/store/${name}.svg`,
      address: `杭州市${district}${street}${66 + index * 12}号`,
      latitude: latitude + index / 2000,
      longitude,
      about:
        index === 3
          ? ''
          : `<p>${name}开业七年，所有技师持证上岗。</p><p>到店先做一次体质评估，再定护理方案；一客一巾，用过的器具当场消毒。</p>`,
      phones: index === 2 ? [] : ['0571-8600 2100', '13800002100'].slice(0, 1 + (index % 2)),
      isOpen: index % 4 !== 3,
      ownerId: index ? undefined : demoPeople.promoter.user_id,
    }
  })

  constructor(private readonly mall: Mall) {}

  get all(): readonly CardMerchant[] {
    return this.merchants
  }

  find(id: number | string) {
    // Text that is no number becomes NaN, which equals no id, and so is refused as well.
    return this.merchants.find((merchant) => merchant.id === Number(id)) ?? refuse('商家不存在')
  }

  /** The one whose desk belongs to whoever calls. */
  own({ user }: Visit) {
    // Gives undefined, not a refusal, to a caller without a desk; where somebody has several, the
    // first in the list counts.
    return this.merchants.find(({ ownerId }) => ownerId === user.user_id)
  }

  /** Somebody has become a merchant. */
  add(merchant: Omit<CardMerchant, 'id'>) {
    const added = { id: this.mall.nextId(), ...merchant }
    // Makes a new array instead of pushing, so a list taken from `all` earlier doesn't change
    // under its reader.
    this.merchants = [...this.merchants, added]
    return added
  }
}

export const cardMerchants = slice((mall) => new CardMerchants(mall))

export const mainCardById = (id: number | string) =>
  mainCards.find((card) => card.id === Number(id)) ?? refuse('会员卡不存在')
export const cardServiceById = (id: number | string) =>
  cardServices.find((service) => service.id === Number(id)) ?? refuse('服务不存在')
