/*
 * Sets up the transfer of consumer coupons between members; the account supplies the name, the
 * kinds and the fee.
 */
import { defineMemberTransfer } from '@/modules/transfer/defineMemberTransfer'
import { consumerCouponApi } from './api'

export default defineMemberTransfer({
  title: (name) => `${name || '消费券'}转账`,
  async load() {
    const { config, typeArr } = await consumerCouponApi.account()
    return { name: config.custom_name || '消费券', kinds: typeArr, fee: config.transfer_percentage }
  },
  send: consumerCouponApi.transfer.reply,
})
