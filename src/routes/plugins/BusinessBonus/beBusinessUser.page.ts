import { defineLedger } from '@/modules/ledger/defineLedger'
import { openDialog } from '@/platform/dialogs'
import { withQuery } from '@/utils/page/withQuery'
import LevelUpgrade from './LevelUpgrade.vue'
import { roleOf } from './roles'

/** The levels that a member can buy or apply for. */
export default withQuery({ type: 0 }, ({ type }) => {
  const role = roleOf(type)
  return defineLedger({
    title: `${role.name}升级`,
    caption: `购买指定商品即可申请成为${role.name}`,
    list: role.calls.levels,
    reload: 'list',
    row: (level) => ({
      title: level.level_name,
      actions: [{ name: '升级', run: () => openDialog(LevelUpgrade, { role, level }) }],
    }),
  })
})
