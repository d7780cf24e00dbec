import type { AgentEdition } from '@/editions/regionAgents/edition'
import { redirectTo } from '@/platform/pages'
import { addonCalls } from '@/utils/api/addons'
import { useAreaStore } from './store'

const folder = '/customAddons4/AreaAgent'

export const areaAgent: AgentEdition = {
  calls: addonCalls.areaAgent,
  folder,
  tileIcon: ({ icon, img }) => icon || img,
  mobile: (text) => text.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2'),
  applyAgain({ realname, mobile, level }) {
    const digits = String(mobile ?? '').replace(/\D/g, '')
    useAreaStore().setDataForm({ dataForm: { realname: realname ?? '', mobile: digits, level } })
    redirectTo(`${folder}/apply`, { type: 'reapply' })
  },
  known: ({ type }) => (type === 'reapply' ? useAreaStore().dataForm : {}),
}
