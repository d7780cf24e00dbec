import { defineApplication } from '@/modules/application/defineApplication'
import { ApplicationState, type AgentApplication } from '@/utils/api/records/regionAgent'
import { withQuery } from '@/utils/page/withQuery'
import { sendOneMore } from '@/utils/server/sendOnce'
import { agentFields, agentForm, applicationOf, regionFields } from './application'
import type { AgentEdition } from './edition'
import { agentLevels } from './levels'

export const defineAgentApplication = (edition: AgentEdition) =>
  withQuery({ type: '', dataForm: '' }, (query) => {
    const regions = regionFields(edition.regions)
    const { apply, applyList } = edition.calls
    async function waitingAs({ realname, level }: AgentApplication) {
      const { list } = await applyList({ page: 1, limit: 10 })
      return list.filter(
        (one) =>
          one.check_status === ApplicationState.waiting && one.level === level && one.realname === realname,
      ).length
    }
    const send = sendOneMore(
      (application: AgentApplication) => apply(application, { showLoading: true, showDone: true }),
      // Others may wait already, for other regions.
      waitingAs,
    )
    return defineApplication({
      title: '申请代理',
      values: () => agentForm(agentLevels, edition.known(query)),
      fields: (form) => agentFields(agentLevels, form, regions),
      async send(form) {
        await send(applicationOf(form))
        return `${edition.folder}/index`
      },
    })
  })
