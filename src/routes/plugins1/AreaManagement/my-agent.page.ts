/*
 * Lists the agents below the manager, using the same levels as the application form.
 */
import { defineSubAgents } from '@/editions/regionAgents/defineSubAgents'
import { areaManagementApi } from './api'
import { managerLevels } from './managerLevels'

export default defineSubAgents({ list: areaManagementApi.childrenList, levels: managerLevels })
