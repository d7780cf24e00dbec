import { defineBlindBoxGoods } from '@/editions/blindBox/defineBlindBoxGoods'
import { blindBoxs } from '@/editions/blindBox/editions'

export default defineBlindBoxGoods(blindBoxs)
