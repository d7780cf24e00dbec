import type { Tone } from '@/modules/records/types'
import { handOver } from '@/platform/pages'
import type { SkinAuditLog } from './api'

export const totalScore = ({ result }: SkinAuditLog) => result.detection.TotalScore.TotalScore

export function scoreTone(score: number): Tone {
  if (score >= 80) return 'good'
  return score >= 60 ? 'waiting' : 'bad'
}

/** What the page of one check is opened with; a reload finds it by its id. */
export const reportQuery = (log: SkinAuditLog) => ({ id: log.id, log: handOver(log) })
