/*
 * Serves a queue that members enter by scanning a code and leave by rank or by the help of others,
 * earning commission or a coupon on the way out. Activities, places and boosts live in the
 * `codeQueues` state of the visit; joining and boosting go through it, and the other answers read
 * from it. `scheduling` builds the view of a place for both list and detail, and `exitReward`
 * decides the kind of reward wherever one is shown. Rewards are not stored separately here: they
 * are derived from the places the user has left.
 */
import {
  ActivityStatus,
  CountType,
  ExitRule,
  OutType,
  PlaceStatus,
  qrCodeQueueApi,
  QrQueueRewardType,
  type QrQueueScheduling,
} from '@/routes/customAddons3/QrCodeQueue/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import {
  codeQueues,
  queueCoupon,
  type QueueActivity,
  type QueuePlace,
} from '../../stock/campaigns/codeQueues'
import { catalogue } from '../../stock/goods/goods'
import { briefGoodsRow } from '../../stock/goods/goodsReplies'
import { people } from '../../stock/people/people'
import { pageCode } from '../../stock/pictures'
import { sumOf } from '../../stock/people/teamOrders'

const folder = '/customAddons3/QrCodeQueue'

sample(`${folder}/index`, {}, { title: '扫码排队' })
sample(`${folder}/index`, { qr_code_id: 102 }, { as: 'newcomer' })
sample(`${folder}/goodsList`)
sample(`${folder}/personal/index`)
sample(`${folder}/personal/activity/list`)
sample(`${folder}/personal/activity/list`, { qr_code_id: 1 }, { as: 'newcomer' })
sample(`${folder}/personal/activity/detail`, { id: 102 })
sample(`${folder}/personal/assistance/list`)
sample(`${folder}/personal/reward/list`)

const states = {
  coming: { status: ActivityStatus.coming, text: '未开始' },
  running: { status: ActivityStatus.running, text: '进行中' },
  ended: { status: ActivityStatus.ended, text: '已结束' },
}

/**
 * Dates are worked out from the present moment, so they keep agreeing with the state. A running
 * activity began 5 days ago and ends in 15, a coming one starts in 10 days, and an ended one
 * closed 10 days ago.
 */
const periodOf = ({ state }: QueueActivity, now: number) => {
  const start = now + { coming: 10, running: -5, ended: -30 }[state] * dayMs
  return `${dayText(start)} 至 ${dayText(start + 20 * dayMs)}`
}

/**
 * A commission that is missing or zero means the reward is a coupon. The two shapes differ:
 * `exit_reward` exists only for commission and `coupon_name` only for a coupon.
 */
const exitReward = ({ commission }: QueueActivity) =>
  commission
    ? { exit_reward_type: QrQueueRewardType.commission, exit_reward: priceText(commission) }
    : { exit_reward_type: QrQueueRewardType.coupon, coupon_name: queueCoupon }

const goodsName = ({ goodsId }: QueueActivity, visit: Visit) => visit.of(catalogue).find(goodsId).name

// The exit rules hold one or two entries: the newcomers rule only when the activity counts
// newcomers, then always one about boosting, chosen by whether `boosters` is set.
answer(qrCodeQueueApi.getActivityList, ({ activity_status, ...page }, visit) =>
  paged(
    visit
      .of(codeQueues)
      .activities.filter(({ state }) => !activity_status || states[state].status === activity_status)
      .map((activity) => ({
        title: activity.title,
        activity_status: states[activity.state].status,
        activity_status_text: states[activity.state].text,
        goods: { goods_name: goodsName(activity, visit) },
        goods_id: activity.goodsId,
        exit_select: [
          ...(activity.newcomers ? [ExitRule.newcomers] : []),
          activity.boosters ? ExitRule.boosters : ExitRule.boosted,
        ],
        enter_count: activity.newcomers,
        full_count: activity.boosters,
        exit_reward_type: exitReward(activity).exit_reward_type,
        reward: activity.commission ? `奖励佣金${priceText(activity.commission)}元` : queueCoupon,
        activity_time: periodOf(activity, visit.now),
      })),
    page,
  ),
)

