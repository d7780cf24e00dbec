import { LeaseCapital } from './api'
import { defineLeaseIncome } from './defineLeaseIncome'

export default defineLeaseIncome(LeaseCapital.money)
