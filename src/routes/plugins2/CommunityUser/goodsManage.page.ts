import { defineComponent, h, ref, shallowRef } from 'vue'
import krGoodsAttr from '@/components/goodsAttr/krGoodsAttr.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { askModal } from '@/platform/modal'
import { moneyText } from '@/utils/values/money'
import { communityApi, type PointGoods } from './api'

/** Asks which specification a point takes, and how many; answers "changed" once it does. */
function useJoining() {
  const isOpen = ref(false)
  const goods = shallowRef<PointGoods>()
  type Outcome = 'changed' | undefined
  let outcome: Outcome
  let finish = () => {}

  function join(wanted: PointGoods) {
    goods.value = wanted
    isOpen.value = true
    outcome = undefined
    return new Promise<Outcome>((resolve) => (finish = () => resolve(outcome)))
  }
  const popup = () =>
    h(krGoodsAttr, {
      showPop: isOpen.value,
      goodsInfo: goods.value && { id: goods.value.id },
      buttons: [{ name: '参与团购', type: 'LeaseMall' }],
      take: ({ goods_id, attr_id, num }) => communityApi.join({ goods_id, attr_id, num }),
      onSuccess: () => (outcome = 'changed'),
      onClose: () => {
        isOpen.value = false
        finish()
      },
    })
  return { join, popup }
}

async function leave({ id, goods_name }: PointGoods) {
  if (!(await askModal({ content: `确定取消参与“${goods_name}”的团购吗？` }))) return undefined
  await communityApi.leave({ goods_id: id })
  return 'changed'
}

export default defineComponent(() => {
  const { join, popup } = useJoining()
  const page = defineLedger({
    title: '商品管理',
    panel: popup,
    tabs: [
      { name: '全部商品' },
      { name: '已参与', query: { joined: 1 } },
      { name: '未参与', query: { joined: 0 } },
    ],
    list: communityApi.goods,
    filters: [{ kind: 'search', placeholder: '搜索商品', query: (keyword) => ({ keyword }) }],
    key: ({ id }) => id,
    row: (goods) => ({
      goods: [{ pic_url: goods.cover_pic, goods_name: goods.goods_name, price: moneyText(goods.price) }],
      lines: { 团购规格: goods.joined?.attr_name, 团购数量: goods.joined?.num },
      actions: [
        goods.joined
          ? { name: '取消参与', run: () => leave(goods) }
          : { name: '参与团购', run: () => join(goods) },
      ],
    }),
  })
  return () => h(page)
})
