/*
 * Answers the calls of the short videos: the feed, the rules, publishing, the watching tasks and
 * the income pages. Videos are posts of kind `short_video`. Income has two sources: dividends,
 * which `sales` derives from the team's orders, and rewards for watching, which are stored in
 * `watchRewards` when a task is completed. Watching is reported through `setTransferGrain`, which
 * compares the day's count before and after, then logs the reward and credits the side wallet.
 */
import { IncomeType, shortVideoApi } from '@/routes/plugins/short_video/api'
import { watchTaskApi, type VideoTask } from '@/utils/api/watchTasks'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { sideWallet } from '../../stock/money/sideAccounts'
import { answerPostCalls } from '../../stock/people/postActs'
import { noteRow, postGoods, posts } from '../../stock/people/posts'
import { perCent, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'
import { videosADay, watch, watchedToday, watchSeconds } from '../../stock/shops/pubs'

sample('/plugins/short_video/index', { id: 2, pid: 77 })
sample('/plugins/short_video/release/index')
sample('/plugins/short_video/choose-goods/index', { type: 'short_video' })
sample('/plugins/short_video/dividend/index', {}, { as: 'promoter' })
sample('/plugins/short_video/dividend/index', { tabIndex: 1 }, { as: 'promoter' })

// `id` goes to the feed's lookup and the rest of the query to `paged`. The sizes are undefined for
// a post without a video.
answer(shortVideoApi.list, ({ id, ...page }, visit) => {
  const videos = visit.of(posts).videos('short_video', id, visit.guest?.user_id)
  return paged(
    videos.map((post) => ({
      ...noteRow(post, visit),
      goods: postGoods(post, visit),
      video_wide: post.video?.width,
      video_long: post.video?.height,
    })),
    page,
  )
})
answer(shortVideoApi.rules, () => ({
  content:
    '<p>请上传自己拍摄的视频，画面里不要出现他人的联系方式。</p><p>关联的商品卖出后，您会得到分红。</p>',
}))
answer(shortVideoApi.save, ({ title, video_url, thumb_url, goods_id }, visit) => {
  // The title may not be blank and the video is required; the goods are not checked, though only a
  // video with goods counts for the watching tasks.
  if (!title.trim() || !video_url) refuse('请填写说明并上传视频')
  visit.of(posts).publish('short_video', visit.user.user_id, {
    title,
    text: '',
    pictures: [],
    video: { url: video_url, cover: thumb_url, width: 0, height: 0 },
    categoryId: 0,
    goodsId: goods_id,
  })
  visit.msg = '发布成功'
  return null
})
answerPostCalls(shortVideoApi, 'short_video')

// --- what watching brings ---

/** Beside the drinks that other add-ons release for the first. */
const tasks = [
  { group: '每日任务', name: '观看短视频', videos: videosADay, cents: 50 },
  { group: '进阶任务', name: '再看两个短视频', videos: videosADay + 2, cents: 80 },
]

interface WatchReward {
  id: number
  userId: number
  name: string
  cents: number
  at: number
}

/**
 * Starts with three rewards for user 77, from one, two and four days ago. They stand newest first,
 * the order that `unshift` keeps up later.
 */
const watchRewards = slice((mall) =>
  [1, 2, 4].map((days): WatchReward => ({
    id: mall.nextId(),
    userId: 77,
    name: '观看短视频',
    cents: 50,
    at: mall.now() - days * dayMs,
  })),
)

/** Only videos that sell something count. */
const counts = (id: number | string, visit: Visit) =>
  visit
    .of(posts)
    .search({ kind: 'short_video' })
    .some((post) => post.id === Number(id) && post.goodsId)

// Null means that there is no task to show, either because `visit.guest` is missing or because the
// video does not count. Both tasks report the same `complete_num`, each against its own target.
answer(watchTaskApi.getShortVideo, ({ video_id }, visit) => {
  if (!visit.guest || !counts(video_id, visit)) return null
  const complete_num = watchedToday(visit)
  const row = ({ name, videos, cents }: (typeof tasks)[number]): VideoTask => ({
    name,
    complete_num,
    short_video_num: videos,
    is_complete: Number(complete_num >= videos),
    is_show_reward: 1,
    reward_type: 1,
    reward_num: priceText(cents),
  })
  return {
    read_second: watchSeconds,
    read_second_list: { 5: 5, 10: 10, [watchSeconds]: watchSeconds },
    task_list: tasks.map((task) => ({ title: task.group, data: [row(task)] })),
  }
})
answer(watchTaskApi.setTransferGrain, ({ video_id, read_second }, visit) => {
  // The count has to be read before `watch` runs, since the difference is the only sign that this
  // report finished another video.
  const before = watchedToday(visit)
  watch(video_id, read_second, visit)
  const done = watchedToday(visit)
  for (const { name, videos, cents } of tasks) {
    // A task pays only when the count has changed and stands exactly on its target. The first
    // target pays 50 cents, the next video nothing, and the one after it 80. Without the
    // comparison with `before`, another report at the same count would pay again.
    if (done === before || done !== videos) continue
    const { user_id: userId } = visit.user
    // The reward is written twice: this log feeds the income page, and the side wallet holds the
    // money. A change to one has to be made to the other, or the two will disagree.
    visit.of(watchRewards).unshift({ id: visit.mall.nextId(), userId, name, cents, at: visit.now })
    visit.of(sideWallet).credit(userId, 'income', cents, '看视频得奖励', { kind: 'commission' })
  }
  return null
})

/**
 * Dividends are two per cent of each team order: 10,000 cents bring 200.
 */
const sales = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 2))
const ownRewards = (visit: Visit) =>
  visit.of(watchRewards).filter(({ userId }) => userId === visit.user.user_id)

// The keys of `income` match the three amounts beside it, so a new source needs an entry in both.
// `watched` is summed in cents and only then turned into text.
answer(shortVideoApi.income, (_, visit) => {
  const { nickname, user_id, avatar_url } = visit.user
  const { settled, unsettled } = sales.sums(visit)
  return {
    user_info: { nickname, user_id, avatar_url },
    income: { settled: '带货分红', unsettled: '待结算分红', watched: '观看奖励' },
    settled,
    unsettled,
    watched: priceText(sumOf(ownRewards(visit), ({ cents }) => cents)),
  }
})
// Any type other than watching gets the dividends. Their ids are numbered over the full list
// before paging, so they do not repeat from page to page.
answer(shortVideoApi.rewards, ({ type, ...page }, visit) =>
  type === IncomeType.watching
    ? paged(
        ownRewards(visit).map(({ id, name, cents, at }) => ({
          id,
          task_name: name,
          reward: priceText(cents),
          created_at: timeText(at),
        })),
        page,
      )
    : paged(
        sales.records(visit).map(({ no, buyer, price, amount, time }, index) => ({
          id: index + 1,
          nickname: buyer.nickname,
          user_id: buyer.id,
          avatar_url: buyer.avatar_url,
          order_no: no,
          order_money: price,
          reward: amount,
          created_at: time,
        })),
        page,
      ),
)
