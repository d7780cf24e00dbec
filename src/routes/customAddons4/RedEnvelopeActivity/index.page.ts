/*
 * Sets a floating button to the earnings beside a ledger of activities, which three tabs split by
 * state.
 */
import { defineComponent, h } from 'vue'
import FloatingButtons from '@/components/FloatingButtons.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { ActivityFilter, redEnvelopeApi } from './api'
import ListItem from './ListItem.vue'
import { ScannedActivity } from './ScannedActivity'

const activities = defineLedger({
  title: '红包活动',
  // Takes up no room; it is mounted here so that opening the page reports a scanned activity.
  panel: () => h(ScannedActivity),
  tabs: [
    { name: '进行中', query: { status: ActivityFilter.running } },
    { name: '未开始', query: { status: ActivityFilter.coming } },
    { name: '已结束', query: { status: ActivityFilter.ended } },
  ],
  list: redEnvelopeApi.getRedpackList,
  limit: 10,
  // Gives a whole component for each activity in place of the usual parts of a row.
  row: (item) => h(ListItem, { item }),
  reload: 'show',
})
const buttons = [{ name: '查看收益', opens: '/customAddons4/RedEnvelopeActivity/rewardList' }]

/**
 * The outer function is the setup and the inner one the render, which returns two root nodes.
 */
export default defineComponent(() => () => [h(activities), h(FloatingButtons, { buttons })])
