/*
 * Lists the community's notices in one of its tabs, drawing a card for each that
 * `datingApi.notices` brings.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { datingApi } from '../../api'
import { datingTab } from '../../datingPage'
import NoticeCard from './NoticeCard.vue'

export default datingTab(
  defineLedger({
    title: '系统通知',
    list: datingApi.notices,
    row: (notice) => h(NoticeCard, { notice }),
  }),
)
