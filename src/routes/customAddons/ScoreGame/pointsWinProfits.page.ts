import { incomeList } from '@/editions/scoreGame/incomeList'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, withUnit } from '@/modules/records/recordParts'
import { openDialog } from '@/platform/dialogs'
import { keepDecimal } from '@/utils/values/money'
import { scoreWalletApi } from './api'
import YesterdayEarnings from './YesterdayEarnings.vue'

/** What a person earns by the game. */
export default defineLedger({
  title: '积分增长赢收益',
  info: scoreWalletApi.earnings,
  // It names what is listed.
  infoFirst: true,
  head: ({ total, increment_arr, yesterday_arr = [], tags = [] }) => ({
    person: oneself(...tags),
    main: { title: '当前收益(元)', value: total?.total },
    buttons: [
      {
        name: `昨日收益${withUnit(total?.yesterday_total) ?? ''} >`,
        needs: 'info',
        run: () =>
          openDialog(YesterdayEarnings, { parts: Number(total?.yesterday_total) ? yesterday_arr : [] }),
      },
    ],
    figures: increment_arr?.map(({ name, value }) => ({ title: name, value })),
  }),
  tabs: ({ tabs = [] }) => tabs.map(({ name, type }) => ({ name, query: { type } })),
  list: scoreWalletApi.earningsLog,
  emptyText: '暂无明细',
  row: (row) => incomeList({ ...row, change_num: keepDecimal(row.change_num) }),
})
