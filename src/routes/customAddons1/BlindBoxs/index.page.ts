import { defineBlindBoxHome } from '@/modules/blindBox/defineBlindBoxHome'
import { mallApi } from '@/utils/api'

export default defineBlindBoxHome(mallApi.BlindBoxs.diyIndex)
