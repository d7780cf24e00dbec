import {
  type CardDepartment,
  type CardLabel,
  type CardPeriod,
  type CardRecord,
  CardUserRole,
  CustomerType,
} from '@/editions/businessCards/records'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, midnightOf } from '../../engine/format'
import { demoPeople, friends, lookers, members, people } from './people'

const { shopper, promoter } = demoPeople

/** What a colleague tells somebody who has no card yet, so that they can write one. */
export const cardCommand = '青禾2027'

export const departments: CardDepartment[] = [
  {
    id: 1,
    name: '市场部',
    departmentPosition: [
      { id: 11, name: '市场经理' },
      { id: 12, name: '内容运营' },
    ],
  },
  {
    id: 2,
    name: '门店部',
    departmentPosition: [
      { id: 21, name: '店长' },
      { id: 22, name: '生活顾问' },
      { id: 23, name: '茶艺师' },
    ],
  },
  { id: 3, name: '客户服务部', departmentPosition: [{ id: 31, name: '客户经理' }] },
]
const positions = departments.flatMap(({ id, name, departmentPosition = [] }) =>
  departmentPosition.map((position) => ({ ...position, department: { id, name } })),
)

/** Where somebody works, as their card tells it. */
export function placeIn(positionId: number): Partial<CardRecord> {
  const position = positions.find(({ id }) => id === positionId)
  if (!position) return {}
  const { department, id, name } = position
  return {
    department_id: department.id,
    department_name: department.name,
    position_id: id,
    position_name: name,
  }
}

const labelled = (firstId: number, names: string[]): CardLabel[] =>
  names.map((name, index) => ({ id: firstId + index, name }))

/** What the organisation offers to choose from. */
export const cardLabels = {
  industry: labelled(101, ['零售', '餐饮', '家居', '文旅', '教育', '互联网', '制造']),
  identity_tags: labelled(201, ['创始人', '合伙人', '管理者', '销售', '自由职业']),
  supply_resources: labelled(301, ['企业礼品', '茶艺培训', '空间布置', '门店渠道', '短视频拍摄']),
  need_resources: labelled(401, ['办公场地', '异业合作', '活动赞助', '供应链']),
}

const signs = ['鼠', '牛', '虎', '兔', '龙', '蛇', '马', '羊', '猴', '鸡', '狗', '猪']
export const zodiac = Object.fromEntries(signs.map((name, index) => [String(index + 1), name]))

export interface BusinessCard {
  id: number
  /** 0: the organisation's own. */
  userId: number
  record: CardRecord
  createdAt: number
  /** By people whom this mall doesn't know. */
  otherStars: number
  starredBy: Set<number>
  /** Who likes a single label. */
  labelsStarredBy: Map<string, Set<number>>
  shares: number
  /** What the owner has marked visitors as. */
  customerTypes: Map<number, number>
}

export interface CardVisit {
  cardId: number
  userId: number
  at: number
  did: 'card' | 'goods' | 'star'
  goodsId?: number
}

const company = {
  company: '青禾生活馆',
  logo: '/static/mall/logo.svg',
  address: '浙江省杭州市上城区湖滨路 28 号',
  lat: '30.2546',
  lng: 120.1612,
  share_pic: '/static/room/office.svg',
}

const organisation: CardRecord = {
  ...company,
  nickname: '青禾生活馆',
  avatar_url: '/static/mall/logo.svg',
  mobile: '05718888666',
  position_name: '品牌官方名片',
  sign: '我们挑选耐用、好看、用得上的日常之物。来店里喝杯茶，慢慢看。',
  tags: ['茶与器', '家居', '上门服务'],
  images: ['/static/banner/tea.svg', '/static/banner/kitchen.svg'],
  is_parent_card: 1,
  is_show_mall_nav: 1,
}

const person: Partial<CardRecord> = {
  sex: 2,
  zodiac: 8,
  active_city: '浙江省/杭州市',
  industry: cardLabels.industry.slice(0, 1),
  identity_tags: cardLabels.identity_tags.slice(3, 4),
  wechat_code: '/static/addons/business-card/wx_code.png',
}

/** Shows all that a card can. */
const fullCard: Partial<CardRecord> = {
  ...person,
  phone: '0571-8888 6600',
  phone_key_text: '座机',
  wechat: 'qinghe-zhou',
  video: '/static/video/teahouse.mp4',
  video_cover_pic: '/static/goods/teapot-clay-scene.svg',
  images: ['/static/banner/tea.svg', '/static/banner/home.svg'],
  tags: ['茶艺', '空间布置', '企业礼品'],
  sex: 1,
  marry_status: 3,
  zodiac: '5',
  education_id: 3,
  supply_resources: cardLabels.supply_resources.slice(0, 2),
  need_resources: cardLabels.need_resources.slice(1, 2),
  is_show_alert: 1,
}

