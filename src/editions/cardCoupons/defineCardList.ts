import { askModal } from '@/platform/modal'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { cardApi, CardKind, CardState, type CardCoupon } from './api'

/** A kind that this release doesn't know has none. */
const uses: Partial<Record<number, { name: string; question: string }>> = {
  [CardKind.points]: { name: '充入购物卡', question: '确定充入购物卡吗？充入后，卡内金额可在购物时抵扣' },
  [CardKind.pack]: { name: '打开礼包', question: '确定打开礼包吗？礼包内的卡券将放入“我的卡券”' },
}

async function use({ id }: CardCoupon, question: string) {
  if (!(await askModal({ content: question }))) return undefined
  await cardApi.use({ id }, { showDone: true })
  return 'changed'
}

/** The cards that a person has, of one kind or of all. */
export function defineCardList(title: string, type: string | number = '') {
  return defineLedger({
    title,
    list: cardApi.list,
    query: { type },
    tabs: [
      { name: '待使用', query: { status: CardState.unused } },
      { name: '已使用', query: { status: CardState.used } },
      { name: '已失效', query: { status: CardState.lapsed } },
    ],
    row(card) {
      const way = card.status === CardState.unused && uses[card.kind]
      return {
        title: card.name,
        time: `有效期至：${card.expired_at ?? ''}`,
        amount: card.value === undefined ? undefined : { text: String(card.value) },
        lines: { 可充入: card.zone_name, 礼包内含: card.cards?.join('、') },
        actions: way ? [{ name: way.name, run: () => use(card, way.question) }] : [],
      }
    },
    emptyText: '暂无卡券',
  })
}
