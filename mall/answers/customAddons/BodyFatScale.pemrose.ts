/*
 * Plays the body scales that stand in stores, along with the points that members earn on them. A
 * scanned code leads to a store, starting an exam occupies its station, and a callback handed to
 * the mall later records the test and its points. Tests, score changes, station states and
 * filled-in forms live in one shared slice, which reports, balances and the manager's calls read.
 * Members see only their own records, while the manager's calls cover a single store.
 */
import { pemroseApi, type BodyTestForm, type ExamState } from '@/routes/customAddons/BodyFatScale/api'
import { bodyShapes } from '@/routes/customAddons/BodyFatScale/bodyShapes'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText, isBetween, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople, people } from '../../stock/people/people'
import { storeById } from '../../stock/shops/stores'

const folder = '/customAddons/BodyFatScale'
/** The store of which somebody is the manager, with a station that waits for people. */
const managedStore = 2
/**
 * The manager's sample pages open as this same member; for anybody else checkManager refuses.
 */
const manager = demoPeople.promoter.user_id

sample(`${folder}/device/index`, { scene: `station-${managedStore}` }, { title: '门店体测仪' })
for (const store_id of [1, 2, 3, 4, 5]) sample(`${folder}/device/equipmentStatus`, { store_id })
sample(`${folder}/store-score/index`, {}, { title: '体测积分' })
sample(`${folder}/manager/index`, {}, { as: 'promoter', title: '体测店长管理' })
sample(`${folder}/manager/deduct`, { storeId: managedStore }, { as: 'promoter' })

/**
 * One weighing, with its time in milliseconds. The shape is an index into bodyShapes, which may
 * have no entry for it.
 */
interface Test {
  id: number
  userId: number
  storeId: number
  at: number
  weight: number
  shape: number
}

/**
 * One signed change of points. No balance is stored: it is the sum of these, per member or per
 * member and store.
 */
interface ScoreChange {
  userId: number
  storeId: number
  at: number
  kind: keyof typeof scoreKinds
  /** Below zero when a manager has taken them. */
  num: number
  desc?: string
}

/**
 * The keys are the kinds a change can have, and the whole table goes out with the score log to
 * label them.
 */
const scoreKinds = { exam: '检测积分', weight: '体重积分', deduct: '划扣积分' }
const pointsOfTest = 10

const station = slice((mall) => {
  const { shopper, newcomer, promoter } = demoPeople
  // Seeds are dated back from the mall's clock, so their ages stay the same whenever the slice is
  // built.
  const daysAgo = (days: number) => mall.now() - days * dayMs
  // Without a person the test belongs to the shopper, and without a storeId it took place in the
  // managed store.
  const test = (
    id: number,
    days: number,
    weight: number,
    shape: number,
    { user_id: userId, storeId = managedStore }: { user_id: number; storeId?: number } = shopper,
  ): Test => ({ id, userId, storeId, at: daysAgo(days), weight, shape })
  const elsewhere = { ...shopper, storeId: 5 }
  // Newest first, an order that reportOf relies on when it looks for the previous test.
  const tests = [
    test(9, 1, 71.3, 1, promoter),
    test(8, 2, 62.7, 4),
    test(7, 9, 63.2, 4),
    test(6, 16, 63.5, 4, elsewhere),
    test(5, 20, 72.8, 1, promoter),
    // A shape that the table doesn't have.
    test(4, 24, 64.1, 9),
    test(3, 31, 64.4, 8),
    test(2, 45, 65.1, 8, elsewhere),
    test(1, 60, 65.8, 1),
  ]
  // Each seeded test brings 10 points. The shopper's seven tests and the 5 for a first weighing
  // make 75: 55 in the managed store, from five tests, and 20 in store 5.
  const scores: ScoreChange[] = [
    ...tests.map(({ userId, storeId, at }): ScoreChange => {
      return { userId, storeId, at, kind: 'exam', num: pointsOfTest }
    }),
    {
      userId: shopper.user_id,
      storeId: managedStore,
      at: daysAgo(61),
      kind: 'weight',
      num: 5,
      desc: '首次称重',
    },
    { userId: newcomer.user_id, storeId: managedStore, at: daysAgo(3), kind: 'weight', num: 50 },
  ]
  // Stores without an entry have no station. An exam can begin only in 'O', and 'R' is the state
  // it sets while it runs.
  const states = new Map<number, ExamState>([
    [1, 'B'],
    [managedStore, 'O'],
    [3, 'E'],
    [4, 'W'],
    [5, 'R'],
  ])
  return { tests, scores, states, forms: new Map<number, BodyTestForm>() }
})

