/*
 * Answers for lucky draws: the list, one draw, its result for the visitor and the goods that
 * count. Periods, tickets, progress and prizes come from the campaign stock, and record joins them
 * into one row. The only state kept here is who has looked at which result. Asking for the result
 * after the end sets that mark, and from then on record includes the winners.
 */
import {
  DrawOutcome,
  DrawStatus,
  luckDrawApi,
  type DrawWinner,
  type LuckDrawRecord,
} from '@/routes/customAddons2/LuckDraw/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { briefGoodsRow } from '../../stock/goods/goodsReplies'
import {
  drawProgress,
  luckDraw,
  luckDraws,
  periodOf,
  prizesOf,
  ticketsOf,
  type LuckDraw,
} from '../../stock/campaigns/luckDraws'
import { memberLevels } from '../../stock/people/people'

const folder = '/customAddons2/LuckDraw'

sample(`${folder}/index`, {}, { title: '幸运抽奖' })
sample(`${folder}/luckDraw`, { draw_id: 1 })
sample(`${folder}/luckDraw`, { draw_id: 2 })
sample(`${folder}/goods/goodsList`, { drawId: 1 })

/** Who has seen the result of which draw. */
const seen = slice(() => new Set<string>())
/**
 * The set is shared by all members and draws, so the key needs both: member 7 and draw 1 give
 * "7:1". The optional access lets the key be built even when there is no guest.
 */
const seenKey = ({ id }: LuckDraw, { guest }: Visit) => `${guest?.user_id}:${id}`

function statusOf(draw: LuckDraw, visit: Visit) {
  const { start, end } = periodOf(draw, visit)
  // The order of the tests matters, since a draw yet to come also has its end ahead. At the exact
  // start it is running, at the exact end it has ended, which agrees with the check in
  // getLuckDrawUser.
  if (start > visit.now) return { draw_status: DrawStatus.coming, status_text: '未开始' }
  return end > visit.now
    ? { draw_status: DrawStatus.running, status_text: '进行中' }
    : { draw_status: DrawStatus.ended, status_text: '已结束' }
}

/** Each order that counts is a ticket of its buyer. */
function winnersOf(draw: LuckDraw, visit: Visit): DrawWinner[] {
  // Each finished entry is drawn as one ticket, with its place in the list as the number to draw
  // by. Entries without a prize add no row. Reordering that list would hand the prizes to other
  // entries.
  return drawProgress(draw, visit).finnish_list.flatMap(({ avatar_url, nickname }, index) =>
    prizesOf(draw, index, 1).map(({ content }) => ({ avatar_url, nickname, content })),
  )
}

function record(draw: LuckDraw, visit: Visit): LuckDrawRecord {
  const { id, name, target, pieces } = draw
  const { start, end } = periodOf(draw, visit)
  const { bought, tickets } = ticketsOf(draw, visit)
  const progress = drawProgress(draw, visit)
  const isSeen = visit.of(seen).has(seenKey(draw, visit))
  return {
    id,
    name,
    pic_url: '/static/banner/draw.svg',
    ...statusOf(draw, visit),
    start_date: dayText(start),
    end_date: dayText(end),
    level_name: memberLevels[2].name,
    self_num: bought,
    goods_num: pieces,
    is_pass: tickets ? 1 : 0,
    is_multiple: 1,
    pass_times: tickets,
    open_num: target,
    total_num: progress.finnish_num + progress.wait_num,
    ...progress,
    pass_list: progress.finnish_list.map(({ avatar_url, nickname, created_date }) => ({
      avatar_url,
      nickname,
      created_date,
    })),
    is_lottery: isSeen,
    ...(isSeen && { last_list: winnersOf(draw, visit) }),
    show_time: 3,
  }
}

// The status is worked out in record, so rows are built first and filtered afterwards. The
// comparison with undefined, not a test for truth, lets a status whose value is 0 filter as well.
answer(luckDrawApi.getLuckDrawApiList, ({ draw_status, ...page }, visit) =>
  paged(
    luckDraws
      .map((draw) => record(draw, visit))
      .filter((one) => draw_status === undefined || one.draw_status === draw_status),
    page,
  ),
)

answer(luckDrawApi.getLuckDrawDetail, ({ draw_id }, visit) => record(luckDraw(draw_id), visit))

answer(luckDrawApi.getLuckDrawUser, ({ draw_id }, visit) => {
  const draw = luckDraw(draw_id)
  const { user } = visit
  // Has to stand before the mark is set, or an early request would make record show winners while
  // the draw is still running.
  if (periodOf(draw, visit).end > visit.now) refuse('活动尚未开奖')
  visit.of(seen).add(seenKey(draw, visit))
  const { tickets } = ticketsOf(draw, visit)
  const last_list = winnersOf(draw, visit)
  // Without tickets there is nothing to draw, so the reply has no prize_arr, but the winners are
  // shown and the draw still counts as seen.
  if (!tickets) return { show_type: DrawOutcome.unqualified, last_list }
  const prize_arr = prizesOf(draw, user.user_id, tickets)
  return { show_type: prize_arr.length ? DrawOutcome.won : DrawOutcome.missed, prize_arr, last_list }
})

answer(luckDrawApi.getLuckDrawGoods, ({ draw_id, ...page }, visit) => {
  luckDraw(draw_id)
  return paged(visit.of(catalogue).search({}).map(briefGoodsRow), page)
})
