import { defineLeaseGoods } from '@/editions/lease/defineLeaseGoods'
import { submitPage } from '../entryGate'

export default defineLeaseGoods(() => submitPage)
