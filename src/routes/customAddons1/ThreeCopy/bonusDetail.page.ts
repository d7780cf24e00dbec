import { defineSettledBonus } from '@/modules/teamBonus/defineSettledBonus'
import { threeCopyApi } from './api'

export default defineSettledBonus({ api: threeCopyApi })
