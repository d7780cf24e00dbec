import { computed, reactive } from 'vue'
import type { AttrType } from '@/components/goodsAttr/krGoodsAttr.vue'
import { mayBuy } from '@/components/referralCode'
import { useCartCount } from '@/modules/cart/useCartCount'
import { formatAddress, onPageShow } from '@/platform/pages'
import { isInstallAddons } from '@/utils/mall/addons'
import type { AddonKey } from '@/utils/mall/addons'
import { mallApi } from '@/utils/api'
import type { GoodsRecord } from '@/utils/api/records/goods'
import { getScene } from '@/utils/session/entry'
import { useAppEvent } from '@/utils/page/eventHub'
import { useLoad } from '@/utils/server/useLoad'
import { goodsRulesOf } from '../orderKinds'
import { bottomBar, orderKindOf } from './bottomBar'
import type { GoodsAction } from './bottomBar'
import type { GoodsVisit } from './goodsVisit'
import { useVisitedGoods } from './useVisitedGoods'

const assets: [AddonKey, string[]][] = [
  ['Tessrin', ['Addons_tessrin_score']],
  ['TessrinEquity', ['Addons_equity']],
  [
    'FunMall',
    [
      'Addons_contribute_cy',
      'Addons_frozen_contribute_cy',
      'Addons_midou_cy',
      'Addons_frozen_midou_cy',
      'Addons_gold_coin_cy',
    ],
  ],
]

/** The further prices that the mall's add-ons give a goods. */
function assetFields() {
  return [...assets.flatMap(([addon, fields]) => (isInstallAddons(addon) ? fields : [])), 'system_score']
}

/** Goods of some client builds are ordered on pages of their own. */
function submitPageOf({ is_dravik_goods, stock }: GoodsRecord, { marketingType, submitPage }: GoodsVisit) {
  if (is_dravik_goods !== 1) return goodsRulesOf(marketingType).submitPage ?? submitPage
  return formatAddress({ route: '/customDesigns/DravikStore/order/orderSubmit', query: { stock } })
}

/** A goods, the cart beside it, and the way from its buttons to the specification popup. */
export function useGoodsDetail(opened: GoodsVisit) {
  const visit = reactive({ ...opened })
  const rules = computed(() => goodsRulesOf(visit.marketingType))
  const scene = getScene()
  let ask: NonNullable<typeof rules.value.detail> = mallApi.goods.detail
  const askForGoods = useVisitedGoods(opened.goodsId)

  /** A scanned code says what it stands for, and who shared it. */
  async function followScene() {
    const found = await scene
    if (found === 'no') return
    visit.goodsId = found.item_id
    visit.marketingType = found.marketing_type
    visit.pid = String(found.pid)
    visit.activityId = String(found.activity_id || '')
    if (found.activity_id) visit.order.activity_id = found.activity_id
    if (rules.value.namesSharer) visit.order.share_user_id = found.pid
  }

  const goods = useLoad(async () => {
    await followScene()
    // Goods of a supplier are still asked for where they were found.
    ask = rules.value.detail ?? ask
    const record = await findGoods()
    if (record.goods_source && !rules.value.keepsKind) visit.marketingType = record.goods_source
    return record
  })

  function findGoods() {
    const known = { pid: visit.pid, activity_id: String(visit.order.activity_id ?? visit.activityId) }
    const { asksFor } = rules.value
    return askForGoods(visit.goodsId, () =>
      ask({
        goods_id: visit.goodsId,
        addonsFields: assetFields(),
        ...(asksFor && { [asksFor]: known[asksFor] }),
      }),
    )
  }

  const ownCart = computed(() => rules.value.cart?.(visit.order))
  const { cartCount, count: countCart } = useCartCount(() => (ownCart.value?.list ?? mallApi.cart.list)())

  let isFirstShow = true
  onPageShow(() => {
    if (rules.value.isLive && !isFirstShow) void goods.load()
    isFirstShow = false
  })
  // Members have prices of their own.
  useAppEvent('loginSuccess', () => void goods.load())

  const popup = reactive({ isOpen: false, type: '' as AttrType | '', chosen: '' })
  /** Opens the popup for one of the foot's buttons or, without one, to look around. */
  function choose(type: AttrType | '' = '') {
    popup.type = type
    popup.isOpen = true
  }
  async function press(type: GoodsAction) {
    if (!goods.data || type === 'is_on_sale') return
    if (await mayBuy(goods.data, { asksForCode: type === 'buy', afterLogin: () => press(type) })) choose(type)
  }

  return reactive({
    visit,
    goods,
    cartCount,
    /** Address of the call that puts the goods into a cart, when it isn't the mall's. */
    addCart: computed(() => ownCart.value?.add?.url),
    popup,
    choose,
    press,
    bar: computed(() => bottomBar(goods.data, visit, isInstallAddons)),
    orderKind: computed(() => goods.data && orderKindOf(goods.data, visit.marketingType, isInstallAddons)),
    submitPage: computed(() => goods.data && submitPageOf(goods.data, visit)),
    countCart,
  })
}
