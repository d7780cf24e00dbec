import { h } from 'vue'
import { Cell as VanCell } from 'vant'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage, usePage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { housekeeperApi, type AgentIdentityRecord } from './api'
import { roleEntry } from './role'

/** Whose profile a member edits, or as whom they are here from now on. */
export default withQuery({ operate: '' }, ({ operate }) => {
  const page = usePage()
  function selectRole(role: AgentIdentityRecord) {
    if (operate === 'edit') return openPage('./profile-edit', { id: role.id, identity: role.identity })
    roleEntry.set(String(role.id))
    page.answer('updateRole', role)
    page.back()
  }
  return defineLedger({
    title: '选择身份',
    list: async () => ({ list: await housekeeperApi.identities() }),
    unpaged: true,
    row: (role) =>
      h(VanCell, {
        class: 'white-card',
        title: role.identity_text,
        label: role.region_name,
        isLink: true,
        center: true,
        onClick: () => selectRole(role),
      }),
  })
})
