import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { servicePointApi } from '../api'
import PointHome from './PointHome.vue'

/** From here the staff of a service point start. */
export default defineLedger({
  title: '服务点管理',
  info: servicePointApi.point.home,
  infoFirst: true,
  gate: ({ code, msg }) => (code === 0 ? undefined : { content: msg, showCancel: false }),
  panel: (point) => h(PointHome, { point }),
  reload: 'show',
})
