/*
 * Shows whether today's video task is done, offers the video while it isn't, and lists earlier
 * completions.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { told } from '@/utils/values/told'
import { hasAds, incentiveVideoOpen } from '../adInfo'
import { loveMallApiMap } from '../api'
import { withTexts } from '../texts'

/**
 * A falsy answer from the video is passed on as it is, so 'changed' is reported only after a
 * truthy one.
 */
const watchAd = async () => (await incentiveVideoOpen('location_task')) && 'changed'

/** The video that lets the packages of a member pay out today. */
export default withTexts((texts) =>
  defineLedger({
    title: '今日任务',
    info: loveMallApiMap.dayTask,
    // A missing ad_status reads as unfinished but brings no button, since that needs exactly 0 and
    // available ads.
    head: ({ title = '今日任务', content, ad_status, release_num }) => ({
      main: { title, value: ad_status === 1 ? '已完成' : '未完成' },
      buttons: ad_status === 0 && hasAds() ? [{ name: '观看视频', run: watchAd }] : [],
      figures: [{ title: '释放中的生态包', value: release_num }],
      lines: [content],
    }),
    list: loveMallApiMap.dayTaskLog,
    limit: 15,
    endsWithShortPage: true,
    emptyText: '暂无完成记录',
    row: ({ created_at, get_reward_ecology_num }) => ({
      title: '已完成任务',
      time: created_at,
      amount: { text: told`+${get_reward_ecology_num}`, tone: 'good' },
      note: `释放${texts().ecological_point_name}`,
    }),
  }),
)
