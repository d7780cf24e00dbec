import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/ledger/recordParts'
import { formatAddress } from '@/platform/pages'
import { numberEquityApi } from './api'
import EquityNote from './EquityNote.vue'
import ProjectList from './ProjectList.vue'

export default defineLedger({
  title: '我的',
  info: numberEquityApi.member,
  head: ({ setting, ...member }) => ({
    person: personOf(member, member.level_name),
    buttons: setting && [
      {
        name: `${setting.equity_name}记录`,
        opens: formatAddress({
          route: '/customAddons2/NumberEquity/Record',
          query: { title: setting.equity_name },
        }),
      },
    ],
  }),
  panel: ({ desc }) => (desc ? h(EquityNote, { text: desc }) : undefined),
  list: numberEquityApi.projects,
  rows: (projects, _, { setting }) => h(ProjectList, { projects, equityName: setting?.equity_name ?? '' }),
})
