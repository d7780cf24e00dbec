import { defineComponent, h } from 'vue'
import { defineDecoratedHome } from '@/decorate/defineDecoratedHome'
import { usePage } from '@/platform/pages'
import { accepted, Refusal } from '@/utils/server/failure'
import { publicRankingApi } from './api'
import decoratePublicRankingActivity from './decoratePublicRankingActivity.vue'

const home = defineDecoratedHome({
  async load() {
    const reply = await publicRankingApi.getHome.reply()
    const { data } = reply
    if (Array.isArray(data)) throw new Refusal({ ...reply, msg: '请先去公排奖励装修页点击保存' })
    return accepted({ ...reply, data })
  },
  blocks: {
    search: { comType: 'publicRanking' },
    'carousel-img': {},
    'public-ranking': { isDiyIndex: true },
  },
  ownBlocks: { 'public-ranking-activity': decoratePublicRankingActivity },
  isLeveled: true,
})

export default defineComponent(() => {
  usePage({ tabs: true })
  return () => h(home)
})
