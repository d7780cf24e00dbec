import { block, card, nav } from './block'

/** Where people choose the restaurant chain that they order from. */
export function mealsPage() {
  return [
    nav({ name: '大牌点餐', mainPage: { defColor: '#f5f6f8', paddingBottom: '12px' } }),
    block(
      'img-ad',
      { imgAdArr: [{ imgUrl: 'banner/meals-plain.svg' }] },
      { spaceStyle: { margin: '10px 12px 0' }, searchIpts: { borderRadius: '10px' } },
    ),
    block('brand-food', {}, card),
  ]
}
