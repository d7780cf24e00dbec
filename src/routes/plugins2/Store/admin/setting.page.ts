import { h } from 'vue'
import { defineStaffSettings } from '@/modules/backOffice/defineStaffSettings'
import { storeAdmin } from '@/utils/session/backOffices'
import NoticeSwitch from './NoticeSwitch.vue'

export default defineStaffSettings({
  office: storeAdmin,
  menu: [
    { name: '商家配置', opens: '/plugins2/Store/storeConfig/storeConfig' },
    { name: '提现记录', opens: '/plugins2/Store/orderSales/assets/withdrawalRecords' },
  ],
  rows: () => h(NoticeSwitch),
})
