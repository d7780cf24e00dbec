import { h } from 'vue'
import { Cell as VanCell } from 'vant'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import { HeldStatus, secondaryCardApi } from './api'
import HeldServiceCard from './HeldServiceCard.vue'

const tab = (name: string, status: number) => ({ name, query: { order_status: String(status) } })

export default defineLedger({
  title: '我的次卡',
  panel: () =>
    h(VanCell, { title: '兑换次卡', icon: 'exchange', isLink: true, onClick: () => openPage('./exchange') }),
  tabs: [
    tab('待使用', HeldStatus.usable),
    tab('已过期', HeldStatus.expired),
    tab('已失效', HeldStatus.invalid),
    tab('已停卡', HeldStatus.stopped),
  ],
  list: secondaryCardApi.held,
  limit: 10,
  reload: 'list',
  key: ({ id }) => id,
  row: (held) => h(HeldServiceCard, { held, onClick: () => openPage('./myCardDetail', { id: held.id }) }),
})
