/*
 * Takes an application for an identity. Loading asks first whether there is one already: if so,
 * its result page is shown, unless the page was opened to apply again. Otherwise the form offers
 * the identities and sends what was filled in.
 */
import { defineApplication } from '@/modules/application/defineApplication'
import { withQuery } from '@/utils/page/withQuery'
import { consumptionFissionApi, type FissionApplication } from './api'

export default withQuery({ applyAgain: '' }, ({ applyAgain }) =>
  defineApplication({
    title: '申请身份',
    pages: {
      form: '/customAddons3/ConsumptionFission/toApply',
      result: '/customAddons3/ConsumptionFission/applyPending',
      again: 'applyAgain',
      // The names must be those that the result page declares in its query.
      passes: ({ apply_info }) => ({ status: apply_info?.status, audit_remark: apply_info?.audit_remark }),
    },
    async load() {
      // An empty reply counts as no application, so the form opens.
      const standing = (await consumptionFissionApi.getApplyStatus()) ?? { has_apply: 0 }
      // Only the form needs them, not the result of an application.
      const isAsked = standing.has_apply !== 1 || applyAgain === '1'
      // Skipped when `has_apply` is 1 and `applyAgain` is empty; `identities` is then an empty
      // list.
      const offered = isAsked ? await consumptionFissionApi.getIdentityList() : undefined
      return { ...standing, identities: offered?.list ?? [] }
    },
    // The page of the result tells it.
    outcome: ({ has_apply }) => (has_apply === 1 ? { look: 'waiting', title: '' } : undefined),
    values: (): FissionApplication => ({ identity_id: '', apply_remark: '', apply_images: [] }),
    fields: (_, { identities }) => [
      {
        name: 'identity_id',
        kind: 'select',
        label: '选择身份',
        placeholder: '请选择需要申请的身份',
        options: identities.map(({ id, name }) => ({ text: name, value: id })),
        required: '请选择身份',
      },
      {
        name: 'apply_images',
        kind: 'pictures',
        label: '上传凭证',
        required: '请上传凭证',
        note: '支持JPG，JPEG，PNG图片，图片最大支持10M。',
      },
      { name: 'apply_remark', kind: 'textarea', label: '备注说明', maxlength: 200 },
    ],
    submitText: '确认提交',
    // The call takes the pictures as one text, so the array becomes JSON; the other values go as
    // they are.
    async send({ apply_images, ...application }) {
      await consumptionFissionApi.toApplyInfo(
        { ...application, apply_images: JSON.stringify(apply_images) },
        { showLoading: true },
      )
    },
  }),
)
