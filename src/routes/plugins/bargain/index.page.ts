import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import { bargainApi } from '@/editions/bargain/api'

export default defineDecoratedHome({
  title: '砍价',
  load: () => bargainApi.home(),
  blocks: { 'carousel-img': { height: 420 }, 'button-group': {}, 'bargain-goods': {} },
  isLeveled: true,
  buttons: [{ name: '我的砍价活动', opens: './myActive' }],
})
