import { defineApplication } from '@/modules/application/defineApplication'
import {
  detailFields,
  ownerFields,
  placeField,
  shopApplication,
  shopFields,
  shopForm,
  type ShopTerms,
} from '@/modules/recruitment/shopForm'
import { recruitmentOf } from '@/modules/recruitment/recruitmentOf'
import { shopOutcome } from '@/modules/recruitment/shopOutcome'
import { withCategories } from '@/modules/recruitment/withCategories'
import { addonCalls } from '@/utils/api/addons'
import { withQuery } from '@/utils/page/withQuery'
import { useLoad } from '@/utils/server/useLoad'
import { leaderApi, leaderRecord } from './api'

const words = {
  shop: '自提点',
  place: placeField('/plugins2/Store/store/location', '请选择自提点位置'),
}

export default withQuery({}, () => {
  // The kinds of shops, and whether they need a licence, are those of the mall's stores, if it takes in any.
  const stores = useLoad(async () => withCategories(recruitmentOf(await addonCalls.Store.storeRecruit())))
  const recruitment = (): ShopTerms => recruitmentOf(stores.data ?? null)

  return defineApplication({
    title: '团长申请',
    load: async () => ({ applied: await leaderRecord() }),
    outcome: ({ applied }) =>
      applied &&
      shopOutcome(Number(applied.apply_status), {
        shop: words.shop,
        reason: applied.check_remark,
        next: { name: '进入团长中心', leads: '/plugins2/CommunityUser/index' },
      }),
    values: ({ applied }) => shopForm(applied),
    steps: [
      {
        name: '自提点信息',
        fields: () => [...shopFields(recruitment(), words), ...detailFields(words)],
      },
      { name: '团长信息', fields: (form) => ownerFields(form) },
    ],
    async send(form) {
      await leaderApi.submit(shopApplication(form, recruitment()), { showLoading: true })
    },
  })
})
