import { defineSettledBonus } from '@/editions/teamBonus/defineSettledBonus'
import { ambrelApi } from './api'

export default defineSettledBonus({ api: ambrelApi, emptyText: '' })
