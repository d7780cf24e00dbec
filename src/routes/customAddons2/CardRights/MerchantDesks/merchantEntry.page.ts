import { defineApplication } from '@/modules/application/defineApplication'
import { withQuery } from '@/utils/page/withQuery'
import { sendOnce } from '@/utils/server/sendOnce'
import { cardRightsApi } from '../api'
import { ApplyStep, type MerchantEntryForm } from '../records'
import { folder } from './entryGate'
import { managerFields, merchantApplication, merchantForm, storeFields } from './merchantForm'

const apply = sendOnce(
  (application: MerchantEntryForm) => cardRightsApi.enterApply(application, { showLoading: '提交中...' }),
  async () => (await cardRightsApi.getMerchantStatus()).apply_step === ApplyStep.underReview,
)

export default withQuery({ isLicense: '1' }, ({ isLicense }) =>
  defineApplication({
    title: '商家入驻',
    async load() {
      // Without a draft one starts from nothing.
      const { code, data } = await cardRightsApi.getEnterDraft.reply()
      return { draft: code === 0 ? (data ?? {}) : {} }
    },
    values: ({ draft }) => merchantForm(draft, isLicense),
    steps: [
      { name: '商家入驻', fields: storeFields },
      { name: '基础信息', fields: managerFields },
    ],
    submitText: '确认提交',
    async send(form) {
      await apply(merchantApplication(form))
      return `${folder}/applyPending`
    },
  }),
)
