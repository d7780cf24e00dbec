import { defineBlindBoxHome } from '@/editions/blindBox/defineBlindBoxHome'
import { blindBoxs } from '@/editions/blindBox/editions'

export default defineBlindBoxHome(blindBoxs)
