import { consumerCouponApi } from '@/routes/plugins4/ConsumerCoupons/api'
import { answer, refuse } from '../../engine'
import { priceText } from '../../engine/format'
import { sample } from '../../engine/samples'
import { people } from '../../stock/people'
import { sideAccounts, sideWallet } from '../../stock/sideAccounts'
import { perCent } from '../../stock/teamOrders'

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
  const cents = Math.round(Number(num) * 100)
  if (!(type in kinds) || !(cents > 0)) refuse('请输入正确的数量')
  const receiver = visit.of(people).byId(Number(tonum)) ?? refuse('会员不存在')
  if (receiver === visit.user) refuse('不能转给自己')
  const accounts = visit.of(sideWallet)
  accounts.debit(visit.user.user_id, type, cents, '消费券转账', { kind: 'transfer' })
  accounts.credit(receiver.user_id, type, cents - perCent(cents, fee), '消费券转账', { kind: 'transfer' })
  visit.msg = '转账成功'
  return null
})
