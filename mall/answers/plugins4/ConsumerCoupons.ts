/*
 * Shows what the visitor holds in two coupon accounts of the side wallet and sends coupons from
 * one of them to another member. The keys of kinds are both the account names in the wallet and
 * the types a transfer may name.
 */
import { consumerCouponApi } from '@/routes/plugins4/ConsumerCoupons/api'
import { answer, refuse } from '../../engine'
import { priceText, readCents } from '../../engine/format'
import { sample } from '../../engine/samples'
import { giveToMember, sideAccounts, sideWallet } from '../../stock/money/sideAccounts'

sample('/plugins4/ConsumerCoupons/transferMoney', {}, { title: '消费券转账' })

/** By account. */
const kinds = { consumerCoupon: '通用消费券', redPacket: '红包消费券' }
/** Taken from what is sent, in per cent. */
const fee = 2

answer(consumerCouponApi.account, (_, visit) => ({
  config: { custom_name: sideAccounts.consumerCoupon, transfer_percentage: fee },
  typeArr: Object.entries(kinds).map(([type, name]) => ({
    type,
    name,
    money: priceText(visit.of(sideWallet).holds(visit.user.user_id, type)),
  })),
}))
answer(consumerCouponApi.transfer, ({ type, num, tonum }, visit) => {
  // Checked first, so that giveToMember gets no account outside kinds.
  if (!(type in kinds)) refuse('请选择转出类型')
  const amount = readCents(num)
  return giveToMember({ account: type, amount, tonum, fee, reason: '消费券转账' }, visit)
})