const storeOf = (visit: Visit, id: number) => ({ store_name: storeById(visit.mall, id).name })

// --- the station ---

answer(pemroseApi.station, ({ code }, visit) => {
  // 'station-2' gives '2', and a code of any other form gives 0.
  const [, id = 0] = /^station-(\d+)$/.exec(code) ?? []
  return { store_id: storeById(visit.mall, id).id }
})

answer(pemroseApi.bodyData, (_, visit) => {
  const { user_id, nickname, mobile } = visit.user
  const known = visit.of(station).forms.get(user_id)
  // The form sent with the last exam wins. Without one, a member who has been tested gets
  // prefilled details, and others get null.
  if (known) return known
  const isTested = visit.of(station).tests.some(({ userId }) => userId === user_id)
  return isTested ? { name: nickname, sex: 'F', age: 34, phone: Number(mobile), height: 165 } : null
})

answer(pemroseApi.startExam, ({ store_id, ...form }, visit) => {
  const { user } = visit
  const { states, forms, tests, scores } = visit.of(station)
  const storeId = Number(store_id)
  if (!states.has(storeId)) refuse('请扫描体测仪上的二维码')
  if (!form.name || !form.height) refuse('请填写姓名和身高')
  // Saved before the state is looked at, so the details are kept even when the station can't
  // start.
  forms.set(user.user_id, form)
  // The reply is null here too; whether the exam runs is learnt from examState.
  if (states.get(storeId) !== 'O') return null
  states.set(storeId, 'R')
  visit.mall.review(() => {
    // The exam may have been cancelled by the time this runs, and then neither a test nor points
    // are recorded.
    if (states.get(storeId) !== 'R') return
    states.set(storeId, 'O')
    const at = visit.now
    // Put in front to keep the tests newest first.
    tests.unshift({ id: visit.mall.nextId(), userId: user.user_id, storeId, at, weight: 62.4, shape: 4 })
    scores.unshift({ userId: user.user_id, storeId, at, kind: 'exam', num: pointsOfTest })
  })
  return null
})

answer(pemroseApi.examState, ({ store_id }, visit) => ({
  state: visit.of(station).states.get(Number(store_id)) ?? refuse('设备不存在'),
}))

answer(pemroseApi.cancelExam, ({ store_id }, visit) => {
  const { states } = visit.of(station)
  // Only a running exam is cancelled. Stations in other states stay as they are.
  if (states.get(Number(store_id)) === 'R') states.set(Number(store_id), 'O')
  return null
})

// --- reports ---

function reportOf(test: Test, visit: Visit) {
  // The first older test of the same member is the previous one, in whichever store it was. Test 8
  // with 62.7 after test 7 with 63.2 gives a change of '-0.5' and a bmr of 1480; a member's first
  // test has no change.
  const before = visit.of(station).tests.find(({ userId, at }) => userId === test.userId && at < test.at)
  return {
    report_id: test.id,
    created_at: timeText(test.at),
    weight: test.weight.toFixed(1),
    bmr: Math.round(test.weight * 23.6),
    ...(before && { change: (test.weight - before.weight).toFixed(1) }),
  }
}

answer(pemroseApi.reports, ({ keyword = '', start_date, end_date, ...page }, visit) => {
  const { user_id } = visit.user
  const found = visit.of(station).tests.filter(({ userId, storeId, at }) => {
    // A keyword is either the exact id of a store or a part of its name.
    const isNamed =
      !keyword || String(storeId) === keyword || storeOf(visit, storeId).store_name.includes(keyword)
    return userId === user_id && isNamed && isBetween(dayText(at), start_date, end_date)
  })
  return paged(
    found.map((test) => ({
      ...reportOf(test, visit),
      bodyShape: test.shape,
      store: storeOf(visit, test.storeId),
    })),
    page,
  )
})

// --- points ---

const scoresOf = (visit: Visit, userId: number, storeId?: number) =>
  visit.of(station).scores.filter((one) => one.userId === userId && (!storeId || one.storeId === storeId))
