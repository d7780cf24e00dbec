import { defineStaffOrder } from '@/editions/scoreGame/defineStaffOrder'
import { therapistApi } from '../api'

export default defineStaffOrder(therapistApi.order)
