import { defineStaffOrder } from '@/editions/scoreGame/defineStaffOrder'
import { frontDeskApi } from './api'

/** The time that is left is the therapist's to watch. */
export default defineStaffOrder(frontDeskApi.order, (line) => ({ ...line, remaining_second: undefined }))
