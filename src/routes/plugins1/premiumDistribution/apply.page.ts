import { defineDistributionApplication } from '@/modules/distribution/defineDistributionApplication'

export default defineDistributionApplication()
