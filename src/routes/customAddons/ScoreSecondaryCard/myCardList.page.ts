import { h } from 'vue'
import PageHead from '@/components/PageHead.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { CardStatus, scoreCardApi } from './api'
import HeldScoreCard from './HeldScoreCard.vue'

/** Stays where it is while the cards scroll. */
const drawShopWay = () =>
  h('img', {
    src: static_img_url('/addons/ScoreSecondaryCard/card_selection.png'),
    alt: '选购次卡',
    style: 'display: block; width: 100%',
    onClick: () => openPage('./cardList'),
  })

export default defineLedger({
  title: '我的次卡',
  panel: () => h('div', h(PageHead, drawShopWay)),
  tabs: [
    { name: '可使用', query: { type: CardStatus.usable } },
    { name: '已过期', query: { type: CardStatus.expired } },
    { name: '已失效', query: { type: CardStatus.invalid } },
  ],
  list: scoreCardApi.held,
  limit: 10,
  reload: 'list',
  key: ({ id }) => id,
  row: (held) =>
    h(HeldScoreCard, {
      held,
      onClick: () => openPage('./myCardDetail', { id: held.card?.id, user_card_id: held.id }),
    }),
})
