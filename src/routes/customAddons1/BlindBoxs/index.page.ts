import { defineBlindBoxHome } from '@/modules/blindBox/defineBlindBoxHome'
import { blindBoxs } from '@/modules/blindBox/editions'

export default defineBlindBoxHome(blindBoxs)
