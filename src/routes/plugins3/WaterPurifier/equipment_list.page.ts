import { h } from 'vue'
import FloatingButtons from '@/components/FloatingButtons.vue'
import PageFoot from '@/components/PageFoot.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import { purifierApi } from './api'
import PurifierButton from './PurifierButton.vue'
import PurifierCard from './PurifierCard.vue'

const folder = '/plugins3/WaterPurifier'
const buttons = [{ name: '直推团队设备管理', opens: `${folder}/team_equipment` }]

export default defineLedger({
  title: '我的设备',
  list: purifierApi.devices,
  key: ({ id }) => id,
  row: (device) => h(PurifierCard, { device }),
  emptyText: '暂无设备',
  reload: 'list',
  panel: () =>
    h('div', [
      h(FloatingButtons, { buttons }),
      h(PageFoot, () =>
        h(PurifierButton, { onClick: () => openPage(`${folder}/connect/index`) }, () => '添加设备'),
      ),
    ]),
})
