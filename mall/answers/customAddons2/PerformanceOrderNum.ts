/*
 * Reports how many team orders the visitor has, counted afresh from teamOrdersOf on each request,
 * with the feature always enabled.
 */
import { performanceOrderNumApi } from '@/routes/customAddons2/PerformanceOrderNum/api'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'
import { teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons2/PerformanceOrderNum/index', {}, { title: '业绩单数', as: 'promoter' })

answer(performanceOrderNumApi.detail, (_, visit) => ({
  is_enable: 1,
  performance: teamOrdersOf(visit).length,
}))
