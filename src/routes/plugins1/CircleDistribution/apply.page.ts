import { defineDistributionApplication } from '@/modules/distribution/defineDistributionApplication'
import { addonCalls } from '@/utils/api/addons'

export default defineDistributionApplication({ calls: addonCalls.promotion.CircleDistribution })
