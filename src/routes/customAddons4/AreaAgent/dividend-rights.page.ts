import { defineAgencies } from '@/editions/regionAgents/defineAgencies'
import { areaAgent } from './edition'

export default defineAgencies(areaAgent)
