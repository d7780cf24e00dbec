/*
 * Describes and requests the single reply from which the regional assessment page fills both its
 * head and its panel.
 */
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Whether a regional agent reaches what the mall expects of the region. */
export interface RegionalAssessment {
  agent_info: { level_text?: string; address?: string }
  /**
   * The flags may come as booleans or numbers, so test them for truth and don't compare them with
   * `true`.
   */
  assessment: {
    is_assessment?: boolean | number
    exemption_period?: string
    is_qualified?: boolean | number
    assessment_time?: string
    new_direct_count?: number
    direct_performance?: Amount
    self_consumption?: Amount
  }
}

export const regionalAssessmentApi = coreApi('area-assessment/v1/default', {
  index: get<{}, RegionalAssessment>('index', { showLoading: true }),
})
