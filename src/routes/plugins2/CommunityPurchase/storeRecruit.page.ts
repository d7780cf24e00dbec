import { defineApplication } from '@/modules/application/defineApplication'
import {
  detailFields,
  ownerFields,
  placeField,
  shopApplication,
  shopFields,
  shopForm,
} from '@/modules/recruitment/shopForm'
import { recruitmentOf } from '@/modules/recruitment/recruitmentOf'
import type { ShopTerms } from '@/modules/recruitment/shopForm'
import { shopOutcome } from '@/modules/recruitment/shopOutcome'
import { addonCalls } from '@/utils/api/addons'
import { leaderApi, leaderRecord } from './api'

const words = {
  shop: '自提点',
  place: placeField('/plugins2/Store/store/location', '请选择自提点位置'),
}

export default defineApplication({
  title: '团长申请',
  async load() {
    // The kinds of shops, and whether they need a licence, are those of the mall's stores, if it takes in any.
    const [applied, { code, data }] = await Promise.all([
      leaderRecord(),
      addonCalls.Store.storeRecruit.reply(),
    ])
    const recruitment: ShopTerms = recruitmentOf(code === 0 ? data : null)
    return { applied, recruitment }
  },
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
      fields: (_, { recruitment }) => [...shopFields(recruitment, words), ...detailFields(words)],
    },
    { name: '团长信息', fields: (form) => ownerFields(form) },
  ],
  async send(form, { recruitment }) {
    await leaderApi.submit(shopApplication(form, recruitment), { showLoading: true })
  },
})
