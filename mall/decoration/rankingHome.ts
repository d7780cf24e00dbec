import type { ActiveItem } from '@/decorate/registry'
import type decoratePublicRankingActivity from '@/routes/customAddons3/PublicRanking/decoratePublicRankingActivity.vue'
import { block, card, link, nav } from './block'

type ActivityTab = ActiveItem<typeof decoratePublicRankingActivity>

/** The home of goods whose buyers queue for rewards. */
export function rankingHome() {
  const places: ActivityTab = {
    funcListItem: { type: 'public-ranking-activity' },
    isShow: true,
    data: { headInfo: { route: '/customAddons3/PublicRanking/publicRankingDetail' } },
    computedStyle: {},
  }
  return [
    nav({
      name: '公排奖励',
      mainPage: { defColor: '#fff3e8', paddingBottom: '12px' },
      share: { title: '买好物，排队领奖励', desc: '每一单都有机会' },
    }),
    block('search', { placeholder: '搜索活动商品' }),
    block(
      'carousel-img',
      { imgAdArr: [{ imgUrl: 'banner/fruit.svg', url: link('/customAddons3/PublicRanking/goodsList') }] },
      { spaceStyle: { margin: '6px 12px 0' } },
    ),
    places,
    block('public-ranking', { titleRadio: true, title: '排队有礼' }, card),
  ]
}
