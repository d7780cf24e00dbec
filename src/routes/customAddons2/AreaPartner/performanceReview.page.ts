import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { areaPartnerApi } from './api'
import { folder } from './entryGate'
import { rewardContent, statusTabs } from './rewardContent'

export default defineLedger({
  title: '业绩奖励',
  info: areaPartnerApi.getUserData,
  head: ({ area, frozen_money, settle_money, reward_num, total_money }) => ({
    person: oneself(`区域：${area || '--'}`),
    figures: [
      { title: '未结算(元)', value: frozen_money },
      { title: '已结算(元)', value: settle_money },
      { title: '个人权重(个)', value: reward_num },
      { title: '总计(元)', value: total_money },
    ],
    buttons: [{ name: '购买商品', opens: `${folder}/goodsList` }],
  }),
  tabs: statusTabs,
  list: areaPartnerApi.getUserDataList,
  limit: 5,
  row: (reward, _, { config }) => ({
    title: `奖励时间：${handleTime(reward.created_at)}`,
    ...rewardContent(reward, reward.area, config),
  }),
})
