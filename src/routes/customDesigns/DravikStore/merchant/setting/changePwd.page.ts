import { defineStaffPassword } from '@/modules/backOffice/defineStaffPassword'
import { dravikMerchant } from '@/utils/session/backOffices'
import { merchantPasswordApi } from '../api'

export default defineStaffPassword({ office: dravikMerchant, calls: merchantPasswordApi })
