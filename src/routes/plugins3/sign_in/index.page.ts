/*
 * Lays out the daily sign-in: the streak and score on top, a calendar, then tabs for the log and
 * the rules. The account's reply feeds both the head and the rules, while the calendar loads its
 * months and signs in through the functions handed to it.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import SignInCalendar from '@/modules/signIn/SignInCalendar.vue'
import SignInRules from '@/modules/signIn/SignInRules.vue'
import { handleTime } from '@/utils/values/dates'
import { noAmount, scoreName } from '@/utils/values/money'
import { signInApi } from './api'

/**
 * Gives the text for what was earned: a score of 5 becomes `+5` and the score's name, while a null
 * reply or a score of 0 gives an empty text.
 */
async function signIn() {
  const score = (await signInApi.signIn())?.score
  return score ? `+${score}${scoreName()}` : ''
}

export default defineLedger({
  title: '每日签到',
  info: signInApi.account,
  head: ({ avatar_url, continue_days = noAmount, score = noAmount }) => ({
    person: { avatar_url, nickname: `已连续签到${continue_days}天` },
    buttons: [{ name: `★ ${score || 0}`, opens: '/plugins/pages/assets/currency/index' }],
  }),
  panel: () => h(SignInCalendar, { loadMonth: signInApi.month, signIn }),
  tabs: [
    { name: '签到记录' },
    { name: '签到规则', content: ({ rule }) => h(SignInRules, { title: '签到规则说明：', html: rule }) },
  ],
  list: signInApi.records,
  emptyText: '暂无记录',
  row: ({ describe, sign_at }) => ({ title: describe, time: handleTime(sign_at) }),
})
