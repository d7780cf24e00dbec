import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import { scoreMallApi } from './api'
import ScoreWays from './ScoreWays.vue'

export default defineDecoratedHome({
  title: '积分商城',
  load: scoreMallApi.home,
  isLeveled: true,
  blocks: { 'carousel-img': {}, 'button-group': {}, 'score-list': {} },
  below: ScoreWays,
})
