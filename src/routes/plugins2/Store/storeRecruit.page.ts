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
import { withCategories } from '@/modules/recruitment/withCategories'
import { addonCalls } from '@/utils/api/addons'
import { ApplyStep } from '@/utils/api/records/recruitment'
import { storeApplicationApi } from './recruitApi'

const words = { shop: '门店', place: placeField('/plugins2/Store/store/location', '请选择门店位置') }

async function recruitment() {
  const told = recruitmentOf(await addonCalls.Store.storeRecruit({}, { showLoading: true }))
  const isEditable = told.apply_step === ApplyStep.none || told.apply_step === ApplyStep.refused
  return isEditable ? withCategories(told) : told
}

export default defineApplication({
  title: '商家入驻',
  load: recruitment,
  verification: '请进行企业认证',
  outcome: ({ apply_step, store, store_account }) =>
    shopOutcome(apply_step, {
      shop: words.shop,
      reason: store?.check_remark,
      office: store_account && { link: store_account.store_login_url, account: store_account.account },
    }),
  values: ({ store, max_platform_ratio }) => ({
    ...shopForm(store),
    new_rate: String(store?.new_rate ?? ''),
    store_service_ratio: store?.store_service_ratio ?? max_platform_ratio,
  }),
  steps: [
    {
      name: '门店信息',
      fields: ({ store_service_ratio }, recruitment) => [
        ...shopFields(recruitment, words),
        ...detailFields(words),
        {
          name: 'new_rate',
          kind: 'number',
          label: '让利比例',
          unit: '%',
          note: store_service_ratio === undefined ? undefined : `平台分账比例：${store_service_ratio}%`,
          ...(recruitment.reduce_profit_config?.is_enable === 1 && {
            required: '请输入让利比例',
            check: (rate: string) => (Number(rate) > 0 ? undefined : '请输入让利比例'),
          }),
        },
      ],
    },
    { name: '联系人信息', fields: (form) => ownerFields(form) },
  ],
  async send({ new_rate, store_service_ratio, ...form }, recruitment) {
    await storeApplicationApi.enterApply(
      { ...shopApplication(form, recruitment), new_rate, store_service_ratio },
      { showLoading: true },
    )
  },
})
