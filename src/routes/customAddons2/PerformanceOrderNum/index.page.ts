import { defineLedger } from '@/modules/ledger/defineLedger'
import { performanceOrderNumApi } from './api'

async function orderCount() {
  const { is_enable = 1, performance } = (await performanceOrderNumApi.detail()) ?? {}
  return { isOff: !is_enable, performance }
}

export default defineLedger({
  title: '业绩单数',
  info: orderCount,
  gate: ({ data }) => (data?.isOff ? { notice: '插件未开启' } : undefined),
  head: ({ performance = 0 }) => ({ main: { title: '总计业绩单数', value: performance, meanwhile: '0' } }),
})
