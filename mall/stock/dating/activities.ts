/*
 * Keeps the meetings that members can register for. The constructor dates the seeds from the
 * mall's current day; after that only the sets of registered members change. No state is stored:
 * each reading derives it from the clock, the cancel flag and the places taken, so the lists, the
 * details and the fee check agree. Call feeFor before register: it checks the member, the state
 * and the places, while register itself refuses just an unknown id or a second registration.
 */
import type { DatingActivity } from '@/routes/customDesigns/Brenquil/community'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, dayText, hourMs, midnightOf, timeText } from '../../engine/format'
import { demoPeople } from '../people/people'
import { datingMembers } from './members'

/** The states as the events themselves tell them; the lists ask by other numbers. */
const stateNames = ['报名中', '报名截止', '进行中', '已结束', '已取消'] as const
/**
 * These numbers are also the indexes into stateNames, so both must keep the same order.
 */
const [open, closed, running, over, cancelled] = [0, 1, 2, 3, 4] as const

/** What each list holds, by what it asks for. */
const statesOfList: Record<number, readonly number[] | undefined> = {
  3: [open, closed],
  1: [running],
  2: [over, cancelled],
}

type Sex = 'man' | 'woman'

interface Seed {
  title: string
  /** Who is in its pictures. */
  faces: number[]
  /** Days from today, and hours of that day. */
  day: number
  /**
   * Both hours count from midnight of the starting day and may pass 24. The camping trip starts on
   * day -1 and ends at hour 58, which is 10:00 two days later, so it is running all through the
   * day on which the mall is set up.
   */
  from: number
  to: number
  address: string
  cents: number
  /** Without numbers for each sex anybody takes any place. */
  places: number | Record<Sex, number>
  /**
   * Counted without the members in the activity's own set, who are added on top.
   */
  registered: Record<Sex, number>
  /** The shopper has registered. */
  isOwn?: boolean
  isCancelled?: boolean
  limits?: string[]
  film?: boolean
  text: string
}

const seeds: Seed[] = [
  {
    title: '春日徒步：九溪看茶山',
    faces: [201, 204],
    day: 3,
    from: 9,
    to: 15,
    address: '杭州市西湖区九溪公交站',
    cents: 0,
    places: 30,
    registered: { man: 9, woman: 8 },
    film: true,
    text: '沿溪步行约六公里，中途在茶农家午餐。请穿防滑的鞋，自带饮水。',
  },
  {
    title: '八分钟约会 · 新年专场',
    faces: [202, 205, 207],
    day: 5,
    from: 14,
    to: 17,
    address: '杭州市上城区湖滨路 28 号二楼',
    cents: 9800,
    places: { man: 12, woman: 12 },
    registered: { man: 12, woman: 7 },
    limits: ['满16', '每桌不超过2'],
    text: '每位来宾与十二位异性各聊八分钟，结束后由主持人转交互选结果。',
  },
  {
    title: '陶艺下午茶',
    faces: [203, 206],
    day: 2,
    from: 13,
    to: 16,
    address: '杭州市拱墅区小河直街 9 号',
    cents: 12_800,
    places: 16,
    registered: { man: 5, woman: 8 },
    isOwn: true,
    text: '两人一组完成一件作品，烧制后寄到家中。',
  },
  {
    title: '桌游之夜',
    faces: [204, 208],
    day: 1,
    from: 19,
    to: 22,
    address: '杭州市滨江区星光大道 3 楼',
    cents: 3900,
    places: { man: 6, woman: 6 },
    registered: { man: 6, woman: 5 },
    isOwn: true,
    text: '六种轻松的游戏，不会玩也没有关系。',
  },
  {
    title: '城市露营 · 两天一夜',
    faces: [205, 201],
    day: -1,
    from: 14,
    to: 58,
    address: '杭州市余杭区青山湖营地',
    cents: 26_800,
    places: 24,
    registered: { man: 11, woman: 10 },
    isOwn: true,
    text: '帐篷与晚餐由营地准备。',
  },
  {
    title: '老电影放映会',
    faces: [206, 202],
    day: -6,
    from: 19,
    to: 22,
    address: '杭州市西湖区文三路 41 号',
    cents: 0,
    places: 40,
    registered: { man: 17, woman: 21 },
    isOwn: true,
    text: '放映后有半小时茶歇。',
  },
  {
    title: '湖边晨跑',
    faces: [207],
    day: 4,
    from: 6,
    to: 8,
    address: '杭州市西湖区断桥',
    cents: 0,
    places: 20,
    registered: { man: 3, woman: 1 },
    isOwn: true,
    isCancelled: true,
    text: '因天气原因取消，期待下次再见。',
  },
]

