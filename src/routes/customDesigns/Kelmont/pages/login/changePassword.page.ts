import { defineStaffPassword } from '@/modules/backOffice/defineStaffPassword'
import { kelmontStaff } from '@/utils/session/backOffices'
import { kelmontPasswordApi } from '../api'

export default defineStaffPassword({ office: kelmontStaff, calls: kelmontPasswordApi })
