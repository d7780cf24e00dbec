import { slice } from '../engine'
import { dayMs } from '../engine/format'
import { demoPeople } from './people'
import { wallet } from './wallet'

/** The accounts beside balance and points, by the names under which people see them; counted in hundredths. */
export const sideAccounts = {
  currency: '爱心豆',
  asset: '资产通',
  redPacket: '红包',
  coin: '瓶盖币',
  bottle_coupon: '瓶券',
  quota: '瓶券额度',
  drip: '水滴',
  bottle: '许愿瓶',
  goods: '货款',
  income: '收益',
  cloudStock: '云仓货款',
  consumerCoupon: '消费券',
  plovi_bei: 'Plovi贝',
  plovi_value: 'Plovi值',
  freeze_plovi_value: '冻结Plovi值',
} as const
export type SideAccount = keyof typeof sideAccounts

/** The wallet with what people have in these accounts. */
export const sideWallet = slice((mall) => {
  const accounts = mall.of(wallet)
  const { shopper, promoter } = demoPeople
  for (const { user_id } of [shopper, promoter]) {
    Object.keys(sideAccounts).forEach((account, index) => {
      for (let month = 3; month > 0; month -= 1) {
        const time = mall.now() - (month * 30 - index) * dayMs
        accounts.credit(user_id, account, 4000 + index * 350 + month * 600, '活动奖励', {
          kind: 'gift',
          time,
        })
      }
    })
  }
  return accounts
})
