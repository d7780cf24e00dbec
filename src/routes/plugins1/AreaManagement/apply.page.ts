/*
 * Takes an application to become a regional agent. Both the starting form and its fields are built
 * from `managerLevels`, so the two offer the same levels.
 */
import { defineApplication } from '@/modules/application/defineApplication'
import { agentFields, agentForm, applicationOf } from '@/editions/regionAgents/application'
import { withQuery } from '@/utils/page/withQuery'
import { areaManagementApi } from './api'
import { managerLevels } from './managerLevels'

export default withQuery({ level: 0 }, (known) =>
  defineApplication({
    title: '申请代理',
    values: () => agentForm(managerLevels, known),
    fields: (form) => agentFields(managerLevels, form),
    async send(form) {
      // Awaited, so that the success page's address is returned only once the application has gone
      // through.
      await areaManagementApi.apply(applicationOf(form), { showLoading: true })
      return '/plugins1/AreaManagement/success'
    },
  }),
)
