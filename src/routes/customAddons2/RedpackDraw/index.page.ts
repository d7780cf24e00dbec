import { h } from 'vue'
import PersonLine from '@/modules/records/PersonLine.vue'
import { definePrizeGame } from '@/modules/prizeGames/definePrizeGame'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { redpackDrawApi } from './api'
import RedPacket from './RedPacket.vue'

export default withQuery({ scene: '', sign: '' }, (code) =>
  definePrizeGame({
    title: '红包抽奖',
    folder: 'gongge',
    chance: '抽奖机会',
    load: () => redpackDrawApi.home(code),
    state: ({ draw_num, setting }) => ({
      chances: draw_num,
      rules: setting?.rule,
      colour: setting?.bg_color,
      picture: setting?.bg_url,
    }),
    control: (play) => h(RedPacket, play),
    draw: () => redpackDrawApi.draw(code),
    outcome: ({ reward_money }) =>
      Number(reward_money) > 0 ? { isWon: true, name: `${moneyText(reward_money)}红包` } : { isWon: false },
    winners: redpackDrawApi.winners,
    winner: ({ avatar_url, nickname, reward_money, created_at }) => [
      h(PersonLine, { person: { avatar_url, nickname: nickname || '普通用户' } }),
      `${moneyText(reward_money)}红包`,
      handleTime(created_at, 'MM-DD HH:mm'),
    ],
    winnings: '/customAddons2/RedpackDraw/winningRecord',
  }),
)
