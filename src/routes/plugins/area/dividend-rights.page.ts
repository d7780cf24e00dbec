import { defineAgencies } from '@/editions/regionAgents/defineAgencies'
import { area } from './edition'

export default defineAgencies(area)
