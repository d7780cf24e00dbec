import { block, card, nav } from './block'

/** Every goods' own page: the picture begins under the bar, which names the goods once it is scrolled. */
export function goodsDetail() {
  return [
    nav({ styleChoose: 2, mainPage: { defColor: '#f5f6f8', paddingBottom: '12px' } }),
    block('goods-info', {}, card),
    block('goods-comment', { title: '商品评价' }, card),
    block('goods-parse', { title: '商品详情' }, card),
  ]
}
