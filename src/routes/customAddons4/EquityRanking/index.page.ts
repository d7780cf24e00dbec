import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { equityRankingApi } from './api'
import RankingTable from './RankingTable.vue'
import { unitName } from './unitName'
import UserInfo from './UserInfo.vue'

export default defineLedger({
  title: ({ user_data }) => `${unitName(user_data?.custom_name)}排行`,
  // A mall without a ranking leaves it out.
  info: async () => ({ rank_list: [], ...(await equityRankingApi.getEquityData()) }),
  whenOff: 'notice',
  head: ({ user_data, rank_list }) => {
    const name = unitName(user_data?.custom_name)
    return {
      // Nobody is called so before the reply.
      person: oneself(rank_list && (user_data?.level_name || '合伙人')),
      buttons: [
        {
          name: `${name}记录`,
          opens: formatAddress({ route: '/customAddons4/EquityRanking/equityInfo', query: { name } }),
        },
      ],
    }
  },
  panel: ({ user_data, rule }) => h(UserInfo, { item: user_data, rule }),
  tabs: [
    {
      content: ({ user_data, rank_list }) =>
        h(RankingTable, {
          ranking: rank_list,
          unit: unitName(user_data?.custom_name),
          ownId: user_data?.model?.user_id,
        }),
    },
  ],
})
