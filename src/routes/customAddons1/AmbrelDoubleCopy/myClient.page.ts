import { clientRow } from '@/editions/teamBonus/records'
import { defineMarketClients } from './markets'

export default defineMarketClients({
  title: '我的市场',
  total: { title: '总业绩', opens: '/customAddons1/AmbrelDoubleCopy/performance_statistics' },
  row: clientRow,
})
