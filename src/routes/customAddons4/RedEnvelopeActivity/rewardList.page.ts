import { defineLedger } from '@/modules/ledger/defineLedger'
import { askModal } from '@/platform/modal'
import { handleTime } from '@/utils/values/dates'
import { LogType, redEnvelopeApi } from './api'

const explain = () =>
  askModal({ content: '获得的红包收益都会1:1的转入余额资产中', showCancel: false, confirmText: '确定' })

export default defineLedger({
  title: '红包活动',
  info: redEnvelopeApi.getUserInfo,
  head: ({ redpack, redpack_quota }) => ({
    person: false,
    figures: [
      { title: '累计红包收益（元）', value: redpack || 0 },
      { title: '当前剩余红包额度', value: redpack_quota || 0 },
    ],
    lines: [{ name: '个人收益', icon: 'question-o', run: explain }],
  }),
  tabs: [
    { name: '红包活动', query: { type: LogType.activity } },
    { name: '日常领取', query: { type: LogType.daily } },
  ],
  list: redEnvelopeApi.getActivityLog,
  limit: 10,
  row: ({ type, redpack_money, name, created_at }) => ({
    title: type === LogType.activity ? '红包活动' : '日常领取',
    amount: { text: `+${redpack_money || 0}`, tone: 'good' },
    lines: {
      ...(type === LogType.activity && { '活动名称:': name || '--' }),
      ...(type === LogType.daily && { '扣除额度:': redpack_money || '--' }),
      '领取时间:': handleTime(created_at),
    },
  }),
  reload: 'show',
})