const introductions = [
  ['把小店开成街坊的客厅。', ['门店运营', '社群']],
  ['做茶席布置，也带人上山看茶。', ['茶席', '研学']],
  ['企业礼品从选品到配送，一个人跟到底。', ['企业礼品', '定制', '小批量']],
] as const

/** What colleagues tell of themselves; some have written nothing yet. */
function colleague(index: number): Partial<CardRecord> {
  const [sign, tags] = introductions[index % introductions.length] ?? introductions[0]
  if (index % 5 === 4) return {}
  return {
    sign,
    tags: [...tags],
    sex: (index % 2) + 1,
    marry_status: (index % 3) + 1,
    zodiac: String(((index * 5) % 12) + 1),
    active_city: index % 4 ? '浙江省/杭州市' : '浙江省/绍兴市',
    industry: cardLabels.industry.slice(index % 4, (index % 4) + 2),
    identity_tags: cardLabels.identity_tags.slice(index % 5, (index % 5) + 1),
  }
}

/** Newest first; the demo's newcomer has none. */
const seeds: { userId: number; name: string; position: number; more?: Partial<CardRecord> }[] = [
  {
    userId: shopper.user_id,
    name: '林小满',
    position: 22,
    more: {
      ...person,
      style: 1,
      user_role: CardUserRole.member,
      wechat: 'lin-xiaoman',
      sign: '在湖滨店帮您挑合用的杯盘碗盏，也教泡茶。',
      tags: ['泡茶', '餐桌搭配'],
      images: ['/static/banner/kitchen.svg'],
      is_show_alert: 1,
    },
  },
  {
    userId: promoter.user_id,
    name: '周启航',
    position: 11,
    more: {
      ...fullCard,
      user_role: CardUserRole.manager,
      sign: '做了八年生活方式品牌，熟悉企业礼品和门店合作。\n有想法就打给我，一起把它做成。',
    },
  },
  ...['沈知南', '栗安', '陈树', '汪橘', '苏早', '何山', '许晚晴'].map((name, index) => ({
    userId: friends[index]?.id ?? 0,
    name,
    position: positions[(index + 2) % positions.length]?.id ?? 11,
    more: colleague(index),
  })),
  ...['万小满', '青宁', '白巷', '夏知'].map((name, index) => ({
    userId: lookers[index]?.id ?? 0,
    name,
    position: positions[index]?.id ?? 11,
    more: colleague(index + 7),
  })),
]

const emptyCard = () => ({
  starredBy: new Set<number>(),
  labelsStarredBy: new Map<string, Set<number>>(),
  otherStars: 0,
  shares: 0,
  customerTypes: new Map<number, number>(),
})

/** Some of those who look at a card are further already. */
const seedCustomers = () =>
  new Map(
    lookers.flatMap(({ id }, index): [number, number][] => {
      const { opportunity, followed, dealt } = CustomerType
      const type = [opportunity, undefined, followed, undefined, dealt, undefined][index % 6]
      return type ? [[id, type]] : []
    }),
  )

function seedCards(mall: Mall): BusinessCard[] {
  const own = seeds.map(({ userId, name, position, more }, index): BusinessCard => {
    const { mobile = '' } = findVisitor(mall, userId) ?? {}
    return {
      ...emptyCard(),
      id: index + 2,
      userId,
      createdAt: mall.now() - (index * 6.3 + 2) * dayMs,
      otherStars: (index * 7) % 40,
      shares: (index * 5 + 3) % 24,
      customerTypes: seedCustomers(),
      record: {
        ...company,
        nickname: name,
        avatar_url: `/static/avatar/${userId}.svg`,
        mobile,
        // Not everybody has one.
        ...(index % 4 !== 3 && { email: `user${userId}@example.com` }),
        ...placeIn(position),
        is_show_update_division: 1,
        ...more,
      },
    }
  })
  const parent = { ...emptyCard(), id: 1, userId: 0, createdAt: mall.now() - 400 * dayMs, otherStars: 286 }
  return [...own, { ...parent, record: organisation }]
}

/** Those who looked at the cards of the two demo people who have one, the last one first. */
function seedVisits(mall: Mall, cards: readonly BusinessCard[]): CardVisit[] {
  const owners: number[] = [shopper.user_id, promoter.user_id]
  const owned = cards.filter(({ userId }) => owners.includes(userId))
  // They keep the cards of some colleagues in mind, too.
  const colleagues = owners.flatMap((userId) =>
    cards
      .slice(1, 6)
      .filter((card) => card.userId !== userId)
      .map(({ id: cardId }, index): CardVisit => {
        return { cardId, userId, at: mall.now() - (index + 1) * 2.6 * dayMs, did: 'card' }
      }),
  )
  const visitors = owned.flatMap(({ id: cardId }, side) =>
    lookers.flatMap(({ id: userId }, index): CardVisit[] => {
      const at = mall.now() - (index * index * 0.09 + 0.02 + side * 0.05) * dayMs
      const came: CardVisit = { cardId, userId, at, did: 'card' }
      const looked: CardVisit = { ...came, at: at + 90_000, did: 'goods', goodsId: 1 + ((index * 3) % 20) }
      const liked: CardVisit = { ...came, at: at + 160_000, did: 'star' }
      return [...(index % 5 === 2 ? [liked] : []), ...(index % 2 ? [looked] : []), came]
    }),
  )
  return [...visitors, ...colleagues].sort((one, other) => other.at - one.at)
}

