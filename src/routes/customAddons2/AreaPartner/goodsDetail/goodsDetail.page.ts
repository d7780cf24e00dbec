import { defineLeaseGoods } from '@/editions/lease/defineLeaseGoods'
import { submitPage } from '../api'

export default defineLeaseGoods(() => submitPage)
