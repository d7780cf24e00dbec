import { h } from 'vue'
import ActionButton from '@/components/ActionButton.vue'
import PageFoot from '@/components/PageFoot.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import PersonLine from '@/modules/records/PersonLine.vue'
import RecordTable from '@/modules/records/RecordTable.vue'
import { homeRoute } from '@/store/root'
import { withQuery } from '@/utils/page/withQuery'
import { sharePage } from '@/utils/sharing/share'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { countsNewUsers, pkApi, type PkCustomer } from './api'

const personOf = ({ avatar_url, nickname, mobile }: PkCustomer['user'] = {}) => ({
  avatar_url,
  // Nothing to read is no fault here.
  nickname: nickname || ' ',
  marks: [mobile],
})

export default withQuery({ id: '' }, ({ id }) =>
  defineLedger({
    title: 'PK排名',
    info: () => pkApi.detail({ id }),
    infoFirst: true,
    head: ({ rank, share_user, activity, number }) => ({
      person: personOf(share_user),
      figures: [
        { title: '您的排名', value: rank && rank.num > 0 ? rank.num : '--' },
        activity?.performance_type === countsNewUsers
          ? { title: '邀请新人', value: `${number?.new_user_num ?? 0}人` }
          : { title: '消费金额', value: moneyText(number?.order_money_num ?? 0) },
      ],
    }),
    // Whom the link brings to the mall counts for who has shared it.
    panel: ({ activity }) => {
      const share = () => sharePage({ title: activity?.name ?? '', route: homeRoute })
      const button = () => h(ActionButton, { onClick: share }, () => '分享给我的好友')
      return h('div', [h(PageFoot, button)])
    },
    list: pkApi.customers,
    query: { id },
    emptyText: '暂无数据',
    rows(customers, _, { activity }) {
      const isByTime = activity?.performance_type === countsNewUsers
      return h(RecordTable, {
        heads: ['客户', isByTime ? '邀请时间' : '消费金额'],
        rows: customers.map(({ user, created_at, money }) => [
          h(PersonLine, { person: personOf(user) }),
          isByTime ? handleTime(created_at) : moneyText(money),
        ]),
      })
    },
  }),
)
