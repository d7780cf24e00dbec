import { defineDistributionApplication } from '@/modules/distribution/defineDistributionApplication'

export default defineDistributionApplication({ title: ({ custom_system }) => custom_system?.title })
