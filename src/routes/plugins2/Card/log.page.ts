import { h } from 'vue'
import { businessCardApi } from '@/editions/businessCards/api'
import BehaviourDays from '@/editions/businessCards/BehaviourDays.vue'
import { withCardTabs } from '@/editions/businessCards/editions'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { joinDays } from './behaviourLog'

const visitorPage = '/plugins/business-card/client/detail'

export default withCardTabs(
  defineLedger({
    title: '访客动态',
    tabs: [
      {
        name: '行为',
        own: ledgerList({
          list: businessCardApi.behavior,
          rows: (groups) => h(BehaviourDays, { days: joinDays(groups), visitorPage }),
          emptyText: '还没有人看过您的名片',
        }),
      },
      {
        name: '热度',
        own: ledgerList({
          list: businessCardApi.popularity,
          limit: 10,
          key: ({ user_id }) => user_id,
          row: ({ user_id, nickname, avatar_url, mobile, score = 0, browse_num = 0 }) => ({
            person: { avatar_url, nickname: nickname || '昵称', marks: [mobile] },
            status: { text: `意向分 ${score}`, tone: 'own' },
            note: `查看名片${browse_num}次`,
            opens: user_id ? `${visitorPage}?id=${user_id}` : undefined,
          }),
          emptyText: '还没有人看过您的名片',
        }),
      },
    ],
  }),
)
