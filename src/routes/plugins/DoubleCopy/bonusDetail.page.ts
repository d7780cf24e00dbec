import { defineSettledBonus } from '@/modules/teamBonus/defineSettledBonus'
import { doubleCopyApi } from './api'

export default defineSettledBonus({ api: doubleCopyApi })
