import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { declarationApi } from './api'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineGoodsList({
    title: '报单区',
    list: declarationApi.goods,
    layout: 'grid',
    card: ({ cover_pic, goods_name, price }) => ({
      picture: cover_pic,
      title: goods_name,
      price,
      // Also where the mall has another currency.
      symbol: '¥ ',
    }),
    link: ({ id }) =>
      formatAddress({
        route: '/customAddons2/SuperOrder/DeclarationArea/commodity',
        query: { proId: id },
      }),
  }),
)
