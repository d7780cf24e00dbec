/*
 * Lists a manager's sub-accounts, with a button to add one and actions to edit or delete each.
 * Adding and editing open the same form page, which gets an `id` in its query only for an existing
 * account.
 */
import { h } from 'vue'
import ActionButton from '@/components/ActionButton.vue'
import PageFoot from '@/components/PageFoot.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { areaManagementApi } from '../api'

const form = '/plugins1/AreaManagement/bypass_account/bypass_account_create'

/**
 * Gives 'changed' only after the server has deleted the account; a cancelled question gives
 * undefined and sends nothing.
 */
async function remove(id: number) {
  if (!(await askModal({ content: '确定删除该子账号吗？' }))) return undefined
  await areaManagementApi.deleteSubAccount({ id }, { showDone: true })
  return 'changed'
}

export default defineLedger({
  title: '子账号',
  panel: () =>
    h(
      'div',
      h(PageFoot, () => h(ActionButton, { onClick: () => openPage(form) }, () => '添加子账号')),
    ),
  list: areaManagementApi.subAccounts,
  reload: 'list',
  row: ({ id, user_id, nickname, town_name, created_at, last_login_at }) => ({
    lines: {
      编号: user_id,
      用户名: nickname,
      所属下级地区: town_name,
      添加时间: created_at,
      最后登录时间: last_login_at,
    },
    actions: [
      { name: '编辑', opens: `${form}?id=${id}` },
      { name: '删除', run: () => remove(id) },
    ],
  }),
})
