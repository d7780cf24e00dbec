/*
 * Sets up the nine-cell prize game by translating the sudoku add-on's records into what the shared
 * prize game page expects. The answer of `load` feeds both `state` and `control`, a draw's prize
 * goes through `outcome`, and each row of the winners' list through `winner`.
 */
import { h } from 'vue'
import PersonLine from '@/modules/records/PersonLine.vue'
import { definePrizeGame } from '@/modules/prizeGames/definePrizeGame'
import { static_img_url } from '@/utils/mall/mall'
import { handleTime } from '@/utils/values/dates'
import { sudokuApi, SudokuPrizeType } from './api'
import LotteryDraw from './LotteryDraw.vue'
import { prizeTypeName } from './prizeNames'

export default definePrizeGame({
  title: '九宫格抽奖',
  folder: 'gongge',
  chance: '抽奖机会',
  load: sudokuApi.home,
  state: ({ count, is_show, setting }) => ({
    chances: count,
    rules: setting?.rule_explain,
    colour: setting?.bg_color,
    picture: setting?.bg_url,
    hidesWinners: !is_show,
  }),
  // A cell without a name of its own shows the name of its prize type.
  control: (play, { list = [] }) =>
    h(LotteryDraw, {
      ...play,
      cells: list.map(({ id, type, name, pic_url }) => ({
        id,
        name: name || prizeTypeName(type),
        picture: pic_url,
      })),
    }),
  draw: sudokuApi.draw,
  // The grid has a cell for no prize, so a draw can succeed and still win nothing: type 5 gives
  // `isWon` false and no name. The background comes along only when the prize has a picture.
  outcome: ({ type, name, pic_url }) => ({
    isWon: type !== SudokuPrizeType.none,
    name: type === SudokuPrizeType.none ? undefined : name,
    picture: pic_url,
    ground: pic_url && static_img_url('gongge/win-bg.png'),
  }),
  winners: sudokuApi.winners,
  winner: ({ user, prize_name, created_at }) => [
    h(PersonLine, { person: { avatar_url: user?.avatar_url, nickname: user?.nickname || '暂无名字' } }),
    prize_name,
    handleTime(created_at, 'MM-DD HH:mm'),
  ],
  winnings: '/plugins/sudoku/winRecord',
})
