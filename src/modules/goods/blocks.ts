import decorateGoodsComment from '@/decorate/blocks/decorateGoodsComment.vue'
import decorateGoodsInfo from '@/decorate/blocks/decorateGoodsInfo.vue'
import decorateGoodsParse from '@/decorate/blocks/decorateGoodsParse.vue'
import { mallApi } from '@/utils/api'

/** Blocks that only goods pages have: each gets the goods as `detail`. */
export const goodsBlocks = {
  'goods-info': decorateGoodsInfo,
  'goods-comment': decorateGoodsComment,
  'goods-parse': decorateGoodsParse,
}

const card = { marginTop: '10px', aroundMargin: '12px', boxBg: '#fff' }

/** The page of a mall that has never decorated it. */
const plainPage = JSON.stringify([
  { funcListItem: { type: 'nav' }, isShow: true, data: { styleChoose: 2 } },
  ...Object.keys(goodsBlocks).map((type) => ({ funcListItem: { type }, isShow: true, computedStyle: card })),
])

/** How the mall has composed the pages of its goods. */
export async function goodsDecoration() {
  const page = await mallApi.index.diyIndex({ template: 'goods_detail' })
  const blocks: unknown = JSON.parse(page?.content || '[]')
  return Array.isArray(blocks) && blocks.length ? page : { ...page, content: plainPage }
}
