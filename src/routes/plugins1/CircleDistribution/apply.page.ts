/*
 * Builds the application page on the add-on's own calls.
 */
import { defineDistributionApplication } from '@/modules/distribution/defineDistributionApplication'
import { circleDistributionApi } from './api'

export default defineDistributionApplication({ calls: circleDistributionApi })
