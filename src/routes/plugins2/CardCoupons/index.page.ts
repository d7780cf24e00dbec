import { defineCardList } from '@/editions/cardCoupons/defineCardList'
import { withQuery } from '@/utils/page/withQuery'

/** The cards that came with the goods of an order. */
export default withQuery({ type: '' }, ({ type }) => defineCardList('我的卡券', type))
