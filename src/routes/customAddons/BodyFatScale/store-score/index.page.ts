import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { withSign } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { noAmount } from '@/utils/values/money'
import { pemroseApi } from '../api'
import { dateFilter } from '../dateFilter'

const byStore = ledgerList({
  list: pemroseApi.storeScores,
  limit: 10,
  emptyText: '暂无门店积分',
  row: ({ store, score }) => ({
    title: `门店：${store?.store_name ?? '--'}`,
    amount: { text: String(score ?? noAmount), tone: 'own' },
  }),
})

const log = ledgerList({
  list: pemroseApi.scoreLog,
  limit: 10,
  emptyText: '暂无积分记录',
  query: { capital_type: '', start_date: '', end_date: '' },
  filters: [
    {
      kind: 'choice',
      title: '类型',
      options: [
        { name: '全部', query: { capital_type: '' } },
        { name: '检测积分', query: { capital_type: 'exam' } },
        { name: '体重积分', query: { capital_type: 'weight' } },
        { name: '划扣积分', query: { capital_type: 'deduct' } },
      ],
    },
    dateFilter,
  ],
  row: ({ store, change_type, change_num, capital_type, created_at, desc }, { capital_type_map }) => ({
    title: `门店：${store?.store_name ?? '--'}`,
    amount: change_type === 'sub' ? withSign('-', change_num) : withSign('+', change_num, 'good'),
    lines: {
      '类型：': capital_type_map?.[capital_type],
      '时间：': handleTime(created_at),
      '备注：': desc,
    },
  }),
})

export default defineLedger({
  title: '门店积分',
  info: pemroseApi.scores,
  head: ({ all_score = 0 }) => ({
    main: { title: '总积分', value: all_score },
    buttons: [{ name: '使用规则', opens: './rules' }],
  }),
  tabs: [
    { name: '门店积分', own: byStore },
    { name: '积分记录', own: log },
  ],
})
