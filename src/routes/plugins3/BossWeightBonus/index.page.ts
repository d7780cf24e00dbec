import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { bossWeightBonusApi } from './api'

export default defineLedger({
  title: ({ title = '股指' }) => title,
  info: bossWeightBonusApi.stock,
  head: ({ total_num }) => ({
    main: { title: '当前总数', value: total_num },
    buttons: [{ name: '股指转送', opens: '/plugins3/BossWeightBonus/stock_transmit' }],
  }),
  list: bossWeightBonusApi.stockLog,
  key: ({ id }) => id,
  row: ({ from_type, created_at, change_type, change_num, desc = '' }) => ({
    title: from_type,
    time: created_at,
    amount: signed(change_type, change_num),
    note: `说明：${desc}`,
  }),
})
