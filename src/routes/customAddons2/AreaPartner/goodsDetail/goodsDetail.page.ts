import { defineLeaseGoods } from '@/modules/lease/defineLeaseGoods'
import { submitPage } from '../api'

export default defineLeaseGoods(() => submitPage)
