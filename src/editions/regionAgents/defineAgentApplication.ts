import { defineApplication } from '@/modules/application/defineApplication'
import { withQuery } from '@/utils/page/withQuery'
import { confirmed } from '@/utils/server/failure'
import { agentFields, agentForm, applicationOf } from './application'
import type { AgentEdition } from './edition'
import { agentLevels } from './levels'

export const defineAgentApplication = (edition: AgentEdition) =>
  withQuery({ type: '', dataForm: '' }, (query) =>
    defineApplication({
      title: '申请代理',
      values: () => agentForm(agentLevels, edition.known(query)),
      fields: (form) => agentFields(agentLevels, form),
      async send(form) {
        await confirmed(edition.calls.apply.reply(applicationOf(form), { showLoading: true }))
        return `${edition.folder}/index`
      },
    }),
  )
