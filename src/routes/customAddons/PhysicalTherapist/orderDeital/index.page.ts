import { defineStaffOrder } from '@/editions/scoreGame/defineStaffOrder'
import { therapistApi } from '../api'

/** A therapist sees how much time is left, not how long a service takes or how often somebody has come to the shop. */
export default defineStaffOrder(therapistApi.order, (line) => ({
  ...line,
  service_min: undefined,
  to_shop_num: undefined,
}))
