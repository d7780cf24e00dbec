import { defineBlindBoxGoods } from '@/modules/blindBox/defineBlindBoxGoods'
import { blindBox } from '@/modules/blindBox/editions'

export default defineBlindBoxGoods(blindBox)
