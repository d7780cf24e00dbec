import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { withQuery } from '@/utils/page/withQuery'
import { partnerDistributorApi } from '../api'

/** What the agents of a region buy, by the id of their agency. */
export default withQuery({ id: 0, regional_level: 0 }, (query) =>
  defineGoodsList({ title: '代理商品', list: partnerDistributorApi.goods, query, limit: 10 }),
)
