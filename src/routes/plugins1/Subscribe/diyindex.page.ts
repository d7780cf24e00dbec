import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import { subscribeApi } from './api'

export default defineDecoratedHome({
  title: '预约活动',
  load: () => subscribeApi.home(),
  blocks: { 'carousel-img': { height: 300 }, 'button-group': {}, 'subscribe-goods': {} },
  isLeveled: true,
  buttons: [{ name: '我的预约活动', opens: '/plugins1/Subscribe/activity' }],
})
