import { defineApplication } from '@/modules/application/defineApplication'
import { agentFields, agentForm, applicationOf } from '@/editions/regionAgents/application'
import type { AgentApplication } from '@/utils/api/records/regionAgent'
import { withQuery } from '@/utils/page/withQuery'
import { sendOnce } from '@/utils/server/sendOnce'
import { areaManagementApi } from './api'
import { managerLevels } from './managerLevels'

const apply = sendOnce(
  (application: AgentApplication) => areaManagementApi.apply(application, { showLoading: true }),
  async () => {
    const { apply_text, is_apply_again } = await areaManagementApi.account()
    return apply_text && is_apply_again !== 1
  },
)

export default withQuery({ level: 0 }, (known) =>
  defineApplication({
    title: '申请代理',
    values: () => agentForm(managerLevels, known),
    fields: (form) => agentFields(managerLevels, form),
    async send(form) {
      await apply(applicationOf(form))
      return '/plugins1/AreaManagement/success'
    },
  }),
)
