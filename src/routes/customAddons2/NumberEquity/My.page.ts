/*
 * Shows the member, an optional note on shares and the projects they hold. The member reply
 * supplies the person, the note and the mall's word for a share, which names the button to the
 * records and is handed on to the project list.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { numberEquityApi, type EquitySetting } from './api'
import EquityNote from './EquityNote.vue'
import ProjectList from './ProjectList.vue'

/**
 * A setting without a name still gives a working button, labelled just 记录.
 */
const recordsOf = ({ equity_name: title = '' }: Partial<EquitySetting>) => ({
  name: `${title}记录`,
  opens: formatAddress({ route: '/customAddons2/NumberEquity/Record', query: { title } }),
})

export default defineLedger({
  title: '我的',
  info: numberEquityApi.member,
  head: ({ setting, ...member }) => ({
    person: personOf(member, member.level_name),
    buttons: setting && [recordsOf(setting)],
  }),
  panel: ({ desc }) => (desc ? h(EquityNote, { text: desc }) : undefined),
  list: numberEquityApi.projects,
  rows: (projects, _, { setting }) => h(ProjectList, { projects, equityName: setting?.equity_name ?? '' }),
})
