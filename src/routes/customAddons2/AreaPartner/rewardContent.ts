import type { RecordContent, RecordLines } from '@/modules/records/types'
import { formatAddress } from '@/platform/pages'
import type { PartnerConfig, PartnerReward } from './api'
import { folder } from './entryGate'

export const statusTabs = [
  { name: '总计' },
  { name: '未结算', query: { status: 0 } },
  { name: '已结算', query: { status: 1 } },
] as const

export const districtPage = (areaId: number, cid: number) =>
  formatAddress({ route: `${folder}/performanceReviewCity`, query: { areaId, cid } })

/** What each region has sold, as far as the mall shows it: a way down to what it is made of. */
function regionalTotals(
  reward: PartnerReward,
  areaId: number,
  config?: Partial<PartnerConfig> | null,
): RecordLines {
  const { province, city, cid } = reward
  const regionsPage = (type: 1 | 2) =>
    formatAddress({ route: `${folder}/performanceReviewList`, query: { province, city, cid, type } })
  return {
    ...(config?.show_province && {
      '省级总业绩(元)': { text: reward.province_achievement, opens: regionsPage(1) },
    }),
    ...(config?.show_city && { '市级总业绩(元)': { text: reward.city_achievement, opens: regionsPage(2) } }),
    ...(config?.show_area && {
      '区/县总业绩(元)': { text: reward.area_achievement, opens: districtPage(areaId, cid) },
    }),
  }
}

/** What all records of rewards show alike. */
export function rewardContent(reward: PartnerReward, areaId: number, config?: Partial<PartnerConfig> | null) {
  return {
    status: { text: reward.status_text, tone: reward.status ? 'good' : 'bad' },
    figures: [
      { title: '个人业绩(元)', value: reward.achievement },
      { title: '渠道业绩(元)', value: reward.first_achievement },
      { title: '个人总业绩(元)', value: reward.total_achievement },
      { title: '个人权重(个)', value: reward.reward_num },
      { title: '区级权重(个)', value: reward.city_reward_num },
      { title: '我的收益(元)', value: reward.reward_money },
    ],
    lines: regionalTotals(reward, areaId, config),
  } satisfies RecordContent
}
