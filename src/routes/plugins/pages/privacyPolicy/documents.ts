import { coreApi } from '@/utils/server/addonApi'
import { isInstallAddons } from '@/utils/mall/addons'
import { mallApi } from '@/utils/api'
import { getRecord, post } from '@/utils/server/contract'
import { accepted } from '@/utils/server/failure'
import { request } from '@/utils/server/request'

interface Agreement {
  content: string
}

export const documentApi = coreApi('', {
  serviceAgreement: getRecord<{ id: number }, Agreement>('v1/user/user/service-agreement-detail'),
  formAgreement: getRecord<{ id: number }, Agreement>('v1/service-agreement/detail'),
  signingHelp: post<{}, string>('solmarek/v1/default/help', { once: false }),
  signingAgreement: post<{ id?: string }, Agreement>('v1/userwages/auth/service-agreement-detail'),
  activity: getRecord<{}, { explain: string }>('clockin/v1/default/activity-detail'),
})

interface MallDocument {
  title: string
  text: (id: number) => Promise<string | undefined>
}

const loud = { showLoading: true }
const policies = () => mallApi.default.privacyPolicy({}, loud)

/** The mall's texts by the `type` that pages open them with. */
export const documents = {
  privacy_agree: { title: '隐私政策', text: async () => (await policies()).privacy_agree },
  user_agree: { title: '用户协议', text: async () => (await policies()).user_agree },
  service_agree: {
    title: '服务协议',
    text: async (id) => (await documentApi.serviceAgreement({ id })).content,
  },
  form_agree: {
    title: '表单协议',
    text: async (id) => (await documentApi.formAgreement({ id })).content,
  },
  goHelp: { title: '', text: () => documentApi.signingHelp({}, loud) },
  solmarek: {
    title: '',
    text: async (id) => {
      if (!isInstallAddons('Solmarek')) return (await policies()).content
      // This one is read from the address, though the call is a POST.
      const url = `${documentApi.signingAgreement.url}?id=${id}`
      return (await accepted(request<Agreement>({ method: 'POST', url, ...loud }))).content
    },
  },
  activity_detail: {
    title: '打卡活动详情',
    text: async () => (await documentApi.activity()).explain,
  },
} satisfies Record<string, MallDocument>

export function documentOf(type: string): MallDocument {
  return Object.hasOwn(documents, type) ? documents[type as keyof typeof documents] : documents.privacy_agree
}
