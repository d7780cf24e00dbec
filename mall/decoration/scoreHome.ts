import { formatAddress } from '@/platform/pages'
import { block, link, nav, open } from './block'

const shelves = [
  { id: 7, name: '文具好物', icon: 'notebook' },
  { id: 9, name: '户外随行', icon: 'bottle' },
  { id: 1, name: '茶饮', icon: 'tea' },
]

/** The home of goods that are had for points. */
export function scoreHome() {
  return [
    nav({ name: '积分商城', mainPage: { defColor: '#f5f6f8' } }),
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/points.svg', url: link('/plugins/pages/assets/currency/index') }] },
      { spaceStyle: { margin: '0 12px' } },
    ),
    block(
      'button-group',
      {
        iconList: shelves.map(({ id, name, icon }) => ({
          btnText: name,
          imgUrl: `icon/${icon}.svg`,
          link_params: link(
            formatAddress({ route: '/plugins/score_mall/cateList', query: { cate_id: id, title: name } }),
          ),
        })),
        buttonData: { shape: 'circle', single_line: 3 },
      },
      open,
    ),
    block(
      'score-list',
      { titleRadio: true, title: '积分好礼', listType: 1, listShow: true },
      { sizeInfos: { aroundMargin: '12px', marginBottom: '12px', marginTop: '7px', spacing: '12px' } },
    ),
  ]
}
