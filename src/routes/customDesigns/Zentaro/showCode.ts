import { openDialog } from '@/platform/dialogs'
import type { Amount } from '@/utils/values/money'
import ReservationCode from './ReservationCode.vue'

/** What the clinic's staff scan when the patient has come; settles when it is put away. */
export const showCode = (clerk_code: Amount = '') => openDialog(ReservationCode, { code: String(clerk_code) })
