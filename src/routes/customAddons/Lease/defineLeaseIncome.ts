import { leaseApi } from '@/editions/lease/leaseApi'
import { tabBar } from '@/components/tabBar'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf, signed } from '@/modules/records/recordParts'
import { static_img_url } from '@/utils/mall/mall'
import { LeaseCapital, leaseIncomeApi } from './api'

const entry = (text: string, page: string, picture: string) => ({
  text,
  route: `/customAddons/Lease/${page}`,
  icon: static_img_url(`/addons/Lease/${picture}_unselected.png`),
  chosenIcon: static_img_url(`/addons/Lease/${picture}_selected.png`),
})

const withTabBar = tabBar(() => [entry('收益', 'index', 'income'), entry('积分', 'points', 'points')])

/** What a member earns by lease orders, in money or in points. */
export function defineLeaseIncome(type: LeaseCapital) {
  const inMoney = type === LeaseCapital.money
  return withTabBar(
    defineLedger({
      title: '租赁',
      info: leaseApi.account,
      head: ({ froze_commission = 0, commission = 0, score = 0 }) => ({
        person: false,
        figures: inMoney
          ? [
              { title: '未结算', value: froze_commission, meanwhile: '0' },
              { title: '已结算', value: commission, meanwhile: '0' },
            ]
          : [{ title: '已获得积分', value: score, meanwhile: '0' }],
      }),
      tabs: [
        { name: '已结算', query: { type, status: 1 } },
        { name: '未结算', query: { type, status: 0 } },
      ],
      list: leaseIncomeApi.capital,
      emptyText: '暂无明细',
      row: ({ conUser, change_type, ...reward }) => ({
        person: personOf(conUser),
        lines: {
          下单时间: reward.order_time,
          订单编号: reward.order_no,
          支付金额: reward.pay_money,
          奖励类型: reward.capital_text,
          奖励账期: inMoney && change_type !== 'add' ? undefined : reward.desc,
          [inMoney ? '奖励金额' : '奖励积分']: signed(change_type, reward.change_num),
        },
      }),
    }),
  )
}
