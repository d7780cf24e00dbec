import { h } from 'vue'
import { Tag as VanTag } from 'vant'
import CartButton from '@/components/goodsAttr/CartButton.vue'
import { liveData } from '@/decorate/liveData'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { toast } from '@/platform/toast'
import type { PageList } from '@/utils/api/records/page'
import { withQuery } from '@/utils/page/withQuery'
import type { PageRequest } from '@/utils/server/pagedReply'
import { safeParseJSON } from '@/utils/values/data'
import { moneyText } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { productGiftApi, type GiftGoodsRow } from './api'

/** The query's `source`: a block's goods that come with gifts, or the gifts that come with one goods. */
const ofBlock = '1'

/** In their order, without those that are no longer sold. */
async function goodsWithGifts(ids: number[], { page, limit }: PageRequest): Promise<PageList<GiftGoodsRow>> {
  const wanted = ids.slice((page - 1) * limit, page * limit)
  if (!wanted.length) return { list: [] }
  const found: Record<string, GiftGoodsRow> = await liveData({
    component: 'goods',
    identify: 'goods',
    limit,
    id: JSON.stringify(wanted),
  })
  return { list: wanted.flatMap((id) => found?.[id] ?? []), page_count: Math.ceil(ids.length / limit) }
}

export default withQuery({ source: '', goods_id: '' }, ({ source, goods_id }) => {
  const ids = [safeParseJSON<number[]>(goods_id, [])].flat()
  const cart = (goods: GiftGoodsRow) => h(CartButton, { goods, onAdded: () => toast('添加成功') })
  return defineGoodsList({
    title: '赠送商品',
    list: async (page: PageRequest) =>
      source === ofBlock ? goodsWithGifts(ids, page) : { list: await productGiftApi.gifts({ goods_id }) },
    limit: 10,
    emptyText: '暂无数据',
    card: ({ gift_num, ProductGift, member_price_is_show, ...goods }) => ({
      picture: goods.cover_pic,
      caption: `赠送商品数：${(source === ofBlock ? ProductGift?.gift_num : gift_num) ?? ''}`,
      title: goods.goods_name,
      notes: [told`已售${goods.sales_num}`],
      price: goods.price,
      symbol: '¥',
      hidesZeroCents: true,
      listPrice: member_price_is_show ? undefined : goods.original_price,
    }),
    link: ({ id }) => mallGoodsPage(id),
    parts: {
      strip: ({ member_price_is_show, member_price }) =>
        h('p', member_price_is_show ? [h(VanTag, () => 'VIP'), ` ${moneyText(member_price)}`] : []),
      ...(source === ofBlock && { action: cart }),
    },
  })
})