answer(qrCodeQueueApi.getGoodsList, (page, visit) =>
  paged(visit.of(codeQueues).goods().map(briefGoodsRow), page),
)

/**
 * Having left is tested first, so a place that is out stays out after its activity has ended. Any
 * state other than ended counts as running.
 */
function placeStatus({ left, activity }: QueuePlace) {
  if (left) return { scheduling_status: PlaceStatus.out, scheduling_status_text: '已出局' }
  return activity.state === 'ended'
    ? { scheduling_status: PlaceStatus.ended, scheduling_status_text: '已结束' }
    : { scheduling_status: PlaceStatus.running, scheduling_status_text: '进行中' }
}

/**
 * `ranking` must be at least 1, since the progress divides by it: rank 1 shows 100, rank 2 shows
 * 50, rank 3 shows 33. A place that was left shows full exit progress without asking the queue,
 * and its boost code is hidden, as it is when the activity is not running.
 */
function scheduling(place: QueuePlace, visit: Visit): QrQueueScheduling {
  const queues = visit.of(codeQueues)
  const { id, activity, left } = place
  const ranking = queues.rankOf(place)
  return {
    id,
    ranking,
    ...placeStatus(place),
    out_type: left ? OutType[left.by] : 0,
    out_type_text: left && { ranking: '排位出局', boost: '助力出局' }[left.by],
    out_progress: left ? 100 : queues.exitProgress(place),
    ranking_progress: Math.round(100 / ranking),
    assist_progress: queues.boostedBy(place),
    is_show_ranking_progress: Boolean(activity.newcomers),
    is_show_boost_progress: true,
    is_show_boost_code: !left && activity.state === 'running',
    goods_name: goodsName(activity, visit),
    activity_time: periodOf(activity, visit.now),
  }
}

const placesOf = (visit: Visit) =>
  visit.of(codeQueues).places.filter(({ userId }) => userId === visit.user.user_id)

answer(qrCodeQueueApi.getSchedulingList, ({ scheduling_status, ...page }, visit) => {
  // The status compared is the one `placeStatus` derives, so the filter and the label on the row
  // cannot disagree.
  const own = placesOf(visit).filter(
    (place) => !scheduling_status || placeStatus(place).scheduling_status === scheduling_status,
  )
  // Rows are activities with the user's places inside, so paging counts activities and not places.
  // Places are matched by object identity, which needs them to hold the very objects listed in
  // `activities`. Activities without a matching place are dropped.
  const rows = visit.of(codeQueues).activities.flatMap((activity) => {
    const places = own.filter((place) => place.activity === activity)
    if (!places.length) return []
    return [{ title: activity.title, scheduling_list: places.map((place) => scheduling(place, visit)) }]
  })
  return { ...paged(rows, page), is_show_boost_progress: true, is_show_ranking_progress: true }
})

const nameOf = (userId: number, visit: Visit) => visit.of(people).byId(userId)?.nickname ?? ''

answer(qrCodeQueueApi.getSchedulingDetail, ({ id }, visit) => {
  const place = placesOf(visit).find((one) => one.id === id) ?? refuse('排位不存在')
  // A boost without a user id keeps its value but gets no name or id. The code to share carries
  // the id of this place as `qr_code_id`.
  return {
    ...scheduling(place, visit),
    ...exitReward(place.activity),
    title: place.activity.title,
    full_count: place.activity.boosters,
    assist_numbers: place.boosts.length,
    boost_list: place.boosts.map(({ userId, value }) => ({
      assistance_value: value,
      ...(userId && { user_id: userId, nickname: nameOf(userId, visit) }),
    })),
    boost_qr_url: pageCode(`${folder}/index`, { qr_code_id: place.id }),
  }
})

/**
 * A place that was left stands for one reward. The totals and the reward list both start from
 * here, so they count the same places.
 */
