import { h } from 'vue'
import ActionButton from '@/components/ActionButton.vue'
import PageFoot from '@/components/PageFoot.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import { clinicStaffApi } from '../api'
import { officePage } from '../officePage'

export default officePage(
  defineLedger({
    title: '员工管理',
    list: clinicStaffApi.list,
    key: ({ id }) => id,
    reload: 'list',
    panel: () =>
      h(
        'div',
        h(PageFoot, () => h(ActionButton, { onClick: () => openPage('./edit') }, () => '添加员工')),
      ),
    filters: [{ kind: 'search', placeholder: '请输入员工姓名', query: (keyword) => ({ keyword }) }],
    emptyText: '暂无员工',
    row: ({ id, account, username, avatar, role }) => ({
      person: { nickname: account, avatar_url: avatar, id },
      status: { text: role, tone: 'own' },
      lines: { 手机号码: username },
      opens: `./edit?id=${id}`,
    }),
  }),
)
