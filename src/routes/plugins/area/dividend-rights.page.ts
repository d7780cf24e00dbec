import { defineAgencies } from '@/modules/regionAgents/defineAgencies'
import { area } from './edition'

export default defineAgencies(area)
