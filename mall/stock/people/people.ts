import { demoPayPassword } from '@/modules/payPassword/demoPayPassword'

/** What people own stands in the wallet. */
export interface Person {
  user_id: number
  nickname: string
  avatar_url: string
  mobile: string
  /** As text, as it is typed. */
  password: string
  /** Empty until the person has set one. */
  payPassword: string
  level: MemberLevel
  level_name: string
  inviterId: number
  /** When they came through their inviter. */
  invitedAt: number
}

/** Member levels by number; what members pay and promoters earn, in per cent of the price. */
export const memberLevels = {
  1: { name: '普通会员', pays: 100, earns: 0 },
  2: { name: '黄金会员', pays: 95, earns: 0 },
  3: { name: '钻石会员', pays: 90, earns: 8 },
} as const
export type MemberLevel = keyof typeof memberLevels

/** The people that `npm start` offers; the login page's demo hint and the tests use them. */
export const demoPeople = {
  shopper: { user_id: 101, mobile: '13800000001', password: 'demo1234' },
  newcomer: { user_id: 102, mobile: '13800000002', password: 'demo1234' },
  promoter: { user_id: 77, mobile: '13800000003', password: 'demo1234' },
} as const

export type DemoPerson = keyof typeof demoPeople

interface Friend {
  id: number
  nickname: string
  avatar_url: string
  mobile: string
}

/** Somebody as most records tell of them: only who they are. */
export const briefly = ({ id, nickname, avatar_url }: Omit<Friend, 'mobile'>) => ({
  id,
  nickname,
  avatar_url,
})

/** The same of somebody who has a login. */
export const profileOf = ({ user_id, nickname, avatar_url }: Person) => ({ user_id, nickname, avatar_url })

const friend = (id: number, nickname: string): Friend => ({
  id,
  nickname,
  avatar_url: `/static/avatar/${id}.svg`,
  mobile: String(13_900_000_000 + id * 30_011),
})

/** Whom the shopper and the promoter have brought to the mall; they buy, play and queue there. */
export const friends: readonly [Friend, ...Friend[]] = [
  friend(201, '南风知意'),
  friend(202, '一颗栗子'),
  friend(203, '阿树'),
  friend(204, '橘子汽水'),
  friend(205, '早睡早起'),
  friend(206, '山野来信'),
  friend(207, '晚晴'),
]

/** Who has joined through them and only looked around yet. */
export const lookers: readonly Friend[] = [
  '小满胜万全',
  '青柠',
  '北巷的猫',
  '知夏',
  '云上',
  '拾光',
  '麦子',
  '十一',
  '木木',
  '江晚',
  '半夏',
  '不二',
  '春山可望',
  '向阳而生',
  '七月',
  '阿茶',
  '慢慢来',
].map((nickname, index) => friend(211 + index, nickname))

/** Enough for a second page of any list. */
export const members: readonly Friend[] = [...friends, ...lookers]

function seedPerson(fields: Partial<Person> & Pick<Person, 'user_id' | 'nickname' | 'mobile'>): Person {
  const person: Person = {
    avatar_url: `/static/avatar/${fields.user_id}.svg`,
    password: 'demo1234',
    payPassword: '',
    level: 1,
    level_name: memberLevels[fields.level ?? 1].name,
    inviterId: 0,
    invitedAt: 0,
    ...fields,
  }
  // A reply that holds a person doesn't tell them.
  for (const kept of ['password', 'payPassword', 'inviterId', 'invitedAt'])
    Object.defineProperty(person, kept, { enumerable: false })
  return person
}

export class People {
  private readonly tokens = new Map<string, number>()
  readonly all: Person[] = [
    seedPerson({
      ...demoPeople.shopper,
      nickname: '林小满',
      payPassword: demoPayPassword,
      level: 2,
    }),
    seedPerson({ ...demoPeople.newcomer, nickname: '新朋友' }),
    seedPerson({
      ...demoPeople.promoter,
      nickname: '周启航',
      payPassword: demoPayPassword,
      level: 3,
    }),
  ]

  byId(id: number) {
    return this.all.find((person) => person.user_id === id)
  }

  /** Also somebody who has no login here. */
  known(id: number): Pick<Person, 'nickname' | 'avatar_url' | 'mobile'> | undefined {
    return this.byId(id) ?? members.find((member) => member.id === id)
  }

  byMobile(mobile: string) {
    return this.all.find((person) => person.mobile === mobile)
  }

  byToken(token: string) {
    const id = this.tokens.get(token) ?? Number(/^demo-(\d+)/.exec(token)?.[1])
    return this.byId(id)
  }

  add(person: Parameters<typeof seedPerson>[0]) {
    const added = seedPerson(person)
    this.all.push(added)
    return added
  }

  /** Whoever comes by somebody's link has them as inviter from then on. */
  invite(person: Person, inviterId: number, invitedAt: number) {
    const isFree = !person.inviterId && inviterId !== person.user_id
    if (isFree && this.byId(inviterId)) Object.assign(person, { inviterId, invitedAt })
  }

  invitedBy(inviter: Person) {
    return this.all.filter(({ inviterId }) => inviterId === inviter.user_id)
  }

  remove(person: Person) {
    this.all.splice(this.all.indexOf(person), 1)
  }

  /** A token that survives a restart of the demo mall, so that a developer stays logged in. */
  logIn(person: Person) {
    const token = `demo-${person.user_id}`
    this.tokens.set(token, person.user_id)
    return token
  }
}

/** A slice of the mall; the engine itself asks here who calls. */
export const people = { seed: () => new People() }
