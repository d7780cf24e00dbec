/*
 * Shows a clinic's order figures for a chosen period. One request serves the whole page: its reply
 * carries `sums` for the head and `list` for the days below.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { usePage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { moneyText } from '@/utils/values/money'
import { clinicStatisticsApi } from './api'
import DayFigures from './DayFigures.vue'

export default withQuery({}, () => {
  usePage({ accent: '#4B83E0' })
  return defineLedger({
    title: '数据概览',
    // While there are no `sums` the titles stand without values.
    head: (_, { sums }) => ({
      person: false,
      figures: [
        { title: '订单金额', value: sums && moneyText(sums.order_money) },
        { title: '订单数', value: sums?.order_num },
        { title: '下单人数', value: sums?.user_num },
      ],
    }),
    filters: [
      {
        kind: 'period',
        options: [
          { name: '近7天', days: 7 },
          { name: '近30天', days: 30 },
        ],
        initial: 0,
        own: '自定义时间',
        query: ({ startDate, endDate }) => ({ start_time: startDate, end_time: endDate }),
      },
    ],
    list: clinicStatisticsApi.days,
    unpaged: 'whole',
    // The list isn't paged, so a single component gets all the days at once and can draw them as
    // well as list them.
    rows: (days) => h(DayFigures, { days }),
  })
})
