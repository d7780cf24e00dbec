import { h } from 'vue'
import { scoreAccountApi } from '@/editions/scoreGame/accountApi'
import { growth, withdrawals } from '@/editions/scoreGame/accountParts'
import functionDetails from '@/editions/scoreGame/functionDetails.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { noAmount } from '@/utils/values/money'
import { scoreGameApi } from './api'
import { partnerChange } from './partnerChange'

/** What a partner has at the platform and in the shops together; each of those wallets is withdrawn from by itself. */
export default defineLedger({
  title: ({ score_name }) => score_name || '合伙人积分',
  info: scoreGameApi.partner,
  reload: 'show',
  head: (partner) => ({
    person: oneself(...(partner.user_role ?? [])),
    main: {
      title: `当前${partner.score_name ?? ''}`,
      value: partner.now,
      tip: '所有合伙人积分的总和',
    },
    buttons: [{ name: `已冻结：${partner.freeze ?? noAmount} >`, opens: './freezeRecords' }],
    figures: [
      { title: '累计获得', value: partner.total_num },
      { title: '已提现', value: partner.withdraw_num },
      ...growth(partner),
    ],
    tiles: [
      { name: '查看平台', icon: 'cluster-o', opens: '/customAddons/ScoreGame/platformScoreList' },
      { name: '查看实体店', icon: 'shop-o', opens: '/customAddons/ScoreGame/shopScoreList' },
      withdrawals('./withdrawalRecord?type=3'),
    ],
  }),
  panel: () => h(functionDetails, { type: 'partner_score' }),
  list: scoreAccountApi.log,
  query: { type: 'partner_score' },
  emptyText: '暂无明细',
  row: partnerChange,
})