interface Activity extends Seed {
  id: number
  startsAt: number
  endsAt: number
  members: Set<number>
}

/**
 * Registration stops two hours before the start: for a 09:00 meeting at 07:00.
 */
const deadlineOf = ({ startsAt }: Activity) => startsAt - 2 * hourMs

/** "1月5日 09:00" */
function momentText(ms: number) {
  // Expects timeText to give month, day and a five-character clock, as in "-01-05 09:00". Number
  // drops the leading zeros. The clock has to stay last and five characters long, because read
  // cuts it off by that length.
  const [, month, day, clock] = /-(\d+)-(\d+) (.{5})/.exec(timeText(ms)) ?? []
  return `${Number(month)}月${Number(day)}日 ${clock}`
}

/**
 * Rounds up to whole hours before splitting: 51 hours and 10 minutes become 52, shown as 2 days
 * and 4 hours.
 */
function timeLeft(ms: number) {
  const hours = Math.ceil(ms / hourMs)
  return `${Math.floor(hours / 24)}天${hours % 24}小时`
}

/** Where members meet, and who has registered for it. */
export class DatingActivities {
  private readonly all: Activity[]

  constructor(private readonly mall: Mall) {
    const today = midnightOf(mall.now())
    this.all = seeds.map((seed, index) => {
      const day = today + seed.day * dayMs
      const startsAt = day + seed.from * hourMs
      const members = new Set(seed.isOwn ? [demoPeople.shopper.user_id] : [])
      return { ...seed, id: index + 1, startsAt, endsAt: day + seed.to * hourMs, members }
    })
  }

  /**
   * Ids may arrive as text, hence Number. Callers use the result unchecked and so rely on refuse
   * not returning.
   */
  private find(id: number | string) {
    return this.all.find((activity) => activity.id === Number(id)) ?? refuse('活动不存在或已下架')
  }

  /**
   * Whatever isn't 1 counts as a woman, even a sex not filled in. feeFor asks refusalOf for a
   * complete profile before it gets here.
   */
  private sexOf(userId: number): Sex {
    return Number(this.mall.of(datingMembers).find(userId).approved.sex) === 1 ? 'man' : 'woman'
  }

  /**
   * Adds the members in the set to the seed's numbers, by the sex in their profile at this moment.
   * The games night has 6 men and 5 women in its seed; the shopper, whose sex is set to 2, makes
   * it 6 and 6.
   */
  private registered({ registered, members }: Activity) {
    const joined = [...members].map((userId) => this.sexOf(userId))
    const count = (sex: Sex) => registered[sex] + joined.filter((one) => one === sex).length
    return { man: count('man'), woman: count('woman') }
  }

  /**
   * With a sex, it tells whether that sex has no place left; without one, places for each sex must
   * both be used up. The speed dating has 12 of 12 men but 7 of 12 women, so it isn't full as a
   * whole, though it is for a man.
   */
  private isFull(activity: Activity, sex?: Sex) {
    const { places } = activity
    const count = this.registered(activity)
    if (typeof places === 'number') return count.man + count.woman >= places
    if (sex) return count[sex] >= places[sex]
    return count.man >= places.man && count.woman >= places.woman
  }

  private stateOf(activity: Activity) {
    const now = this.mall.now()
    // The order of these checks matters. A cancelled meeting may still lie ahead, like the lake
    // run on day 4, and would otherwise read as open. One that has ended has also started, so the
    // end is compared first.
    if (activity.isCancelled) return cancelled
    if (now >= activity.endsAt) return over
    if (now >= activity.startsAt) return running
    return now >= deadlineOf(activity) || this.isFull(activity) ? closed : open
  }

