/*
 * Lists the goods that members buy again.
 */
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { circleDistributionApi } from '../api'

export default defineGoodsList({ title: '复购商品', list: circleDistributionApi.repurchaseGoods })
