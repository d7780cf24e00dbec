import { equalSubsidyApi, SettleFilter } from '@/routes/customAddons2/EqualSubsidy/api'
import { answer, slice } from '../engine'
import { priceText } from '../format'
import { paged } from '../paging'
import { SeededRandom } from '../random'
import { sample } from '../samples'

sample('/customAddons2/EqualSubsidy/index', {}, { title: '平级补贴' })

const dayMs = 86_400_000

const subsidies = slice((mall) => {
  const random = new SeededRandom(15)
  return Array.from({ length: 47 }, (_, index) => {
    const isSettled = index > 12
    return {
      cents: random.between(5, 90) * 100,
      order_no: `PB20261${String(98_000 - index * 37).padStart(6, '0')}`,
      settle_status: isSettled ? 1 : 0,
      settle_status_text: isSettled ? '已结算' : '未结算',
      score: random.between(0, 20),
      digital: '0.00',
      reward_type_text: random.pick(['一级平级', '二级平级']),
      source_text: random.pick(['青禾商城订单', '门店订单']),
      created_at: Math.floor((mall.now() - index * 1.7 * dayMs) / 1000),
    }
  })
})

answer(equalSubsidyApi.getEqualInfo, (_, visit) => {
  const rows = visit.of(subsidies)
  const total = (settled: number) => {
    const counted = rows.filter((row) => row.settle_status === settled)
    return {
      commission: priceText(counted.reduce((sum, { cents }) => sum + cents, 0)),
      score: counted.reduce((sum, { score }) => sum + score, 0),
    }
  }
  return {
    total_commission: total(1).commission,
    total_score: total(1).score,
    total_digital: '0.00',
    total_unsettle_commission: total(0).commission,
    total_unsettle_score: total(0).score,
    total_unsettle_digital: '0.00',
  }
})

answer(equalSubsidyApi.getEqualList, ({ settle_status, ...page }, visit) => {
  const wanted = { [SettleFilter.unsettled]: 0, [SettleFilter.settled]: 1 }[Number(settle_status)]
  const rows = visit.of(subsidies).filter((row) => wanted === undefined || row.settle_status === wanted)
  return paged(
    rows.map(({ cents, ...row }) => ({ ...row, commission: priceText(cents) })),
    page,
  )
})
