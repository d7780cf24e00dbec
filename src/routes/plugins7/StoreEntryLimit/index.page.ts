import { h } from 'vue'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import type { RecordContent } from '@/modules/records/types'
import { storeEntryApi } from './api'

const application = { name: '申请入驻', opens: '/plugins2/Store/index' }

export default defineGoodsList({
  title: '入驻条件',
  info: storeEntryApi.condition,
  panel({ text, is_can_enter, lose_count = 0 }) {
    if (text === undefined) return undefined
    const isMet = is_can_enter === 1
    const record: RecordContent = {
      title: text,
      status: isMet ? { text: '已达成', tone: 'good' } : { text: '未达成', tone: 'waiting' },
      lines: {
        已流失订单: { text: `${lose_count}单`, opens: '/plugins7/StoreEntryLimit/lose_order_list' },
      },
      actions: isMet ? [application] : undefined,
    }
    return h(RecordPanel, { record })
  },
  list: storeEntryApi.goods,
  layout: 'grid',
  reload: 'show',
})
