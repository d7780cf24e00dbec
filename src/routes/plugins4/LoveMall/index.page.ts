import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { useLoad } from '@/utils/server/useLoad'
import { hasAds } from './adInfo'
import AdOffer from './AdOffer.vue'
import { loveMallApiMap, type PetPackageOrder } from './api'
import { withNewTabbar } from './newTabbar'
import PetItem from './PetItem.vue'
import { withTexts, type TextObj } from './texts'

/** A package that a member has got, with what it has paid out and still will. */
function petOrder({ pet, ...order }: PetPackageOrder, texts: TextObj) {
  const gift = order.pay_type === 3 ? '（赠）' : ''
  return {
    goods: [
      {
        pic_url: pet?.pet_image ?? '',
        goods_name: pet?.pet_name ? pet.pet_name + gift : '',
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
const petOrders = (texts: () => TextObj, status: 1 | 2) =>
  ledgerList({
    list: loveMallApiMap.petOrderList,
    query: { status },
    ...shortPages,
    row: (order) => petOrder(order, texts()),
  })

export default withNewTabbar(
  withTexts((texts) => {
    const offer = useLoad(loveMallApiMap.adOffer, { immediate: false, isPart: true })
    return defineLedger({
      title: '宠物商城',
      info: async () => {
        void offer.load()
        return (await loveMallApiMap.petAllPrice()) ?? {}
      },
      reload: 'show',
      head: ({ price }) => ({ main: { title: '生态包总价值：', value: price || '0' } }),
      panel: () => (offer.data?.is_show === 1 && hasAds() ? h(AdOffer, { offer: offer.data }) : undefined),
      tabs: [
        {
          name: '获得生态包',
          own: ledgerList({
            list: loveMallApiMap.petList,
            ...shortPages,
            key: ({ id }) => id,
            row: (pet) => h(PetItem, { pet, TextObj: texts() }),
          }),
        },
        { name: '释放中', own: petOrders(texts, 1) },
        { name: '已完成', own: petOrders(texts, 2) },
      ],
    })
  }),
)
