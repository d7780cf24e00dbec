/*
 * Answers the home page and monthly report of the cloud stock pages and registers their samples.
 * The home page is left to agentHome, while the report groups the caller's earned stock rewards by
 * month and splits each month into settled and frozen money.
 */
import { cloudStockTwoApi } from '@/routes/plugins2/CloudStockTwo/api'
import { answer } from '../../engine'
import { priceText, readCents } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { agentHome } from '../../stock/people/agentHome'
import { stockRewards } from '../../stock/money/stockRewards'
import { sumOf } from '../../stock/people/teamOrders'

const folder = '/plugins2/CloudStockTwo'

sample(`${folder}/index`, {}, { title: '云库存二代' })
sample(`${folder}/balance`)
sample(`${folder}/capitalDetails`)
sample(`${folder}/myReport`)
sample(`${folder}/myInventory`)
sample(`${folder}/replenish`, { goods_id: 3 })
sample(`${folder}/distribution`, { goods_id: 3 })
sample(`${folder}/pickUpGoods`, { goods_id: 3 })
sample(`${folder}/inventoryDetails`, { goods_id: 3 })
sample(`${folder}/extractGoods`)
sample(`${folder}/viewLogistics`, { id: 63 })
sample(`${folder}/mySuppliers`)
sample(`${folder}/wholesalerManage`)
sample(`${folder}/setIdentity`)
sample(`${folder}/deliverySuccess`, { type: 'setIdentity' })

answer(cloudStockTwoApi.index, (_, visit) => agentHome(visit))

answer(cloudStockTwoApi.report, (page, visit) => {
  // Amounts are read back into cents so that the sums below add whole numbers.
  const earned = stockRewards.earned.records(visit).map(({ time, amount, isSettled }) => ({
    month: time.slice(0, 7),
    cents: readCents(amount),
    isSettled,
  }))
  // The Set leaves each month once. Year-first text sorts in order of time, so reversing it puts
  // the latest month on top.
  const months = [...new Set(earned.map(({ month }) => month))].sort().reverse()
  return paged(
    months.map((month) => {
      const ofMonth = earned.filter((reward) => reward.month === month)
      // Frozen is what remains of the total: 1200 settled and 300 unsettled cents make 1500 in
      // all, 300 of it frozen.
      const settled = sumOf(ofMonth, ({ cents, isSettled }) => (isSettled ? cents : 0))
      const total = sumOf(ofMonth, ({ cents }) => cents)
      return {
        month,
        agent_price: priceText(settled),
        agent_frozen_price: priceText(total - settled),
        agent_total_price: priceText(total),
      }
    }),
    page,
  )
})
