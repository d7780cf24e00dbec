import { openPage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { goodsApi } from '@/utils/api/goods'
import { GoodsType } from '@/utils/api/records/goods'
import type { MenuSource } from './types'

/** The mall's own goods by its categories. */
export const mallSource: MenuSource = {
  tree: () => goodsApi.categoryTree({ cate_id: '' }),
  goods: mallApi.menu.cateGoodsList,
  open({ id, goods_type }) {
    if (goods_type === GoodsType.reservation)
      openPage('/plugins2/reserveService/goodsDetail', { goods_id: id })
    else openPage('/plugins/pages/goods/detail', { proId: id })
  },
  search: '/pages/search/index',
  collect: (query) => mallApi.goods.collect(query, { showLoading: true, showDone: true }),
}
