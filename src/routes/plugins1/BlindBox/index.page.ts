import { defineBlindBoxHome } from '@/modules/blindBox/defineBlindBoxHome'
import { blindBox } from '@/modules/blindBox/editions'

export default defineBlindBoxHome(blindBox)
