/*
 * Shows a member's bonus pools as a ledger: figures at the top, then a tab for each kind of pool
 * and one for what was paid. The user data is loaded first, because its flags decide which figures
 * and tabs there are.
 */
import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { bonusPoolDividendsApi, PoolType } from './api'
import PoolCard from './PoolCard.vue'

const pools = (type: 0 | 1) =>
  ledgerList({
    list: bonusPoolDividendsApi.getPoolList,
    query: { type },
    limit: 10,
    // Without a `my_pool` the comparison is with undefined, so no card is marked.
    row: (pool, { my_pool }) => h(PoolCard, { pool, isMine: my_pool?.id === pool.id }),
  })

const dividends = ledgerList({
  list: bonusPoolDividendsApi.getCommissionList,
  query: { type: PoolType.dividends },
  limit: 10,
  row: ({ pool_name, created_date, money }) => ({
    title: pool_name || '--',
    time: created_date,
    amount: { text: `+${money || 0}`, tone: 'good' },
  }),
})

const invitationPools = { name: '直推人数池', own: pools(PoolType.invitations) }
const consumptionPools = { name: '个人消费池', own: pools(PoolType.consumption) }

export default defineLedger({
  title: '奖金池分红',
  info: bonusPoolDividendsApi.getUserInfo,
  infoFirst: true,
  whenOff: 'notice',
  head: ({ data, is_hide_data_type0, is_hide_data_type1 }) => {
    // Keeps unknown and nothing apart: undefined while there is no `data`, but 0 for an empty
    // value once it has come.
    const shown = (value?: string | number) => data && (value || 0)
    return {
      figures: [
        { title: '已推人数', value: shown(data?.invite_num) },
        { title: '已消费金额', value: shown(data?.total_amount) },
        { title: '本期预计分红', value: shown(data?.times_award) },
        { title: '累计分红', value: shown(data?.total_award) },
        ...(is_hide_data_type0 === 0
          ? [{ title: '直推池累计分红', value: shown(data?.pool_type0_award) }]
          : []),
        ...(is_hide_data_type1 === 0
          ? [{ title: '消费池累计分红', value: shown(data?.pool_type1_award) }]
          : []),
      ],
    }
  },
  // The last tab hangs on no flag, so a list remains even when both kinds are hidden.
  tabs: ({ is_hide_tab_type0, is_hide_tab_type1 }) => [
    ...(is_hide_tab_type0 === 0 ? [invitationPools] : []),
    ...(is_hide_tab_type1 === 0 ? [consumptionPools] : []),
    { name: '分红明细', own: dividends },
  ],
  reload: 'show',
})
