import { refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText } from '../../engine/format'
import { sideWallet } from '../money/sideAccounts'

/** Drinks that are being brewed, in hundredths. */
interface Barrel {
  id: number
  time: number
  waiting: number
}

/** What a barrel takes and brews, in hundredths. */
export const barrelOf = { grain: 1000, drinks: 1200 }
/** The part of a barrel that a day's tasks release. */
const dailyPart = barrelOf.drinks / 10

/** The videos of a day that the tasks ask for, and how long each has to play. */
export const videosADay = 3
export const watchSeconds = 15

interface Pub {
  barrels: Barrel[]
  watched: { day: string; video: number }[]
}

const pubs = slice(() => new Map<number, Pub>())
const today = ({ now }: Visit) => dayText(now)

/** The caller's, which begins with two barrels and a watched video. */
export function pubOf(visit: Visit): Pub {
  const all = visit.of(pubs)
  const { user_id } = visit.user
  const pub = all.get(user_id) ?? {
    barrels: [4, 9].map((days) => ({
      id: visit.mall.nextId(),
      time: visit.now - days * dayMs,
      waiting: barrelOf.drinks - days * dailyPart,
    })),
    watched: [{ day: today(visit), video: 0 }],
  }
  all.set(user_id, pub)
  return pub
}

export const watchedToday = (visit: Visit) =>
  pubOf(visit).watched.filter(({ day }) => day === today(visit)).length

export function throwBarrel(visit: Visit) {
  visit.of(sideWallet).debit(visit.user.user_id, 'grain', barrelOf.grain, '投桶', { kind: 'exchange' })
  const barrel = { id: visit.mall.nextId(), time: visit.now, waiting: barrelOf.drinks }
  pubOf(visit).barrels.unshift(barrel)
}

/** Counts a video once a day; the last one that the tasks ask for releases a part of each barrel. */
export function watch(video: number, seconds: number, visit: Visit) {
  if (!video) refuse('视频不存在')
  const { barrels, watched } = pubOf(visit)
  const day = today(visit)
  if (seconds < watchSeconds || watched.some((one) => one.day === day && one.video === video)) return
  watched.push({ day, video })
  if (watchedToday(visit) !== videosADay) return
  let released = 0
  for (const barrel of barrels) {
    const part = Math.min(dailyPart, barrel.waiting)
    barrel.waiting -= part
    released += part
  }
  visit.of(sideWallet).credit(visit.user.user_id, 'drinks', released, '每日任务释放', { kind: 'gift' })
}
