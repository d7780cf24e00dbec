import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import SignInCalendar from '@/modules/signIn/SignInCalendar.vue'
import { handleTime } from '@/utils/values/dates'
import { noAmount } from '@/utils/values/money'
import { consumptionRewardsApi } from '../api'

const { summary, month, signIn, records } = consumptionRewardsApi.signIns

export default defineLedger({
  title: '签到',
  info: summary,
  head: ({ sign_days }) => ({
    person: { avatar_url: oneself().avatar_url, nickname: `已签到${sign_days ?? noAmount}天` },
  }),
  panel: () => h(SignInCalendar, { loadMonth: month, signIn: async () => void (await signIn()) }),
  tabs: [{ name: '签到记录' }],
  list: records,
  emptyText: '暂无记录',
  row: ({ desc, sign_time }) => ({ title: desc, time: handleTime(sign_time) }),
})
