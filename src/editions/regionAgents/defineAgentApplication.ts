import { defineApplication } from '@/modules/application/defineApplication'
import { ApplicationState, type AgentApplication } from '@/utils/api/records/regionAgent'
import { withQuery } from '@/utils/page/withQuery'
import { sendOnce } from '@/utils/server/sendOnce'
import { agentFields, agentForm, applicationOf } from './application'
import type { AgentEdition } from './edition'
import { agentLevels } from './levels'

export const defineAgentApplication = (edition: AgentEdition) =>
  withQuery({ type: '', dataForm: '' }, (query) => {
    const { apply, applyList } = edition.calls
    async function waitingAs({ realname, level }: AgentApplication) {
      const { list } = await applyList({ page: 1, limit: 10 })
      return list.filter(
        (one) =>
          one.check_status === ApplicationState.waiting && one.level === level && one.realname === realname,
      ).length
    }
    /** Others may wait already, for other regions. */
    let before = Infinity
    const send = sendOnce(
      async (application: AgentApplication) => {
        before = await waitingAs(application).catch(() => Infinity)
        return apply(application, { showLoading: true, showDone: true })
      },
      async (application) => (await waitingAs(application)) > before,
    )
    return defineApplication({
      title: '申请代理',
      values: () => agentForm(agentLevels, edition.known(query)),
      fields: (form) => agentFields(agentLevels, form),
      async send(form) {
        await send(applicationOf(form))
        return `${edition.folder}/index`
      },
    })
  })
