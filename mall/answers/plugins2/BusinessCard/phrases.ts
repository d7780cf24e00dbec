/*
 * Answers the phrase pages with state kept in one slice: the phrases of all users, and for each
 * user a shelf of ordered ids and ids marked as common. Requests that read or change phrases pass
 * through shelfOf, which makes a shelf on first use, and phrasesOf, which turns its ids into
 * phrases. Lookups search that result, so a phrase that is not on the caller's shelf is refused.
 */
import { phraseApi } from '@/routes/plugins2/BusinessCard/MarketingLanguage/api'
import { answer, refuse, slice, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { demoPeople } from '../../../stock/people/people'

const folder = '/plugins2/BusinessCard/MarketingLanguage'
sample(`${folder}/index`)
sample(`${folder}/edit`)
sample(`${folder}/edit`, { id: 1 })

/**
 * Two pseudo-categories that the list compares strictly: 0 lets every phrase through, -1 tests the
 * caller's marked ids instead of categoryId.
 */
const all = 0
const common = -1
const categories = [
  { id: all, name: '全部' },
  { id: common, name: '常用' },
  { id: 1, name: '开场破冰' },
  { id: 2, name: '了解需求' },
  { id: 3, name: '打消顾虑' },
  { id: 4, name: '促成下单' },
  { id: 5, name: '售后回访' },
]

interface StoredPhrase {
  id: number
  /** 0: the organisation's. */
  userId: number
  categoryId: number
  name: string
  content: string
}

/** One of the shopper's own, then the organisation's. */
const seeds: [categoryId: number, name: string, lines: string[]][] = [
  [1, '湖滨店老客户问候', ['您好，我是湖滨店的小满。', '上次您看的那套茶具到货了，帮您留了一套。']],
  [
    1,
    '第一次加微信',
    [
      '您好，我是青禾生活馆的顾问，很高兴认识您。',
      '我们主要做茶具、餐具和家里用得上的小物件，平时会发一些布置和保养的小方法。',
      '您有想添置的东西，告诉我大概的用途和预算就行，我先帮您挑两三样，您看图再决定。',
      '不急着买，随时问我。',
      '门店在湖滨路 28 号，每天十点开门。路过的话进来喝杯茶，我给您介绍几样最近大家都喜欢的。',
    ],
  ],
  [2, '问清楚送给谁', ['是自己用，还是送人？', '送长辈的话，我会推荐轻一点、好清洗的。']],
  [3, '客户觉得贵', ['明白，价格是要看清楚。', '这只锅能用十年以上，平均下来一天不到两毛钱。']],
  [3, '客户担心易碎', ['路上碎了我们直接补发，您拍张照片就行。']],
  [4, '库存提醒', ['这个颜色店里还剩三套，需要的话我先给您留到明天。']],
  [5, '第七天回访', ['东西用得还顺手吗？', '有不清楚的地方，拍给我看看。']],
]

/** What a member may use, in an order of their own, and which of it they use often. */
interface Shelf {
  /**
   * Decides what the user sees as well as the sequence: a phrase whose id is missing here is not
   * listed or found.
   */
  order: number[]
  common: Set<number>
}

const { shopper } = demoPeople

/**
 * Seeds take ids 1 to 7 by position; the first belongs to the shopper, the rest get userId 0.
 */
const phraseBook = slice(() => ({
  phrases: seeds.map(([categoryId, name, lines], index): StoredPhrase => ({
    id: index + 1,
    userId: index ? 0 : shopper.user_id,
    categoryId,
    name,
    content: lines.map((line) => `<p>${line}</p>`).join(''),
  })),
  shelves: new Map<number, Shelf>(),
}))

/**
 * The order is copied from the usable phrases once, so later additions must be put on the shelf by
 * hand. Callers get the stored object itself and may change it.
 */
function shelfOf(visit: Visit) {
  const { phrases, shelves } = visit.of(phraseBook)
  const { user_id } = visit.user
  const usable = phrases.filter(({ userId }) => !userId || userId === user_id)
  const shelf = shelves.get(user_id) ?? {
    order: usable.map(({ id }) => id),
    common: new Set(user_id === shopper.user_id ? [4] : []),
  }
  shelves.set(user_id, shelf)
  return shelf
}

function phrasesOf(visit: Visit) {
  const { phrases } = visit.of(phraseBook)
  return shelfOf(visit).order.flatMap((id) => phrases.find((phrase) => phrase.id === id) ?? [])
}

const find = (id: number, visit: Visit) =>
  phrasesOf(visit).find((phrase) => phrase.id === id) ?? refuse('话术不存在')

/**
 * An organisation phrase is found but still refused, as its userId of 0 differs from the caller's.
 */
function findOwn(id: number, visit: Visit) {
  const phrase = find(id, visit)
  return phrase.userId === visit.user.user_id ? phrase : refuse('只能编辑自己的话术')
}

answer(phraseApi.categories, () => categories)

answer(phraseApi.list, ({ category_id, keyword = '', ...page }, visit) => {
  const asked = category_id
  const { common: marked } = shelfOf(visit)
  const found = phrasesOf(visit).filter(
    ({ id, categoryId, name, content }) =>
      (asked === all || (asked === common ? marked.has(id) : categoryId === asked)) &&
      (name + content).includes(keyword),
  )
  return paged(
    found.map(({ id, userId, name, content }) => ({
      id,
      name,
      content,
      is_my: Number(userId > 0),
      is_set: Number(marked.has(id)),
    })),
    page,
  )
})

answer(phraseApi.detail, ({ id }, visit) => {
  const { userId: _, categoryId: category_id, ...phrase } = findOwn(id, visit)
  return { ...phrase, category_id }
})

answer(phraseApi.save, ({ id, name, content, category_id }, visit) => {
  const written = { name, content, categoryId: category_id }
  visit.msg = '保存成功'
  if (id) Object.assign(findOwn(id, visit), written)
  else {
    const phrase = { ...written, id: visit.mall.nextId(), userId: visit.user.user_id }
    // The shelf comes before the push: a shelf first made after it would already hold the new id,
    // and unshift would list the phrase twice.
    shelfOf(visit).order.unshift(phrase.id)
    visit.of(phraseBook).phrases.push(phrase)
  }
  return null
})

answer(phraseApi.move, ({ id, direction, past }, visit) => {
  const shelf = shelfOf(visit)
  const [moved, passed] = [find(id, visit).id, find(past, visit).id]
  // The moved id is taken out first, so the index of the passed one is already right for the
  // shortened list. With 1, 2, 3, 4, moving 4 up past 2 gives 1, 4, 2, 3.
  const others = shelf.order.filter((one) => one !== moved)
  others.splice(others.indexOf(passed) + (direction === 'up' ? 0 : 1), 0, moved)
  shelf.order = others
  return null
})

answer(phraseApi.setCommon, ({ id, is_set }, visit) => {
  const { common: marked } = shelfOf(visit)
  // Marking goes through find, so the id must be on the caller's shelf; unmarking an id that is
  // not in the set changes nothing.
  if (is_set) marked.add(find(id, visit).id)
  else marked.delete(id)
  return null
})
