import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { dollarsSymbol, noAmount, type Amount } from '@/utils/values/money'
import { tessrinApi } from './api'

const income = (title: string, amount: Amount) => ({
  title: `${title}（枚）`,
  value: Number(amount) > 0 ? amount : '暂无收益',
})

export default defineLedger({
  title: ({ info }) => info?.name ?? '',
  info: tessrinApi.account,
  head: ({ always, info, enable_to_balance, enable_transfer }) => ({
    main: { title: `总${info?.name ?? ''}（枚）`, value: info?.wallet_tessrin },
    buttons: [
      ...(enable_to_balance === 1 ? [{ name: '变现', opens: '/customAddons1/Tessrin/conversion' }] : []),
      ...(enable_transfer === 1 ? [{ name: '转送', opens: '/customAddons1/Tessrin/tessrin_transmit' }] : []),
    ],
    figures: [
      { title: '总发行', value: always?.total_tessrin },
      { title: '已发行', value: always?.now_tessrin },
      { title: '流通', value: always?.available_tessrin },
    ],
    lines: [{ name: '资金会员须知', opens: '/customAddons1/Tessrin/capital_member_desc' }],
  }),
  panel: ({ info }) =>
    info &&
    h(RecordPanel, {
      record: {
        title: info.name,
        figures: [
          income('释放收益', info.release_num),
          income('累计收益', info.total_num),
          income('今日收益', info.today_num),
        ],
        lines: { [`${info.name ?? ''}今日价格`]: `≈${dollarsSymbol()}${info.now_price ?? noAmount}` },
      },
    }),
  caption: '明细',
  list: tessrinApi.log,
  emptyText: '',
  row: ({ desc = '', ...change }) => ({
    title: change.from_type_text,
    time: change.created_at,
    amount: signed(change.change_type, change.change_num),
    note: `说明：${desc}`,
  }),
})
