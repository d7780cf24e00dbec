/*
 * Shows the gift packages as cards, ten per request, and passes the id of the chosen one on to the
 * page where its goods are picked.
 */
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { giftPackageApi } from './api'

const usualPicture = '/addons/CloudStock/price_difference_gift_package.png'

export default defineGoodsList({
  title: '差价礼包',
  list: giftPackageApi.packages,
  limit: 10,
  emptyText: '暂无礼包',
  // The number 0 as `pic_type` brings the shared picture; other values show the package's own
  // `pic`.
  card: ({ name, price, pic_type, pic }) => ({
    picture: pic_type === 0 ? static_img_url(usualPicture) : pic,
    title: name,
    price,
  }),
  link: ({ id }) => formatAddress({ route: './choose/index', query: { id } }),
  button: '选择商品',
})
