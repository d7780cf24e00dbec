import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { uploadScreenshotApi } from './api'
import PrizesHead from './PrizesHead.vue'

export default defineLedger({
  title: '分享有礼',
  info: uploadScreenshotApi.account,
  head: ({ success_num = 0, total_reward = 0, is_show_reward_limit, reward_limit = 0, ...member }) => ({
    person: personOf(member),
    buttons: [
      { name: '查看当前活动', opens: '/plugins/pages/privacyPolicy/privacyPolicy?type=activity_detail' },
    ],
    figures: [
      { title: '通过次数', value: success_num },
      { title: '已获积分', value: is_show_reward_limit ? `${total_reward}/${reward_limit}` : total_reward },
    ],
  }),
  panel: () => h(PrizesHead),
  list: uploadScreenshotApi.prizes,
  emptyText: '暂无数据',
  row: (prize) => ({
    person: personOf(prize),
    amount: { text: `+${prize.reward ?? 0}`, tone: 'good' },
    time: handleTime(prize.created_at),
  }),
})
