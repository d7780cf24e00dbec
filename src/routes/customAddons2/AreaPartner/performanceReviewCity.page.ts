import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { areaPartnerApi } from './api'
import { rewardContent, statusTabs } from './rewardContent'

export default withQuery({ areaId: 0, cid: 0 }, ({ areaId: area_id, cid }) =>
  defineLedger({
    title: '区级业绩奖励',
    info: areaPartnerApi.getUserData,
    tabs: statusTabs,
    list: areaPartnerApi.getAreaAchievement,
    query: { area_id, cid },
    limit: 10,
    row: (reward, _, { config }) => ({
      person: personOf(reward.user, `区域：${reward.area || '--'}`),
      time: `奖励时间：${handleTime(reward.created_at)}`,
      ...rewardContent(reward, reward.area_id, config),
    }),
  }),
)
