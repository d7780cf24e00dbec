import decorateGoodsComment from '@/decorate/blocks/decorateGoodsComment.vue'
import decorateGoodsInfo from '@/decorate/blocks/decorateGoodsInfo.vue'
import decorateGoodsParse from '@/decorate/blocks/decorateGoodsParse.vue'
import { navigationTypes } from '@/decorate/page'
import type { DiyBlock } from '@/decorate/types'
import { mallApi } from '@/utils/api'
import type { DiyPage } from '@/utils/api/records/decoration'
import { safeParseJSON } from '@/utils/values/data'

/** Blocks that only goods pages have: each gets the goods as `detail`. */
export const goodsBlocks = {
  'goods-info': decorateGoodsInfo,
  'goods-comment': decorateGoodsComment,
  'goods-parse': decorateGoodsParse,
}

const card = { marginTop: '10px', aroundMargin: '12px', boxBg: '#fff' }

/** The page of a mall that has never decorated it. */
const plainNav = { funcListItem: { type: 'nav' }, data: { styleChoose: 2 } }
const plainBlocks = Object.keys(goodsBlocks).map((type) => ({
  funcListItem: { type },
  isShow: true,
  computedStyle: card,
}))

const typeOf = (block?: Partial<DiyBlock> | null) => block?.funcListItem?.type ?? ''

/** How the mall has composed the pages of its goods. Whatever else stands there, they say what is sold. */
export async function goodsDecoration(): Promise<DiyPage> {
  const page = await mallApi.index.diyIndex({ template: 'goods_detail' })
  const blocks = safeParseJSON<(Partial<DiyBlock> | null)[]>(page?.content, [])
  if (blocks.some((block) => typeOf(block) === 'goods-info')) return page
  const [nav, ...others] = navigationTypes.includes(typeOf(blocks[0])) ? blocks : [plainNav, ...blocks]
  const added = others.length ? plainBlocks.slice(0, 1) : plainBlocks
  return { ...page, content: JSON.stringify([nav, ...added, ...others]) }
}
