import { h } from 'vue'
import ActionButton from '@/components/ActionButton.vue'
import PageFoot from '@/components/PageFoot.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { usePage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { housekeeperApi } from './api'
import OwnCase from './OwnCase.vue'

export default withQuery({ agent_id: 0 }, ({ agent_id }) => {
  const page = usePage()
  const addCase = () => page.redirect('./case-edit', { agent_id, type: 'add' })
  return defineLedger({
    title: '案例',
    list: housekeeperApi.cases,
    query: { agent_id },
    limit: 10,
    key: ({ id }) => id,
    row: (work) => h(OwnCase, { work, agent_id }),
    panel: () =>
      h(
        'div',
        h(PageFoot, () => h(ActionButton, { onClick: addCase }, () => '添加案例')),
      ),
  })
})
