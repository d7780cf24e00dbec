import { defineSettledBonus } from '@/editions/teamBonus/defineSettledBonus'
import { doubleCopyApi } from './api'

export default defineSettledBonus({ api: doubleCopyApi })