  private read(activity: Activity, userId: number | undefined): DatingActivity {
    const { id, places, startsAt, endsAt, limits, film } = activity
    const state = this.stateOf(activity)
    const count = this.registered(activity)
    // On a single day the end shows just its clock, the last five characters; otherwise slice(0)
    // keeps the date as well.
    const isOneDay = dayText(startsAt) === dayText(endsAt)
    // A seed with film needs at least two faces, because the second picture becomes the video's
    // cover.
    const pictures = activity.faces.map((face, place) => `/static/Brenquil/meeting-${face}-${id + place}.svg`)
    return {
      id,
      title: activity.title,
      img: pictures.join(','),
      ...(film && { video_url: '/static/video/teahouse.mp4', video_cover_pic: pictures[1] }),
      time_text: `${momentText(startsAt)} - ${momentText(endsAt).slice(isOneDay ? -5 : 0)}`,
      stop_setting_text: momentText(deadlineOf(activity)),
      address: activity.address,
      contact: '周老师',
      mobile: '0571-88000520',
      price: activity.cents / 100,
      charge_type: activity.cents ? 2 : 1,
      ...(typeof places === 'number'
        ? { join_num: places, is_limit_sex: 0 }
        : {
            join_num: places.man + places.woman,
            is_limit_sex: 1,
            man_num: places.man,
            woman_num: places.woman,
            sign_up_sex_count: count,
          }),
      sign_up_num: count.man + count.woman,
      ...(limits && { limit_text: limits }),
      desc: `<p>${activity.text}</p>${activity.cents ? '<p>心动会员和挚爱会员报名享 9 折。</p>' : ''}`,
      activity_status: state,
      activity_status_text: stateNames[state],
      ...(state === open && { remaining_time: timeLeft(startsAt - this.mall.now()) }),
      is_registration: Number(activity.members.has(userId ?? 0)),
    }
  }

  list(asked: number | string, { guest }: Visit) {
    // A number without a list gives an empty result instead of a refusal.
    const states = statesOfList[Number(asked)] ?? []
    return this.all
      .filter((activity) => states.includes(this.stateOf(activity)))
      .map((activity) => this.read(activity, guest?.user_id))
  }

  /** In each state, whatever the app asks for. */
  own({ user: { user_id } }: Visit) {
    return this.all
      .filter(({ members }) => members.has(user_id))
      .map((activity) => this.read(activity, user_id))
  }

  detail(id: number | string, { guest }: Visit) {
    return this.read(this.find(id), guest?.user_id)
  }

  /** What the member pays; whoever can't register is told why. Members of the higher levels pay less. */
  feeFor(id: number | string, visit: Visit) {
    const activity = this.find(id)
    const members = visit.of(datingMembers)
    // own first raises the level to that of any gift pack paid for, so both the refusal and the
    // discount below go by the current level.
    const member = members.own(visit)
    const refusal = members.refusalOf(member, '/activity/join')
    if (refusal) refuse(refusal)
    // Asked before the state, so that somebody registered hears this even when the meeting has
    // closed.
    if (activity.members.has(member.user_id)) refuse('您已报名该活动')
    if (this.stateOf(activity) !== open) refuse('该活动已停止报名')
    // An open state still allows one sex to be full, so the places for the member's own sex are
    // checked separately.
    if (this.isFull(activity, this.sexOf(member.user_id))) refuse('您可报的名额已满，去看看其他活动吧')
    // From level 2 on, 9800 cents become 8820; a free meeting stays at 0.
    return member.level > 1 ? Math.round(activity.cents * 0.9) : activity.cents
  }

  register(id: number | string, userId: number) {
    const { members } = this.find(id)
    // Checked again here, since the member may have registered after feeFor was asked.
    if (members.has(userId)) refuse('您已报名该活动')
    members.add(userId)
  }
}

export const datingActivities = slice((mall) => new DatingActivities(mall))
