/*
 * Shows one total, or a notice when the add-on is off.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { performanceOrderNumApi } from './api'

export default defineLedger({
  title: '业绩单数',
  info: async () => (await performanceOrderNumApi.detail()) ?? {},
  whenOff: 'notice',
  // Only null or undefined counts as on by default; 0, false and '' close the page.
  gate: ({ data }) => ((data?.is_enable ?? true) ? undefined : { notice: '插件未开启' }),
  head: ({ performance = 0 }) => ({ main: { title: '总计业绩单数', value: performance, meanwhile: '0' } }),
})
