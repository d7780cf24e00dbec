import type { Visit } from '../engine'
import { catalogue } from '../stock/goods/goods'
import { block, card, entries, goodsLink, invitationPopup, link, nav, open } from './block'

const categories: [name: string, picture: string][] = [
  ['茶饮', 'tin-sage'],
  ['厨房', 'casserole-clay'],
  ['居家', 'lamp-cream'],
  ['服饰', 'shirt-mist'],
  ['护肤', 'serum-amber'],
  ['食品', 'fruit-amber'],
  ['文具', 'notebook-walnut'],
  ['数码', 'headphones-charcoal'],
  ['户外', 'basket-sand'],
]

const tabs: [title: string, subTitle: string, categoryId: number][] = [
  ['精选', '大家都在买', 0],
  ['茶饮', '一杯好茶', 1],
  ['居家', '把家点亮', 3],
  ['护肤', '温和有效', 5],
]

const category = (id: number) => `/pages/menu/index?classificationArray=${id}`
const campaigns = [
  { picture: 'seckill', route: '/plugins3/Seckill/seckillList' },
  { picture: 'group', route: '/plugins/group_buy/index' },
  { picture: 'fruit', route: category(6) },
  { picture: 'outdoor', route: category(9) },
]
const offers = [
  { picture: 'coupon', route: '/plugins4/newCoupon/index' },
  { picture: 'home', route: category(3) },
]

/** The shop's front: what is new, what sells, and a way to everything else. */
export function homePage(visit: Visit) {
  const shop = visit.of(catalogue)
  const best = (categoryId: number, count: number) =>
    shop.search({ categoryId, sort: 'sales' }).slice(0, count).map(goodsLink)

  return [
    nav({
      name: '青禾生活馆',
      locationStyle: 1,
      mainPage: { defColor: '#f5f6f8', imgUrl: 'diy/ground/home.svg', paddingBottom: '12px' },
      share: { title: '青禾生活馆', desc: '好好生活，慢慢挑选', appletImg: '/static/mall/share.svg' },
    }),
    invitationPopup,
    block('search', { placeholder: '搜索龙井、炖锅、亚麻衬衫' }),
    block(
      'carousel-img',
      {
        imgAdArr: [
          { imgUrl: 'banner/tea.svg', url: link(category(1)) },
          { imgUrl: 'banner/kitchen.svg', url: link(category(2)) },
          { imgUrl: 'banner/skin.svg', url: link(category(5)) },
        ],
      },
      { spaceStyle: { margin: '6px 12px 0' } },
    ),
    block(
      'button-group',
      {
        iconList: [
          ...categories.map(([btnText, picture], index) => ({
            btnText,
            imgUrl: `icon/${picture}.svg`,
            link_params: link(category(index + 1)),
          })),
          {
            btnText: '全部应用',
            imgUrl: 'icon/all.svg',
            link_params: link('/dev/apps'),
          },
        ],
        buttonData: { shape: 'circle', single_line: 5 },
      },
      open,
    ),
    block(
      'placard',
      {
        dataShow: {
          selected: 2,
          diy: {
            text: '元旦假期照常发货，全场满 99 元包邮，鲜果礼盒由产地直发',
            clickType: 1,
          },
        },
        iconSel: { selected: 1, system: { selected: 0, imgs: ['placard/sound_sel'] } },
      },
      { spaceStyle: { margin: '4px 12px 0' } },
    ),
    block(
      'commodity-group',
      {
        title: '今日上新',
        typeIndex: 2,
        moreUrl: link('/plugins/pages/goods/list?sort_type=new'),
        goods: shop.search({ sort: 'new' }).slice(0, 6).map(goodsLink),
      },
      { ...open, spacing: '8px' },
    ),
    block(
      'img-ad',
      {
        typeIndex: 1,
        spaceInfo: [{ value: 8 }],
        imgAdArr: entries(2, campaigns).map(({ picture, route }) => ({
          imgUrl: `banner/${picture}-tile.svg`,
          url: link(route),
        })),
      },
      { spaceStyle: { margin: '8px 8px 0' }, searchIpts: { borderRadius: '10px' } },
    ),
    block(
      'commodity-group',
      { title: '茶席与厨房', typeIndex: 0, goods: best(2, 3) },
      { ...card, spacing: '0px' },
    ),
    block(
      'img-ad',
      {
        imgAdArr: entries(1, offers).map(({ picture, route }) => ({
          imgUrl: `banner/${picture}-strip.svg`,
          url: link(route),
        })),
      },
      { spaceStyle: { margin: '10px 12px 0' }, searchIpts: { borderRadius: '10px' } },
    ),
    block(
      'commodity-group-tab',
      {
        goodList: tabs.map(([title, subTitle, categoryId]) => ({
          data: { title, subTitle, goods: best(categoryId, 20) },
          computedStyle: { ...open, spacing: '8px' },
        })),
        isShowSubTitle: true,
      },
      { containStyle: { marginTop: '6px' } },
    ),
  ]
}
