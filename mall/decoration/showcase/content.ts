import type { Visit } from '../../engine'
import { courseRow } from '../../stock/courses/courseReplies'
import { courses } from '../../stock/courses/courses'
import { catalogue } from '../../stock/goods/goods'
import { liveRooms, liveStates } from '../../stock/liveRooms'
import { noteRow, posts } from '../../stock/people/posts'
import { block, card, goodsLink, link, open } from '../block'
import { planningRoute } from '../planningPage'

const pictures = { spaceStyle: { margin: '10px 12px 0' }, searchIpts: { borderRadius: '10px' } }
const cell = (top: number, left: number, width: number, height: number) => ({
  top: `${top}px`,
  left: `${left}px`,
  width: `${width}px`,
  height: `${height}px`,
})

/** Blocks of pictures, texts and films, and those of partners. */
export function contentBlocks(visit: Visit) {
  const shop = visit.of(catalogue)
  const banner = (name: string, route: string) => ({ imgUrl: `banner/${name}.svg`, url: link(route) })
  const theme = (title: string, imgUrl: string) => ({
    title,
    catImg: { imgUrl: `banner/${imgUrl}.svg`, url: link('/pages/menu/index') },
  })
  return [
    block('title-block', { title: '内容与图片', typeIndex: 3 }),
    block('search', { placeholder: '搜索商品' }),
    block(
      'placard',
      {
        iconSel: { selected: 1, system: { selected: 0, imgs: ['placard/sound_sel'] } },
        dataShow: { selected: 2, diy: { text: '这里的每个模块都可以放到任何装修页面上', clickType: 1 } },
      },
      pictures,
    ),
    block(
      'carousel-img',
      { imgAdArr: [banner('tea', '/pages/menu/index'), banner('kitchen', '/pages/menu/index')] },
      pictures,
    ),
    block('img-ad', { imgAdArr: [banner('invite-strip', '/plugins/distribution/index')] }, pictures),
    block('auxiliary-blank', { height: 8 }),
    block(
      'scroll-nav',
      {
        navList: ['茶饮', '厨房', '居家', '服饰', '护肤', '食品', '文具'].map((title, index) => ({
          title,
          url: link(`/pages/menu/index?classificationArray=${index + 1}`),
        })),
      },
      card,
    ),
    block(
      'img-ad-swiper',
      {
        is3d: true,
        imgAdArr: [
          banner('desk', '/pages/menu/index'),
          banner('outdoor', '/pages/menu/index'),
          banner('food', '/pages/menu/index'),
        ],
      },
      { spaceStyle: { margin: '10px 0 0' }, searchIpts: { borderRadius: '10px', margin: '0 4px' } },
    ),
    block(
      'rubik-cube',
      {
        cubeListInfo: [
          {
            start: { x: 1, y: 1 },
            style: cell(0, 0, 172, 172),
            imgUrl: 'banner/seckill-tile.svg',
            url: link('/plugins3/Seckill/seckillList'),
          },
          {
            start: { x: 2, y: 1 },
            style: cell(0, 179, 172, 82),
            imgUrl: 'banner/points.svg',
            url: link('/plugins/score_mall/index'),
          },
          {
            start: { x: 2, y: 2 },
            style: cell(90, 179, 172, 82),
            imgUrl: 'banner/invite.svg',
            url: link('/plugins/distribution/index'),
          },
        ],
      },
      pictures,
    ),
    block(
      'img-button-group',
      {
        typeIndex: 1,
        spaceInfo: [{ value: 8 }],
        imgAdArr: [
          { ...banner('points-tile', '/plugins/score_mall/index'), btnText: '积分商城' },
          { ...banner('member-tile', '/plugins/pages/center/vipCenter'), btnText: '会员中心' },
        ],
      },
      { spaceStyle: { margin: '10px 8px 0' }, searchIpts: { borderRadius: '10px' } },
    ),
    block(
      'micro-theme',
      {
        themeData: {
          catList: [
            {
              showTwo: true,
              showThree: 0,
              catList: [theme('书桌', 'desk'), theme('野餐', 'outdoor'), theme('餐桌', 'food')],
            },
          ],
        },
      },
      {},
    ),
    block(
      'graphic-details',
      { content: '<p><b>关于我们</b></p><p>青禾生活馆从一间小茶铺开始，慢慢挑选耐用、好看的日常用品。</p>' },
      { searchBox: '#fff', searchIpts: { padding: '4px 16px' } },
    ),
    block('auxiliary-line', { lineStyle: 'dashed' }, open),
    block('video', { uploadVideoUrl: '/static/video/teahouse.mp4', imgUrl: 'banner/tea.svg' }, pictures),
    block(
      'live',
      {
        titleRadio: true,
        title: '直播间',
        statusList: liveStates,
        goods: liveRooms(visit),
      },
      open,
    ),
    block(
      'course',
      {
        titleRadio: true,
        goods: visit
          .of(courses)
          .search({ ids: [1, 2] })
          .map((course) => courseRow(course, visit)),
      },
      card,
    ),
    block(
      'notes-articles',
      {
        titleRadio: true,
        goods: visit
          .of(posts)
          .search({ kind: 'grass' })
          .slice(0, 2)
          .map((post) => noteRow(post, visit)),
      },
      { ...open, spacing: '8px' },
    ),
    block('order-multi-broadcast', { title: '大家都在买', dataNumber: 12, showNumber: 3 }, card),
    block(
      'welfare-project',
      { title: '乡村图书角', luckOrder: 25 },
      { bgColor: '', searchIpts: { margin: '10px 12px 0', borderRadius: '10px' } },
    ),
    block('commodity-group-tab', {
      goodList: [
        {
          data: { title: '茶饮', goods: shop.search({ categoryId: 1 }).slice(0, 2).map(goodsLink) },
          computedStyle: { ...open, spacing: '8px' },
        },
        {
          data: { title: '厨房', goods: shop.search({ categoryId: 2 }).slice(0, 2).map(goodsLink) },
          computedStyle: { ...open, spacing: '8px' },
        },
      ],
    }),
    block(
      'commodity-group',
      { title: '猜你喜欢', typeIndex: 2, goods: shop.search({ sort: 'sales' }).slice(6, 12).map(goodsLink) },
      open,
    ),
    block('title-block', { title: '伙伴服务', typeIndex: 3 }),
    block(
      'morvath-img-ad',
      {
        imgAdArr: [
          {
            imgUrl: 'banner/invite-tile.svg',
            urlInfo: { params: link('/customDesigns/Brenquil/Sarvelle/index') },
          },
        ],
        imgAdArr1: [
          {
            imgUrl: 'banner/feast-tile.svg',
            urlInfo: { params: link('/plugins/pages/goods/list') },
            addPlanningServiceLinkInfo: { params: link(planningRoute) },
          },
        ],
        spaceInfo: [{ value: 8 }],
      },
      { spaceStyle: { margin: '10px 8px 0' }, searchIpts: { borderRadius: '10px' } },
    ),
    block(
      'sarvelle-img-ad',
      { typeSetting: 1, imgAdArr: [banner('member-strip', '/plugins/pages/center/vipCenter')] },
      pictures,
    ),
    block(
      'quillon-ad',
      {
        imgAdArr: [
          {
            imgUrl: 'banner/points-strip.svg',
            url: { open_type: 'web', link: 'https://partner.example.com/mall?from=app' },
          },
        ],
      },
      pictures,
    ),
    block(
      'brevane',
      {
        imgAdArr: [
          {
            imgUrl: 'banner/coupon-strip.svg',
            url: { open_type: 'applet', appid: 'wx0000000000000000', route: 'pages/wash/index' },
          },
        ],
      },
      pictures,
    ),
    block('order-broadcast', {
      dataNumber: 8,
      daysNumber: 7,
      dataType: 1,
      enableClick: true,
      enableJump: true,
    }),
    block(
      'bg-music',
      { voicesUrl: '/static/sound/morning.wav' },
      { broadcastStyle: { top: '10px', right: '10px' } },
    ),
  ]
}
