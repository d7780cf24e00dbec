/*
 * Shows the fun mall's goods below a grid of its categories. A tile opens `cateList`, which takes
 * the category's id for its query and the name for its title.
 */
import { h } from 'vue'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import TileGrid from '@/modules/records/TileGrid.vue'
import { formatAddress } from '@/platform/pages'
import { funMallApi, type FunCategory } from './api'
import { funGoods } from './funGoods'

const tileOf = ({ id, name, pic_url }: FunCategory) => ({
  name,
  icon: pic_url ?? 'apps-o',
  opens: formatAddress({ route: '/plugins4/FunMall/cateList', query: { cate_id: id, title: name } }),
})

export default defineGoodsList({
  ...funGoods,
  title: '趣味商城',
  info: funMallApi.categories,
  // Without categories the panel is left out, so no empty grid appears.
  panel: ({ list = [] }) => (list.length ? h(TileGrid, { tiles: list.map(tileOf) }) : undefined),
})
