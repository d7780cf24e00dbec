import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { promotionApi, teamApi } from './api'
import { customerFigures, customerOrderRow, customerRow } from './customers'

const isFigure = (type: string): type is keyof typeof customerFigures => type in customerFigures

/** Who stands behind a figure of the promotion centre, or what they have bought; level 0 means the promoter's own customers. */
export default withQuery({ type: '', level: '1' }, ({ type, level: place }) => {
  const level = Number(place) === 0 ? 1 : 2
  const { title, counts } = isFigure(type) ? customerFigures[type] : { title: '我的客户', counts: 1 as const }
  if (!counts) {
    return defineLedger({
      title,
      list: teamApi.orders,
      query: { level },
      row: (order, { is_hide_mobile }) => customerOrderRow(order, is_hide_mobile === 1),
    })
  }
  return defineLedger({
    title,
    list: promotionApi.myCustomerList,
    query: { level, keyword: '', type: counts },
    row: (customer, { is_hide_mobile }) => customerRow(customer, is_hide_mobile === 1),
  })
})
