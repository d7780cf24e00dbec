/*
 * The staff's settings page, which adds the way to the password change to what
 * `defineStaffSettings` offers for this office.
 */
import { defineStaffSettings } from '@/modules/backOffice/defineStaffSettings'
import { tovimarStaff } from '@/utils/session/backOffices'
import { specialPage } from '../specialPage'

export default specialPage(
  defineStaffSettings({
    office: tovimarStaff,
    menu: [{ name: '修改密码', opens: '/customDesigns/Tovimar/doctorSide/changePwd' }],
  }),
)
