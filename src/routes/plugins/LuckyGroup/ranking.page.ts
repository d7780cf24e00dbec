/*
 * Ranks members by page in a table, under a podium of the best three. The ledger's `list` fills
 * both: it passes each reply on for the table and keeps the top of the first page in `best`, which
 * the panel reads when it renders.
 */
import { defineComponent, h, shallowRef } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import PersonLine from '@/modules/records/PersonLine.vue'
import RecordTable from '@/modules/records/RecordTable.vue'
import type { PageQuery } from '@/utils/api/records/page'
import { moneyText } from '@/utils/values/money'
import { luckyGroupApi, type LuckyRankRow } from './api'
import RankPodium from './RankPodium.vue'
import { loadConfig, luckyWords } from './words'

export default defineComponent(() => {
  /** The first rows stay in sight when further ones come. */
  const best = shallowRef<LuckyRankRow[]>([])

  const page = defineLedger({
    title: '排行榜',
    info: loadConfig,
    async list(query: PageQuery) {
      const reply = await luckyGroupApi.rankList(query, { showLoading: true })
      // Page 2 would otherwise put ranks further down on the podium. A fresh first page replaces
      // the old three, or clears them if it brings no list.
      if (query.page === 1) best.value = reply.list?.slice(0, 3) ?? []
      return reply
    },
    limit: 10,
    panel: () => h(RankPodium, { rows: best.value }),
    rows: (members, _, config) =>
      h(RecordTable, {
        heads: ['排名', '用户', `${luckyWords(config).join_success_text}次数`, '奖金'],
        rows: members.map(({ rank, user, win_num, pool_commission }) => [
          rank,
          h(PersonLine, { person: { avatar_url: user?.avatar_url, nickname: user?.nickname || '-' } }),
          win_num,
          moneyText(pool_commission),
        ]),
      }),
  })
  // The ledger is defined once in setup; defining it in here would give Vue a new component at
  // each render and lose the loaded rows.
  return () => h(page)
})
