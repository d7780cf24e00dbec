import { defineDistributionCentre } from '@/modules/distribution/defineDistributionCentre'

export default defineDistributionCentre({ title: '尊享分销', rights: 'premiumDistribution' })
