import decorateGoodsComment from '@/decorate/blocks/decorateGoodsComment.vue'
import decorateGoodsInfo from '@/decorate/blocks/decorateGoodsInfo.vue'
import decorateGoodsParse from '@/decorate/blocks/decorateGoodsParse.vue'

/** Blocks that only goods pages have: each gets the goods as `detail`. */
export const goodsBlocks = {
  'goods-info': decorateGoodsInfo,
  'goods-comment': decorateGoodsComment,
  'goods-parse': decorateGoodsParse,
}

const card = { marginTop: '10px', aroundMargin: '12px', boxBg: '#fff' }

/** The page of a mall that has never decorated it. */
export const plainPage = JSON.stringify([
  { funcListItem: { type: 'nav' }, isShow: true, data: { styleChoose: 2 } },
  ...Object.keys(goodsBlocks).map((type) => ({ funcListItem: { type }, isShow: true, computedStyle: card })),
])
