import { subsidyApi } from '@/routes/plugins3/AgriculturalSubsidies/SubsidyCenter/api'
import { answer } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { subsidiesOf, subsidyPercent } from '../../stock/money/subsidies'
import { sumOf } from '../../stock/people/teamOrders'

sample('/plugins3/AgriculturalSubsidies/SubsidyCenter/index', {}, { title: '补贴中心', as: 'promoter' })

answer(subsidyApi.summary, (_, visit) => {
  const subsidies = subsidiesOf(visit)
  const sum = (isPaid: boolean) =>
    sumOf(
      subsidies.filter((subsidy) => subsidy.isPaid === isPaid),
      ({ subsidy }) => subsidy,
    )
  return {
    total_subsidy: priceText(sum(true) + sum(false)),
    paid_subsidy: priceText(sum(true)),
    unpaid_subsidy: priceText(sum(false)),
  }
})

answer(subsidyApi.subsidies, ({ status, ...page }, visit) =>
  paged(
    subsidiesOf(visit)
      .filter(({ isPaid }) => status === undefined || isPaid === (status === 1))
      .map(({ order, lines, cents, subsidy, isPaid }) => ({
        order_no: order.no,
        goods: lines.map(({ name, picture, count }) => ({ goods_name: name, pic_url: picture, num: count })),
        goods_price: priceText(cents),
        subsidy_ratio: subsidyPercent,
        subsidy_money: priceText(subsidy),
        status_text: isPaid ? '已发放' : '待发放',
        created_at: timeText(order.createdAt),
      })),
    page,
  ),
)
