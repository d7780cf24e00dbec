import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { hasAds } from './adInfo'
import AdOffer from './AdOffer.vue'
import { loveMallApiMap } from './api'
import type { PetPackageOrder } from './api'
import { withNewTabbar } from './newTabbar'
import PetItem from './PetItem.vue'
import { noTexts, reqChageText } from './texts'
import type { TextObj } from './texts'

interface Info {
  texts: TextObj
}

/** A package that a member has got, with what it has paid out and still will. */
function petOrder({ pet, ...order }: PetPackageOrder, texts = noTexts) {
  const gift = order.pay_type === 3 ? '（赠）' : ''
  return {
    goods: [
      {
        pic_url: pet.pet_image ?? '',
        goods_name: pet.pet_name ? pet.pet_name + gift : '',
        note: `释放次数：${order.already_release_day}/${order.release_day}`,
      },
    ],
    lines: {
      [`释放${texts.ecological_point_name}`]: order.get_reward_ecology_num,
      [`剩余${texts.ecological_point_name}`]: order.no_release_ecology_num,
      兑换时间: order.created_at || undefined,
    },
  }
}

const shortPages = { limit: 10, endsWithShortPage: true } as const
const petOrders = (status: 1 | 2) =>
  ledgerList({
    list: loveMallApiMap.petOrderList,
    query: { status },
    ...shortPages,
    row: (order, _, { texts }: Partial<Info>) => petOrder(order, texts),
  })

export default withNewTabbar(
  defineLedger({
    title: '宠物商城',
    info: async () => {
      const [texts, petAllPrice, offer] = await Promise.all([
        reqChageText(),
        loveMallApiMap.petAllPrice(),
        loveMallApiMap.adOffer(),
      ])
      return { texts, petAllPrice, offer }
    },
    reload: 'show',
    head: ({ petAllPrice }) => ({ main: { title: '生态包总价值：', value: petAllPrice?.price || '0' } }),
    panel: ({ offer }) => (offer?.is_show === 1 && hasAds() ? h(AdOffer, { offer }) : undefined),
    tabs: [
      {
        name: '获得生态包',
        own: ledgerList({
          list: loveMallApiMap.petList,
          ...shortPages,
          key: ({ id }) => id,
          row: (pet, _, { texts = noTexts }: Partial<Info>) => h(PetItem, { pet, TextObj: texts }),
        }),
      },
      { name: '释放中', own: petOrders(1) },
      { name: '已完成', own: petOrders(2) },
    ],
  }),
)
