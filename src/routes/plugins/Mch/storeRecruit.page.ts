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
import { shopOutcome } from '@/modules/recruitment/shopOutcome'
import { merchantApi } from './api'

const words = { shop: '商户', place: placeField('/plugins/Mch/store/location') }

export default defineApplication({
  title: '商家入驻',
  load: async () => recruitmentOf(await merchantApi.storeRecruit({}, { showLoading: true })),
  outcome: ({ apply_step, mch, mch_account }) =>
    shopOutcome(apply_step, {
      shop: words.shop,
      reason: mch?.check_remark,
      office: mch_account && { link: mch_account.mch_login_url, account: mch_account.account },
    }),
  values: ({ mch }) => shopForm(mch),
  steps: [
    { name: '联系人信息', fields: (form) => [...ownerFields(form), ...detailFields(words)] },
    { name: '商户信息', fields: (_, recruitment) => shopFields(recruitment, words) },
  ],
  async send(form, recruitment) {
    await merchantApi.enterApply(shopApplication(form, recruitment), { showLoading: true })
  },
})
