/*
 * Shows a regional agent's weight and region, and below them how the assessment stands. One reply
 * feeds both the head and the panel, and `toldMembersOnly` deals with its refusal before either
 * matters.
 */
import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { toldMembersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { regionalAssessmentApi, type RegionalAssessment } from './api'

/**
 * Called only while an assessment runs, which is why the first panel's status is fixed. The `??`
 * fallbacks keep a count of 0 visible, which `||` would blank.
 */
const details = (assessment: RegionalAssessment['assessment']) =>
  h('div', [
    h(RecordPanel, {
      record: {
        title: '考核详情',
        status: { text: '考核中', tone: 'waiting' },
        lines: { 免考核期: assessment.exemption_period ?? '' },
      },
    }),
    h(RecordPanel, {
      record: {
        title: '考核进度',
        status: assessment.is_qualified
          ? { text: '已达标', tone: 'good' }
          : { text: '未达标', tone: 'waiting' },
        lines: {
          考核时间: assessment.assessment_time ?? '',
          当前新增会员等级用户: assessment.new_direct_count ?? '',
          当前新增直推业绩: assessment.direct_performance ?? '',
          当前自己消费业绩: assessment.self_consumption ?? '',
        },
      },
    }),
  ])

export default defineLedger({
  title: '区域考核',
  info: regionalAssessmentApi.index,
  gate: toldMembersOnly,
  // Without `agent_info` the line keeps its two labels with nothing behind them.
  head: ({ agent_info }) => ({
    person: oneself(),
    lines: [`区域代理权重：${agent_info?.level_text ?? ''}　代理区域：${agent_info?.address ?? ''}`],
  }),
  // `is_assessment` alone decides here: a region that isn't assessed gets the empty notice even if
  // it is marked as qualified.
  panel: ({ assessment }) => (assessment?.is_assessment ? details(assessment) : h(krEmpty)),
})
