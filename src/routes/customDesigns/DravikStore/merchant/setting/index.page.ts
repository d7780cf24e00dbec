import { defineStaffSettings } from '@/modules/backOffice/defineStaffSettings'
import { dravikMerchant } from '@/utils/session/backOffices'

export default defineStaffSettings({
  office: dravikMerchant,
  menu: [{ name: '修改密码', opens: '/customDesigns/DravikStore/merchant/setting/changePwd' }],
})
