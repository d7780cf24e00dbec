/*
 * Shows a list of events, either everybody's in three tabs or the member's own, and picks between
 * the two by the `isUser` of the address. Only '0' leads to everybody's; an address without it
 * opens the member's own.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { brenquilApi } from '../../api'
import { datingPage } from '../../datingPage'
import ActiveItem from './ActiveItem.vue'

/** What the lists call a state isn't what the events themselves do. */
const registering = { activity_status: 3 }

const allActivities = defineLedger({
  title: '活动报名',
  list: brenquilApi.getActivityList,
  limit: 10,
  tabs: [
    { name: '火热报名中', query: registering },
    { name: '活动进行中', query: { activity_status: 1 } },
    { name: '已结束', query: { activity_status: 2 } },
  ],
  reload: 'list',
  row: (activity) => h(ActiveItem, { activity }),
})

const ownActivities = defineLedger({
  title: '我的活动',
  list: brenquilApi.getUserActivityList,
  limit: 10,
  query: registering,
  reload: 'list',
  // A row here wraps its event; one that lacks it still draws, with an empty event.
  row: ({ activity = {} }) => h(ActiveItem, { activity, isOwn: true }),
})

export default datingPage(
  withQuery({ isUser: '1' }, ({ isUser }) => (isUser === '0' ? allActivities : ownActivities)),
)
