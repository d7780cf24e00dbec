import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import { earnestApi } from './api'

export default defineDecoratedHome({
  title: '定金预售',
  load: () => earnestApi.index({}, { showLoading: true }),
  isLeveled: true,
  blocks: { 'carousel-img': { height: 300 }, 'button-group': {}, 'presale-goods': {} },
  buttons: [{ name: '我的预售', opens: '/plugins1/earnest/order/list?current=0' }],
})
