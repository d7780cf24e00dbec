import type { Visit } from '../engine'
import { catalogue } from '../stock/goods/goods'
import { block, card, goodsLink, link, nav, open } from './block'

export const planningRoute = '/plugins/pages/diy_page/detail?id=5'

/** What the mall offers to whoever wants a happy event planned. */
export function planningPage(visit: Visit) {
  const gifts = visit.of(catalogue).search({ sort: 'sales' }).slice(0, 4)
  return [
    nav({ name: '喜事策划', mainPage: { defColor: '#fff1f4', paddingBottom: '12px' } }),
    block(
      'img-ad',
      { imgAdArr: [{ imgUrl: 'banner/feast-plain.svg' }] },
      { spaceStyle: { margin: '10px 12px 0' }, searchIpts: { borderRadius: '10px' } },
    ),
    block(
      'graphic-details',
      {
        content:
          '<p><b>您的需求已收到</b></p><p>策划师会在一个工作日内致电，与您确认日期、场地和预算，随后送上完整方案。</p>',
      },
      { searchBox: '#fff', searchIpts: { padding: '4px 16px' } },
    ),
    block('commodity-group', { title: '喜礼推荐', typeIndex: 2, goods: gifts.map(goodsLink) }, open),
    block(
      'button-group',
      {
        iconList: [
          {
            btnText: '修改需求',
            imgUrl: 'icon/note.svg',
            link_params: link('/customDesigns/Brenquil/Brenquil/basic-information'),
          },
          { btnText: '更多喜礼', imgUrl: 'icon/gift.svg', link_params: link('/plugins/pages/goods/list') },
        ],
        buttonData: { shape: 'circle', single_line: 2 },
      },
      card,
    ),
  ]
}