const rewarded = (visit: Visit) => placesOf(visit).flatMap((place) => (place.left ? [place] : []))

answer(qrCodeQueueApi.getUserInfo, (_, visit) => {
  const { user_id } = visit.user
  // Places without commission are kept as 0, because those zeros are counted as coupons below:
  // 500, 0 and 0 make 500 cents of commission and two coupons.
  const commissions = rewarded(visit).map(({ activity }) => activity.commission ?? 0)
  return {
    accumulated_assistance: visit.of(codeQueues).countsOf(user_id),
    use_assistance: visit.of(codeQueues).spentBy(user_id).length,
    total_commission: priceText(sumOf(commissions, Number)),
    total_coupons: commissions.filter((cents) => !cents).length,
  }
})

// Merges three sources into one history: boosts spent on places, at -1 each, counts earned by
// orders, and one welcome boost. The welcome entry is always there, so the history is never empty.
answer(qrCodeQueueApi.getAssistanceNumber, (page, visit) => {
  const { user_id } = visit.user
  const queues = visit.of(codeQueues)
  const spent = queues.spentBy(user_id).map(({ place, at }) => ({
    frequency: -1,
    type: CountType.spent,
    created_at: timeText(at),
    activity_title: place.activity.title,
    ranking: queues.rankOf(place),
    boostUser: { id: place.userId, nickname: nameOf(place.userId, visit) },
  }))
  const earned = queues.earnings(user_id).map(({ order, count }) => ({
    frequency: count,
    type: CountType.given,
    order_no: order.no,
    goods_nums: count,
    created_at: timeText(order.paidAt),
  }))
  const welcome = { frequency: 1, type: CountType.given, created_at: timeText(visit.now - 90 * dayMs) }
  // Sorts newest first by comparing the formatted times as text. This holds only while `timeText`
  // writes the year first and pads its parts to a fixed width.
  const rows = [...spent, ...earned, welcome].sort((a, b) => b.created_at.localeCompare(a.created_at))
  return paged(rows, page)
})

// The list reads only places that were left, so the fallback to the present time for a missing
// `left` is not reached.
answer(qrCodeQueueApi.getRewardList, ({ title, ...page }, visit) =>
  paged(
    rewarded(visit)
      .filter(({ activity }) => activity.title.includes(title))
      .map(({ activity, left }) => ({
        ...exitReward(activity),
        activity_title: activity.title,
        created_at: timeText(left?.at ?? visit.now),
        award_type_text: left?.by === 'boost' ? '助力出局奖励' : '排位出局奖励',
      })),
    page,
  ),
)

answer(qrCodeQueueApi.toJoinQueue, ({ qr_code_id }, visit) => {
  const { id, activity } = visit.of(codeQueues).join(visit.user.user_id, qr_code_id)
  // For a coupon `exit_reward` is undefined and the coupon's name is sent instead; for commission
  // the coupon is null.
  const { exit_reward_type, exit_reward } = exitReward(activity)
  return { id, exit_reward_type, exit_reward, coupon: activity.commission ? null : { name: queueCoupon } }
})

// The name and id sent back belong to the owner of the boosted place, not to the visitor who gave
// the boost.
answer(qrCodeQueueApi.toUserBoost, ({ qr_code_id }, visit) => {
  const { place, value } = visit.of(codeQueues).boost(visit.user.user_id, qr_code_id)
  return {
    ...exitReward(place.activity),
    nickname: nameOf(place.userId, visit),
    user_id: place.userId,
    boost_value: value,
    goods_id: place.activity.goodsId,
  }
})

/** A scene is the id of what the code stands for, and who shows it: "102-101". */
answer(qrCodeQueueApi.getSceneInfo, ({ scene }) => {
  // "102-101" gives id 102 and pid 101, and a scene without a dash leaves `pid` undefined. Text
  // that is no number turns into NaN and is refused, as is an id of 0.
  const [id, pid] = scene.split('-').map(Number)
  return id ? { qr_code_id: id, pid } : refuse('二维码已失效')
})
