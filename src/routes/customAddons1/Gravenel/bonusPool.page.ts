import { membersOnly } from '@/modules/distribution/membership'
import { defineSettledBonus } from '@/editions/teamBonus/defineSettledBonus'
import { gravenelApi } from './api'

export default defineSettledBonus({ api: gravenelApi, gate: membersOnly })