function findVisitor(mall: Mall, userId: number) {
  const member = members.find(({ id }) => id === userId)
  return mall.of(people).byId(userId) ?? (member && { ...member, user_id: member.id })
}

const periodDays = { today: 1, week: 7, month: 30 }

/** When a period began; today counts from midnight. */
function startOf(period: CardPeriod | '' | undefined, now: number) {
  if (!period || period === 'all') return 0
  return midnightOf(now) - (periodDays[period] - 1) * dayMs
}

/** The organisation's cards, who looked at them and what they did there. */
export class CardBook {
  readonly all: BusinessCard[]
  private readonly visits: CardVisit[]
  /** Who may write a card, as they have typed the command. */
  private readonly tokens = new Map<string, number>()

  constructor(private readonly mall: Mall) {
    this.all = seedCards(mall)
    this.visits = seedVisits(mall, this.all)
  }

  find(id: number | string | undefined) {
    return this.all.find((card) => card.id === Number(id)) ?? refuse('名片不存在')
  }

  ownedBy(userId: number | undefined) {
    return this.all.find((card) => card.userId === userId)
  }

  get parent() {
    return this.all.find(({ record }) => record.is_parent_card) ?? refuse('名片不存在')
  }

  /** Of people, without the organisation's own; newest first. */
  membersOf(departmentId = 0) {
    const cards = this.all.filter(({ userId }) => userId > 0)
    return departmentId ? cards.filter(({ record }) => record.department_id === departmentId) : cards
  }

  /** Changes somebody's card, or adds their first one. */
  save(userId: number, record: CardRecord) {
    const card = this.ownedBy(userId)
    if (card) return Object.assign(card.record, record)
    const added = { ...emptyCard(), id: this.mall.nextId(), userId, createdAt: this.mall.now() }
    this.all.unshift({ ...added, record: { ...company, user_role: CardUserRole.member, ...record } })
    return record
  }

  tokenFor(command: string, userId: number) {
    if (command.trim() !== cardCommand) refuse('添加命令有误')
    const token = `card-${this.mall.nextId()}`
    this.tokens.set(token, userId)
    return token
  }

  admits(userId: number, token: string) {
    return this.tokens.get(token) === userId
  }

  /** The owner's own looks don't count. */
  note(visit: Omit<CardVisit, 'at'>) {
    if (this.find(visit.cardId).userId === visit.userId) return
    this.visits.unshift({ ...visit, at: this.mall.now() })
  }

  /** Newest first. */
  visitsTo(card: BusinessCard | undefined, period?: CardPeriod | '') {
    const start = startOf(period, this.mall.now())
    return this.visits.filter(({ cardId, at }) => cardId === card?.id && at >= start)
  }

  /** How often it was looked at. */
  viewsOf(card: BusinessCard, period?: CardPeriod) {
    return this.visitsTo(card, period).filter(({ did }) => did === 'card').length
  }

  /** Everybody once, with the last visit. */
  visitorsOf(card: BusinessCard | undefined, { keyword = '', period = '' as CardPeriod | '' } = {}) {
    const last = new Map<number, CardVisit>()
    for (const visit of this.visitsTo(card, period))
      if (!last.has(visit.userId)) last.set(visit.userId, visit)
    return [...last.values()].flatMap(({ userId, at }) => {
      const visitor = findVisitor(this.mall, userId)
      if (!visitor) return []
      const { nickname, avatar_url, mobile } = visitor
      const isFound = [String(userId), nickname, mobile].some((text) => text.includes(keyword))
      return isFound ? [{ user_id: userId, nickname, avatar_url, mobile, at }] : []
    })
  }

  /** The cards of others that somebody has looked at, the last one first. */
  seenBy(userId: number) {
    const seen = this.visits.filter((visit) => visit.userId === userId && visit.did === 'card')
    return [...new Set(seen.map(({ cardId }) => cardId))].map((id) => this.find(id))
  }
}

export const cardBook = slice((mall) => new CardBook(mall))

export const ownCard = (visit: Visit) => visit.of(cardBook).ownedBy(visit.guest?.user_id)
