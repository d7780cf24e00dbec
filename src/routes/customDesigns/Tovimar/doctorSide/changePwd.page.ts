import { defineStaffPassword } from '@/modules/backOffice/defineStaffPassword'
import { tovimarStaff } from '@/utils/session/backOffices'
import { staffPasswordApi } from '../api'
import { specialPage } from '../specialPage'

export default specialPage(defineStaffPassword({ office: tovimarStaff, calls: staffPasswordApi }))
