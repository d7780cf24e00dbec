import { defineSettledBonus } from '@/editions/teamBonus/defineSettledBonus'
import { threeCopyApi } from './api'

export default defineSettledBonus({ api: threeCopyApi })
