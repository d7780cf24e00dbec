import type { Amount } from '@/utils/values/money'
import type { HealthRecord } from './api'

const known = (value: Amount | undefined, unit = '') => (value ? `${value}${unit}` : '暂无记录')

/** What the clinics know of somebody's health, for them and for the staff. */
export const healthLines = (health: Partial<HealthRecord>) => ({
  血型: known(health.blood_type),
  身高: known(health.height, 'cm'),
  体重: known(health.weight, 'kg'),
  过敏史: known(health.allergyDetail),
  既往病史: known(health.medical_history),
  家族病史: known(health.family_history),
})
