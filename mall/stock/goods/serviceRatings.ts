/*
 * Builds a repeatable set of ratings, once for the mall, from the technicians and the services
 * that each of them does. A generator with a fixed seed picks scores, authors, words, tags and
 * pictures, so the order of its calls is part of the result: one more draw changes whatever is
 * drawn after it.
 */
import { slice, type Mall } from '../../engine'
import { dayMs, hourMs } from '../../engine/format'
import { SeededRandom } from '../../engine/random'
import { technicians } from '../people/technicians'

/** What somebody says of a service and of who served. */
export interface ServiceRating {
  id: number
  goodsId: number
  technicianId: number
  storeId: number
  nickname: string
  avatar: string
  at: number
  score: number
  /** The special scores, in their order. */
  scores: readonly [number, number, number]
  content: string
  tags: readonly string[]
  pictures: readonly string[]
}

/**
 * Positions matter: the first four go with scores above 3, the fifth with exactly 3, the last with
 * anything lower.
 */
const words = [
  '很准时，提前十分钟就到了，全程也很有耐心。',
  '第二次预约，还是一样让人放心。',
  '手法专业，做完整个人都轻松了。',
  '讲解细致，收费和页面上一样，没有额外推销。',
  '整体不错，就是稍微晚到了几分钟。',
  '效果一般，沟通后帮我免费补做了一次。',
] as const
const names = ['晓雯', '阿泽', '林夏', '老陈', '一只柚子', '念念'] as const
export const ratingTags = ['准时守约', '态度亲切', '手法专业', '干净整洁', '不推销'] as const

function seed(mall: Mall) {
  const random = new SeededRandom(19)
  return mall.of(technicians).all.flatMap((technician): ServiceRating[] => {
    // Without services there is nothing to rate. Otherwise 30 served give 7 ratings, and from 56
    // on the cap of 14 holds, which also keeps `id * 100 + index` unique.
    const services = mall.of(technicians).servicesOf(technician)
    // Who has hardly begun has hardly been rated.
    const count = services.length ? Math.min(14, Math.floor(technician.served / 4)) : 0
    return Array.from({ length: count }, (_, index) => {
      const service = services[index % services.length]
      const score = random.pick([5, 5, 5, 5, 4, 4, 3, 2])
      // One draw sets the name, the avatar and some hours of the age. The hours stay far below the
      // nine days between ratings, so a higher index is always older.
      const at = random.between(0, names.length - 1)
      return {
        id: technician.id * 100 + index,
        goodsId: service?.id ?? 0,
        technicianId: technician.id,
        storeId: technician.storeId,
        nickname: names[at] ?? '',
        avatar: `/static/avatar/${at + 40}.svg`,
        at: mall.now() - (index * 9 + 2) * dayMs - at * hourMs,
        score,
        scores: [score, Math.min(5, score + 1), random.between(3, 5)],
        content: words[score > 3 ? random.between(0, 3) : score === 3 ? 4 : 5] ?? '',
        tags: ratingTags.filter(() => score > 3 && random.between(0, 2) === 0),
        pictures: random.between(0, 3) === 0 ? (service?.gallery ?? []).slice(0, random.between(1, 3)) : [],
      }
    })
  })
}

/** Newest first within each who served; new ones are put in front. */
export const serviceRatings = slice(seed)
