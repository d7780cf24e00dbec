import { defineSettledBonus } from '@/modules/teamBonus/defineSettledBonus'
import { ambrelApi } from './api'

export default defineSettledBonus({ api: ambrelApi, emptyText: '' })
