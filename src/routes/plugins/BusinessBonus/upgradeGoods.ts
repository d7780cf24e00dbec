import { formatAddress } from '@/platform/pages'
import type { BusinessLevelRecord } from './api'

const GoodsOwner = { mall: 1, stores: 2 } as const
const GoodsChoice = { any: 1, named: 2 } as const

const shops = new Map<number | string, string>([
  [GoodsOwner.mall, '/pages/menu/index'],
  [GoodsOwner.stores, '/plugins2/Store/store/storeindex'],
])

/** Where a member buys what lifts them to a level. */
export function upgradeGoodsPage(level: BusinessLevelRecord) {
  const { buy_goods_upgrade_type: owner = 0, buy_goods_upgrade_method: choice, goods_list = [] } = level
  const shop = shops.get(owner)
  if (!shop || choice !== GoodsChoice.named) return choice === GoodsChoice.any ? shop : undefined
  return formatAddress({
    route: '/customAddons2/BusinessBonus/shopList',
    query: {
      upgrade_type: owner,
      upgrade_method: choice,
      level: level.level,
      goods_list: JSON.stringify(goods_list),
    },
  })
}
