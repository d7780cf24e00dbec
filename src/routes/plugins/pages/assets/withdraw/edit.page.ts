import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import { payoutTerms } from '@/modules/withdrawal/payoutTerms'
import { formatAddress, navBack } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { told } from '@/utils/values/told'
import { withdrawFrom } from './withdrawFrom'

export default withQuery({ from: 0 }, ({ from }) => {
  const source = withdrawFrom[from]
  if (!source) return () => h(krEmpty, { text: '配置错误', btnText: '返回', onClick: navBack })
  return defineWithdrawal({
    load: source.getConfig,
    terms: (setting) => ({
      ...payoutTerms(setting),
      explanation: told`手续费为提现金额的${setting.balance_cash_service_fee}%，从到账金额中扣除`,
      lines: {
        可提现金额: told`${setting.balance}元`,
        最低提现: Number(setting.withdraw_min_number) ? `${setting.withdraw_min_number}元` : undefined,
      },
    }),
    records: source.records,
    send: source.submitApi,
    next: (made) =>
      made?.id
        ? formatAddress({ route: '/plugins/pages/assets/withdraw/detail', query: { id: made.id, from } })
        : source.records,
  })
})
