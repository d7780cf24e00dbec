import { defineStaffOrder } from '@/editions/scoreGame/defineStaffOrder'
import { frontDeskApi } from './api'

export default defineStaffOrder(frontDeskApi.order)
