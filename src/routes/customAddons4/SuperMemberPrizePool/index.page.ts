import { handleTime } from '@/utils/values/dates'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, withSign } from '@/modules/records/recordParts'
import { useRootStore } from '@/store/root'
import { superMemberPrizePoolApi } from './api'

export default defineLedger({
  title: '超级会员奖池',
  info: superMemberPrizePoolApi.getUserInfo,
  whenOff: 'notice',
  head: ({ pool, current_cycle, last_cycle, user_amount, user_level }) => ({
    person: oneself(useRootStore().userInfo?.mobile),
    figures: [
      { title: pool ? pool.name || '--' : '', value: current_cycle?.dividend_amount },
      { title: '上期金额', value: last_cycle?.dividend_amount },
      { title: '累计获得', value: user_amount },
    ],
    notices: user_level && ['参与条件', ...user_level.map(({ name }) => name)],
  }),
  list: superMemberPrizePoolApi.getListData,
  limit: 5,
  reload: 'show',
  row: ({ title, pool, cycle, grant_amount, created_at }) => ({
    title: title || '分红结算',
    amount: withSign('+', grant_amount, 'good'),
    status: { text: '结算金额', tone: 'over' },
    lines: {
      奖池名称: pool ? pool.name || '--' : '',
      结算期数: cycle?.period_no ? `第${cycle.period_no}期` : '',
      参与人数: cycle?.member_count ?? '',
      结算时间: handleTime(created_at) || '--',
    },
  }),
})
