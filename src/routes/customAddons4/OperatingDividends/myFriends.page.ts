/*
 * Lists friends page by page under two tabs, which differ only in the `type` they send, and pairs
 * each person with two counts.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { FriendType, operatingDividendsApi } from './api'

export default defineLedger({
  title: '我的好友',
  tabs: [
    { name: '分享成功', query: { type: FriendType.shared } },
    { name: '转发成功', query: { type: FriendType.forwarded } },
  ],
  list: operatingDividendsApi.getDefaultFriend,
  limit: 10,
  reload: 'list',
  // `friend` keeps what isn't named here and goes on to `personOf`; a count that is missing reads
  // 0.
  row: ({ mobile, level_name, share_success_count, forward_success_count, ...friend }) => ({
    person: personOf(friend, mobile || '--', `等级：${level_name || '--'}`),
    figures: [
      { title: '当前分享成功', value: share_success_count || 0 },
      { title: '当前转发成功', value: forward_success_count || 0 },
    ],
  }),
})
