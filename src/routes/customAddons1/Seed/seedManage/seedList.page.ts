import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { seedApi } from '../api'

export default defineLedger({
  title: '我的种子',
  head: () => ({
    buttons: [{ name: '升级记录', opens: '/customAddons1/Seed/seedManage/seedUpList' }],
    lines: [{ name: '能量池', opens: '/customAddons1/Seed/seedManage/seedPool' }],
  }),
  list: seedApi.seeds,
  row: (seed) => ({
    title: `种子 ${seed.id ?? ''}`,
    time: handleTime(seed.created_at),
    status: { text: seed.level_name },
    lines: {
      订单编号: { text: seed.order_no, copy: true },
      商品名称: { text: seed.goods_name, isBrief: true },
      累计获得能量: { text: moneyText(seed.energy), tone: 'good' },
    },
  }),
})
