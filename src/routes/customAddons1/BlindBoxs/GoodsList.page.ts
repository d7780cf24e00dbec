import { defineBlindBoxGoods } from '@/modules/blindBox/defineBlindBoxGoods'
import { blindBoxs } from '@/modules/blindBox/editions'

export default defineBlindBoxGoods(blindBoxs)
