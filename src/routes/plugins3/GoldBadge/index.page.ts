import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { accountFigure } from '@/modules/records/recordParts'
import { askModal } from '@/platform/modal'
import { ExchangeStatus, goldBadgeApi } from './api'

async function cancel(id: number) {
  if (!(await askModal({ content: '确认取消兑换金章？' }))) return undefined
  await goldBadgeApi.cancel({ id }, { showDone: '已取消兑换' })
  return 'changed'
}

export default defineIncomeCentre({
  title: '金章',
  info: goldBadgeApi.centre,
  marks: () => [],
  buttons: [{ name: '兑换', opens: '/plugins3/GoldBadge/exchange' }],
  tiles: ({ accountList = [] }) => accountList.map(accountFigure),
  caption: '结算记录',
  list: goldBadgeApi.exchanges,
  limit: 10,
  key: ({ id }) => id,
  row: ({ id, store_name = '', exchange_status, exchange_status_text, ...exchange }) => ({
    title: `兑换门店：${store_name}`,
    status: { text: exchange_status_text, tone: exchange_status === ExchangeStatus.done ? 'bad' : 'over' },
    lines: { 兑换数量: exchange.change_num, 兑换时间: exchange.created_at },
    actions: exchange_status === ExchangeStatus.waiting ? [{ name: '取消兑换', run: () => cancel(id) }] : [],
  }),
})
