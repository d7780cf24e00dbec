import { computed, reactive } from 'vue'
import { formatAddress, usePage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import type { GoodsRecord } from '@/utils/api/records/goods'
import { isInstallAddons } from '@/utils/mall/addons'
import { given } from '@/utils/server/failure'
import { useScene } from '@/utils/session/entry'
import { openedBuilds } from '../cart/openedBuilds'
import { buildOf, goodsRulesOf, submitPageOf } from '../orderKinds'
import { assetFields } from '../orderKinds/goodsRules'
import { orderKindOf } from './bottomBar'
import { reportCardVisit } from './cardVisits'
import type { GoodsVisit } from './goodsVisit'
import type { AskForGoods } from './useVisitedGoods'

/** What somebody came to see: the goods under the rules of their kind of sale, and where their order is made. */
export function useGoodsVisit(opened: GoodsVisit, askForGoods: AskForGoods) {
  const page = usePage()
  reportCardVisit()
  const visit = reactive({ ...opened })
  const rules = computed(() => goodsRulesOf(visit.marketingType))
  const findScene = useScene()
  let ask: NonNullable<typeof rules.value.detail> = mallApi.goods.detail

  /** A scanned code says what it stands for, and who shared it. */
  async function followScene() {
    const found = await findScene()
    if (found === 'no') return
    visit.goodsId = found.item_id
    visit.marketingType = found.marketing_type
    visit.pid = String(found.pid)
    visit.activityId = String(found.activity_id || '')
    if (found.activity_id) visit.order.activity_id = found.activity_id
    if (rules.value.namesSharer) visit.order.share_user_id = found.pid
  }

  function findGoods() {
    const known = { pid: visit.pid, activity_id: String(visit.order.activity_id ?? visit.activityId) }
    const { asksFor } = rules.value
    return askForGoods(visit.goodsId, () =>
      given(
        ask({
          goods_id: visit.goodsId,
          addonsFields: assetFields(),
          ...(asksFor && { [asksFor]: known[asksFor] }),
        }),
      ),
    )
  }

  return reactive({
    visit,
    rules,
    async load() {
      await followScene()
      // Goods of a supplier are still asked for where they were found.
      ask = rules.value.detail ?? ask
      const record = await findGoods()
      const build = buildOf(record)?.build
      if (build) openedBuilds.add(build)
      if (record.goods_source && !rules.value.keepsKind) visit.marketingType = record.goods_source
      return record
    },
    orderKind: (goods: GoodsRecord) => orderKindOf(goods, visit.marketingType, isInstallAddons),
    /** The page that takes its order, when not the usual one. */
    submitPage: (goods: GoodsRecord) => submitPageOf(goods, visit.marketingType) ?? visit.submitPage,
    /** What a shared link opens where a scanned code has opened the page, whose address doesn't name the goods. */
    sharedPage() {
      if (page.query.proId) return undefined
      const { goodsId: proId, marketingType, activityId: activity_id } = visit
      const params = activity_id ? { activity_id } : undefined
      const query = { proId, marketing_type: marketingType || undefined, params }
      return formatAddress({ route: page.route, query })
    },
  })
}
