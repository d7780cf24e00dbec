import { defineDistributionApplication } from '@/modules/distribution/defineDistributionApplication'
import { mallApi } from '@/utils/api'

export default defineDistributionApplication({ calls: mallApi.promotion.CircleDistribution })
