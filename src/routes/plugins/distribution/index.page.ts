import { defineDistributionCentre } from '@/modules/distribution/defineDistributionCentre'

export default defineDistributionCentre({ title: '分销中心', rights: 'distribution' })
