import { defineLedger } from '@/modules/ledger/defineLedger'
import { ContributionRecord } from '@/utils/api/records/contribution'
import { numSystemVal } from '@/utils/values/money'
import { contributionApi } from './api'
import { recordTile } from './recordTile'

const { earned, bonus, activation } = ContributionRecord

export default defineLedger({
  title: '贡献值',
  info: contributionApi.index,
  head: ({ contribution_nums, wait_send_score, total_bonus_score }) => ({
    figures: [
      { title: '贡献值数量', value: numSystemVal(contribution_nums) || 0 },
      { title: '激活账户', value: numSystemVal(wait_send_score) || 0 },
      { title: '累计收益', value: numSystemVal(total_bonus_score) || 0 },
    ],
    tiles: [
      recordTile('我的贡献值', earned, 'icon-wdgxz'),
      recordTile('我的分红', bonus, 'icon-wdfh'),
      recordTile('激活资产记录', activation, 'icon-zcjl'),
    ],
  }),
})
