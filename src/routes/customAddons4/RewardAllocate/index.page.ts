import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { static_img_url } from '@/utils/mall/mall'
import { rewardAllocateApi, SettlementStatus } from './api'
import { convert } from './conversion'

export default defineLedger({
  title: (_, { asset_name }) => asset_name || '贡献值',
  head: (_, credits) => ({
    person: oneself(),
    figures: [
      { title: '贡献值', value: credits.contribution || 0 },
      { title: '贡献值价值', value: credits.contribution_value || 0 },
    ],
    buttons: [
      { name: '贡献值转换', needs: 'list', run: () => convert(credits) },
      { name: '转换记录', opens: '/customAddons4/RewardAllocate/record' },
    ],
  }),
  tabs: [
    { name: '已结算', query: { settlement_status: SettlementStatus.settled } },
    { name: '待结算', query: { settlement_status: SettlementStatus.pending } },
  ],
  list: rewardAllocateApi.credits,
  limit: 10,
  row: (credit) => ({
    icon: static_img_url('addons/RewardAllocate/income_icon.png'),
    title: '收入',
    lines: {
      转入贡献值: { text: credit.contribution || 0, tone: 'bad' },
      转入时价值: credit.contribution_value || 0,
      可转出额度: credit.transferable_amount || 0,
      订单号: credit.order_no ?? '',
      转入时间: credit.created_at_fmt ?? '',
    },
  }),
})