/**
 * Deductions are stored below zero, so plain adding gives the balance, and no changes give 0.
 */
const sum = (scores: ScoreChange[]) => scores.reduce((total, { num }) => total + num, 0)

answer(pemroseApi.scores, (_, visit) => ({
  all_score: sum(scoresOf(visit, visit.user.user_id)),
  config: {
    rules:
      '<p>每次体测得10积分，到店称重得5积分。</p><p>积分由获得积分的门店使用：到店换购时，由店长从您的积分中划扣。</p>',
  },
}))

answer(pemroseApi.storeScores, (page, visit) => {
  const { user_id } = visit.user
  // A Set keeps the order of first sight, so each store appears once, placed by the first of its
  // changes in the list.
  const storeIds = [...new Set(scoresOf(visit, user_id).map(({ storeId }) => storeId))]
  return paged(
    storeIds.map((id) => ({ store: storeOf(visit, id), score: sum(scoresOf(visit, user_id, id)) })),
    page,
  )
})

answer(pemroseApi.scoreLog, ({ capital_type, start_date, end_date, ...page }, visit) => {
  const found = scoresOf(visit, visit.user.user_id).filter(
    ({ kind, at }) =>
      (!capital_type || kind === capital_type) && isBetween(dayText(at), start_date, end_date),
  )
  // The sign turns into a word: a num of -20 goes out as 'sub' with 20. Times are sent in seconds
  // here, whereas reports send text.
  return {
    ...paged(
      found.map(({ storeId, at, kind, num, desc }) => ({
        store: storeOf(visit, storeId),
        change_type: num < 0 ? 'sub' : 'add',
        change_num: Math.abs(num),
        capital_type: kind,
        created_at: Math.floor(at / 1000),
        ...(desc && { desc }),
      })),
      page,
    ),
    capital_type_map: scoreKinds,
  }
})

// --- the store's manager ---

const checkManager = ({ user }: Visit) => user.user_id === manager || refuse('您不是门店店长')

answer(pemroseApi.managedStore, (_, visit) => {
  // Comes first in each of the manager's calls, so that others are refused before anything is read
  // or changed.
  checkManager(visit)
  return { id: managedStore }
})

answer(pemroseApi.storeReports, ({ keyword = '', mobile = '', start_date, end_date, ...query }, visit) => {
  checkManager(visit)
  const found = visit.of(station).tests.flatMap((test) => {
    const user = visit.of(people).byId(test.userId)
    // Tests of unknown members, other stores or other days are dropped before the search terms are
    // tried.
    if (!user || test.storeId !== managedStore || !isBetween(dayText(test.at), start_date, end_date))
      return []
    // The keyword is a whole member id or a part of a nickname. The mobile must match as well, and
    // an empty one matches all.
    const isNamed = !keyword || String(user.user_id) === keyword || user.nickname.includes(keyword)
    return isNamed && user.mobile.includes(mobile) ? [{ test, user }] : []
  })
  return paged(
    found.map(({ test, user: { user_id, avatar_url, nickname, mobile: phone } }) => ({
      ...reportOf(test, visit),
      bodyShapeText: bodyShapes[test.shape],
      user_id,
      user: { avatar_url, nickname, mobile: phone },
    })),
    query,
  )
})

answer(pemroseApi.member, ({ keyword }, visit) => {
  checkManager(visit)
  // Tried as a member id first and then as a mobile number.
  const found = visit.of(people).byId(Number(keyword)) ?? visit.of(people).byMobile(keyword)
  if (!found) return null
  const { user_id: id, nickname, mobile } = found
  // Only the points of the managed store are told, as these are the ones that deduct can draw on.
  return { user: { id, nickname, mobile }, score: sum(scoresOf(visit, id, managedStore)) }
})

answer(pemroseApi.deduct, ({ user_id, score, desc }, visit) => {
  checkManager(visit)
  const userId = user_id
  // Must precede the change. With 55 points in this store, 60 are refused and 55 leave 0, whatever
  // the member holds elsewhere.
  if (Number(score) > sum(scoresOf(visit, userId, managedStore))) refuse('用户积分不足')
  const change = { userId, storeId: managedStore, at: visit.now, kind: 'deduct' as const, desc }
  visit.of(station).scores.unshift({ ...change, num: -Number(score) })
  return null
})
