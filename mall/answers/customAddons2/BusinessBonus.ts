import type { UpgradeGoodsItem } from '@/routes/customAddons2/BusinessBonus/upgradeGoods'
import { sample } from '../../engine/samples'

const goods: UpgradeGoodsItem[] = [
  {
    id: 1,
    store_id: 1,
    goods_name: '手工拉坯马克杯',
    cover_pic: '/static/goods/mug-mist.svg',
    price: '128.00',
    original_price: '158.00',
  },
  {
    id: 2,
    store_id: 1,
    goods_style: 2,
    goods_name: '正山小种 松烟香',
    cover_pic: '/static/goods/tin-terracotta.svg',
    price: '98.00',
  },
]
sample('/customAddons2/BusinessBonus/shopList', {
  upgrade_type: 2,
  upgrade_method: 2,
  level: 5,
  goods_list: JSON.stringify(goods),
})
