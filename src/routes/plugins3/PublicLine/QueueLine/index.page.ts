/*
 * Sets up the wheel of the queue as a prize game, whose sectors are people instead of prizes.
 * `wheel` loads the turns left and those who wait, `turn` draws one of them, and the outcome and
 * the winners' list word the amount in points.
 */
import { h } from 'vue'
import PersonLine from '@/modules/records/PersonLine.vue'
import { definePrizeGame } from '@/modules/prizeGames/definePrizeGame'
import { scoreName } from '@/utils/values/money'
import { queueLineApi } from './api'
import QueueWheel from './QueueWheel.vue'

export default definePrizeGame({
  title: '公排转盘',
  folder: 'addons/PublicLine',
  chance: '转盘机会',
  load: queueLineApi.wheel,
  state: ({ count = 0, rules }) => ({ chances: count, rules }),
  control: (play, { prizeList = [], amount = 0 }) => h(QueueWheel, { ...play, waiting: prizeList, amount }),
  draw: queueLineApi.turn,
  // The amount goes to whoever is drawn, so it counts as won only with `is_self` 1: '8.00积分' then,
  // '阿树获得8.00积分' otherwise.
  outcome: ({ img, name, amount, is_self }) => ({
    isWon: is_self === 1,
    picture: img,
    name: `${is_self === 1 ? '' : `${name}获得`}${amount}${scoreName()}`,
  }),
  winners: queueLineApi.paid,
  winner: ({ user, amount = 0, created_at }) => [
    h(PersonLine, { person: { avatar_url: user?.avatar_url, nickname: user?.nickname } }),
    `${amount}${scoreName()}`,
    created_at,
  ],
  winnings: '/plugins3/PublicLine/QueueLine/IntegralList',
})
