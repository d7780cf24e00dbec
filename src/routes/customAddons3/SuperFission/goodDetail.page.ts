/*
 * Shows the goods page of a fission campaign, where a person needs a go before buying. The goods
 * come from the link or from a scanned scene, whose goods win over the link's. Finding them may
 * also add an activity to the order, so that has to happen before the order is read for the sale.
 */
import { h, shallowRef } from 'vue'
import { countFissionShare, fissionPage } from '@/decorate/campaigns/fission'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { givenOrder } from '@/modules/goods/goodsVisit'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { useScene, keepShared } from '@/utils/session/entry'
import { logGoodsInviter } from '@/utils/session/goodsInviter'
import { superFissionApi } from './api'
import RulePicture from './RulePicture.vue'

const query = { proId: 0, marketing_id: '', params: '', mtaShareFlag: false }
/** What links that lead here are shares of. */
const source = 70

/** Whoever has shared nothing has to share first. */
function mayTakePart(activity_num: number) {
  // Exactly 0 refuses; a missing number lets the person through.
  if (activity_num === 0) toast('您暂未获得活动参与资格，具体请查看活动规则')
  return activity_num !== 0
}

export default withQuery(query, ({ proId, mtaShareFlag, ...linked }) => {
  // A ref, because `findGoods` may still add the scene's `activity_id` after the page is set up.
  const order = shallowRef(givenOrder(linked))
  if (mtaShareFlag) keepShared({ source, itemId: proId })
  void logGoodsInviter(proId)
  const findScene = useScene()

  async function findGoods() {
    const scene = await findScene()
    // Without a scene, or with one that names no goods, the link's `proId` holds.
    if (scene === 'no' || !scene.item_id) return proId
    keepShared({ itemId: scene.item_id })
    if (scene.activity_id) order.value = { ...order.value, activity_id: scene.activity_id }
    return scene.item_id
  }

  return defineGoodsPage({
    async load() {
      const goods = await given(superFissionApi.detail({ goods_id: await findGoods() }))
      // The result is dropped on purpose: on loading, the message is all that is wanted, and the
      // goods show anyway.
      mayTakePart(goods.activity_num)
      return goods
    },
    // With 2 goes left, buying starts at once. With 0, the detail is fetched anew and the fresh
    // number decides.
    sales: ({ id: goods_id, activity_num }) => [
      {
        name: '立即购买',
        key: 'SuperFission',
        submitPage: '/customAddons3/SuperFission/submit',
        order: order.value,
        // A share may have brought another go since.
        agree: activity_num
          ? undefined
          : async () => mayTakePart((await superFissionApi.detail({ goods_id })).activity_num),
      },
    ],
    entries: ['home'],
    panel: ({ config }) =>
      config?.activity_rule ? h(RulePicture, { rule: config.activity_rule }) : undefined,
    async share({ id, config, goods_name, cover_pic }, forMenu) {
      // Opening the share menu doesn't count as a share. Otherwise the count is awaited first, so
      // if it fails, no share data is returned.
      if (!forMenu) await countFissionShare(id)
      return {
        share_title: config?.share_title || goods_name,
        share_desc: config?.share_desc,
        share_pic: config?.h5_url || cover_pic,
        share_url: fissionPage(id),
      }
    },
  })
})
