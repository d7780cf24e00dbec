/*
 * Sets up the scratch card as a prize game: `home` gives the cards left and the look, `scratch`
 * draws a prize, and the winners' list is worded by `prizeText`. The prize type decides the
 * outcome as well as the wording.
 */
import { h } from 'vue'
import PersonLine from '@/modules/records/PersonLine.vue'
import { definePrizeGame } from '@/modules/prizeGames/definePrizeGame'
import { static_img_url } from '@/utils/mall/mall'
import { handleTime } from '@/utils/values/dates'
import { scratchApi, ScratchPrizeType, type ScratchWinner } from './api'
import ScratchCard from './ScratchCard.vue'

const { coupon, chance, goods, none } = ScratchPrizeType

/**
 * Coupons and goods are told by name alone. A chance adds `num` as it is; the other types add
 * `price` as a number, so '5.00' gives '+5'.
 */
function prizeText({ type, name = '', num = 0, price = 0 }: ScratchWinner) {
  if (type === coupon || type === goods) return name
  return `${name} +${type === chance ? num : Number(price)}`
}

export default definePrizeGame({
  title: '刮刮卡',
  folder: 'addons/scratch',
  chance: '刮奖机会',
  load: scratchApi.home,
  // `setting` may be null; rules, colour and picture are then undefined.
  state: ({ oppty, setting }) => ({
    chances: oppty,
    rules: setting?.rule,
    colour: setting?.bg_color,
    picture: setting?.bg_url,
  }),
  control: (play, { use_score, user_score }) =>
    h(ScratchCard, { ...play, useScore: use_score, myScore: user_score }),
  draw: scratchApi.scratch,
  // The type `none` is a loss with a picture of its own, and the name sent with it is not passed
  // on. Every other type counts as won.
  outcome: ({ type, name, pic }) =>
    type === none
      ? { isWon: false, picture: static_img_url('addons/scratch/fail-smile.png') }
      : { isWon: true, name, picture: pic },
  winners: scratchApi.winners,
  // A winner without a nickname gets a general word in place of the person line.
  winner: (winner) => [
    winner.nickname
      ? h(PersonLine, { person: { avatar_url: winner.avatar_url, nickname: winner.nickname } })
      : '普通用户',
    prizeText(winner),
    handleTime(winner.raffled_at, 'MM-DD HH:mm'),
  ],
  winnings: '/plugins3/Scratch/winRecord',
})
