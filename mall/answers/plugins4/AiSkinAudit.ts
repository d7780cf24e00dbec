/*
 * Plays a skin test that looks at no picture: the scores come from the new report's id.
 * detectionOf turns six scores into a total, a skin age and findings, for the ready-made reports
 * as well as for new ones. Reports are kept by user id, and both the log and the single report
 * read only the visitor's own.
 */
import { skinApi, type SkinAuditLog, type SkinFinding } from '@/routes/plugins4/AiSkinAudit/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'

sample('/plugins4/AiSkinAudit/face/index', {}, { title: 'AI测肤' })
sample('/plugins4/AiSkinAudit/skinface/index', { id: 1 })
sample('/plugins4/AiSkinAudit/skinface/index', { id: 2 })

const advice: Record<string, string> = {
  水分: '洁面后三分钟内涂保湿霜，秋冬可加一层精华。',
  油分: '早晚各清洁一次即可，过度清洁会出油更多。',
  毛孔: '每周一次清洁面膜，平时注意防晒。',
  皱纹: '使用含视黄醇的晚霜，从低浓度开始。',
  色斑: '全年使用 SPF30 以上的防晒。',
  黑眼圈: '保证睡眠，睡前少喝水。',
}

/** Who does well somewhere needs no advice there. */
const findingsOf = (scores: readonly number[]): SkinFinding[] =>
  Object.entries(advice).map(([Name, Advice], index) => {
    // Scores are matched to the keys of advice by position, so the order of that table matters. A
    // missing score counts as 0 and so gets advice.
    const Score = scores[index] ?? 0
    return { Name, Score, ...(Score < 80 && { Advice }) }
  })

/**
 * Needs at least one score, or the average is NaN. For 74, 68, 81, 92, 77 and 58 the average is
 * 75, which makes the skin age 48 - 19 = 29.
 */
function detectionOf(scores: readonly number[]): SkinAuditLog['result']['detection'] {
  const total = scores.reduce((sum, score) => sum + score, 0) / scores.length
  return {
    TotalScore: { TotalScore: Math.round(total) },
    SkinAge: 48 - Math.round(total / 4),
    Findings: findingsOf(scores),
  }
}

const audits = slice((mall) => {
  const logs: SkinAuditLog[] = [
    {
      id: 3,
      image: '/static/avatar/101.svg',
      created_at: timeText(mall.now() - 6 * dayMs),
      result: { detection: detectionOf([74, 68, 81, 92, 77, 58]) },
    },
    {
      id: 2,
      created_at: timeText(mall.now() - 50 * dayMs),
      result: { detection: { TotalScore: { TotalScore: 0 } } },
    },
    {
      id: 1,
      image: '/static/avatar/101.svg',
      created_at: timeText(mall.now() - 95 * dayMs),
      result: { detection: detectionOf([86, 82, 88, 95, 84, 79]) },
    },
  ]
  return new Map([[demoPeople.shopper.user_id as number, logs]])
})

const ownAudits = (visit: Visit) => visit.of(audits).get(visit.user.user_id) ?? []

answer(skinApi.log, (page, visit) => paged(ownAudits(visit), page))
answer(
  skinApi.report,
  ({ id }, visit) => ownAudits(visit).find((log) => log.id === id) ?? refuse('报告不存在'),
)
answer(skinApi.check, ({ image }, visit) => {
  // The id also varies the scores, adding 0 to 16 to each: id 10 gives the first one 70 + 30 % 17
  // = 83. The cap matters for the base of 90, which could reach 106.
  const id = visit.mall.nextId()
  // Another result each time.
  const scores = [70, 66, 78, 90, 75, 62].map((score, index) =>
    Math.min(100, score + ((id * (index + 3)) % 17)),
  )
  const log: SkinAuditLog = {
    id,
    image,
    created_at: timeText(visit.now),
    result: { detection: detectionOf(scores) },
  }
  // The new report goes in front, which keeps the list newest first.
  visit.of(audits).set(visit.user.user_id, [log, ...ownAudits(visit)])
  return log
})
