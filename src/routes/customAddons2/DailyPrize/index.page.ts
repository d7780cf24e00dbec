import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import SignInCalendar from '@/modules/signIn/SignInCalendar.vue'
import SignInRules from '@/modules/signIn/SignInRules.vue'
import { dailyPrizeApi } from './api'

async function signIn() {
  const released = (await dailyPrizeApi.signIn())?.change_money
  return released ? `本次领取 ${released}` : ''
}

export default defineLedger({
  title: '每日签到',
  info: dailyPrizeApi.account,
  head: (account) => ({
    figures: [
      { title: '已签到（天）', value: account.total_sign_day || 0 },
      { title: '已领取', value: account.total_unfrozen_amount || 0 },
      { title: '剩余流量', value: account.frozen_amount || 0 },
    ],
    buttons: [{ name: '流量记录', opens: '/customAddons2/DailyPrize/RecordList' }],
  }),
  panel: () => h(SignInCalendar, { loadMonth: dailyPrizeApi.month, signIn }),
  tabs: [{ name: '签到记录' }, { name: '活动规则', content: ({ rule }) => h(SignInRules, { html: rule }) }],
  list: dailyPrizeApi.signIns,
  limit: 10,
  emptyText: '暂无记录',
  row: ({ text, change_money = 0, time }) => ({
    title: text,
    time,
    amount: { text: `+${change_money}`, tone: 'good' },
  }),
})
