import type { PayoutAccount, PayoutMade, PayoutRequest, PayoutSetting } from '@/utils/api/records/assets'
import type { ApiReply } from '@/utils/server/contract'
import { cloudStockAccountApi, incomeManagerApi, withdrawalApi } from '../api'

interface WithdrawSource {
  getConfig: () => Promise<PayoutSetting>
  submitApi: (request: PayoutRequest) => Promise<ApiReply<PayoutMade>>
  /** Its earlier withdrawals. */
  records?: string
}

/** Two accounts share their calls, which have to be told which one is meant. */
const ofMall = (from: number, type: PayoutAccount, records?: string): WithdrawSource => ({
  getConfig: () => withdrawalApi.setting({ type }),
  submitApi: (request) => withdrawalApi.submit.reply({ ...request, from }),
  records,
})

/** The accounts that can be withdrawn from, by the `from` of a link. */
export const withdrawFrom: Record<number, WithdrawSource> = {
  1: ofMall(1, 'income', '/plugins/public/promotion/cash'),
  2: ofMall(2, 'balance', '/plugins/pages/assets/balance/list?type=2'),
  3: { getConfig: cloudStockAccountApi.payoutSetting, submitApi: cloudStockAccountApi.withdraw.reply },
  4: {
    getConfig: incomeManagerApi.payoutSetting,
    submitApi: incomeManagerApi.withdraw.reply,
    records: '/plugins/pages/assets/balance/list?type=10',
  },
}
