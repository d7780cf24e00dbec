import { defineLedger } from '@/modules/ledger/defineLedger'
import { groupRushApi } from '../api'

export default defineLedger({
  title: '我的股份',
  list: groupRushApi.shares,
  reload: 'list',
  head: (_, { shares_have_num = 0 }) => ({
    main: { title: '我的分红股', value: `${shares_have_num}份` },
    buttons: [{ name: '兑换股份', opens: '/plugins1/GroupRush/Shares/exchange_stock' }],
  }),
  caption: '我的分红股明细',
  emptyText: '暂无明细',
  row: (record) => ({
    lines: {
      '股权编号：': record.code,
      '股权份数：': record.share_num,
      '兑换时间：': record.create_at,
      '来源说明：': record.desc,
      '获得分红期数：': record.get_dividend_period,
      '可分红期数：': record.dividend_period,
      '已分红期数：': record.bonus_period,
    },
  }),
})
