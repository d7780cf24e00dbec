import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import { seedApi } from '../api'

export default defineLedger({
  title: '种子升级记录',
  list: seedApi.upgrades,
  row: (upgrade) => ({
    title: `种子 ${upgrade.seed_id ?? ''}`,
    time: handleTime(upgrade.created_at),
    status: { text: [upgrade.from_level_name, upgrade.to_level_name].filter(Boolean).join(' → ') },
    note: upgrade.desc,
  }),
})
