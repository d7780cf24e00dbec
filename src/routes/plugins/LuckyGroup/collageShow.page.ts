/*
 * Tells for each period who was lucky in the group purchase. The mall's configuration is loaded as
 * the ledger's `info` and reaches `rows` as the third argument, so headings and results use its
 * words.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import RecordTable from '@/modules/records/RecordTable.vue'
import { luckyGroupApi } from './api'
import LuckyMembers from './LuckyMembers.vue'
import { loadConfig, luckyWords } from './words'

export default defineLedger({
  title: '成团公示',
  info: loadConfig,
  list: luckyGroupApi.periods,
  rows(periods, _, config) {
    const words = luckyWords(config)
    // The winning orders decide, not the pictures: without `win_order_ids` the cell reads 拼团不成功 in
    // the usual words, even if pictures came along.
    return h(RecordTable, {
      heads: [`${words.join_finish_text}期数`, `${words.join_success_text}人员`],
      rows: periods.map(({ number, win_order_ids, win_avatar_url: pictures }) => [
        number && `第${number}期`,
        win_order_ids ? h(LuckyMembers, { pictures }) : words.join_team_text + words.fail_text,
      ]),
    })
  },
})
