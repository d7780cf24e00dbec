import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { accountFigure, signed } from '@/modules/records/recordParts'
import { askModal } from '@/platform/modal'
import { handleTime } from '@/utils/values/dates'
import { dollarsSymbol } from '@/utils/values/money'
import { bossThreeApi } from './api'

export default defineIncomeCentre({
  title: '三级股东',
  info: bossThreeApi.centre,
  infoFirst: true,
  tiles: ({ accountList = [] }) => accountList.map((account, tab) => ({ ...accountFigure(account), tab })),
  tabs: ({ accountList = [] }) => accountList.map(({ type }) => ({ query: { type } })),
  list: bossThreeApi.log,
  limit: 10,
  key: ({ id }) => id,
  row: ({ desc, change_type, change_num, created_at }) => {
    const amount = signed(change_type, change_num, ` ${dollarsSymbol()}`)
    return {
      title: desc,
      time: handleTime(created_at),
      amount,
      tap: () => askModal({ title: amount.text, content: desc, confirmText: '关闭', showCancel: false }),
    }
  },
})
