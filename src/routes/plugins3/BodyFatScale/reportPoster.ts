import { useMall } from '@/utils/mall/mall'
import type { Poster } from '@/utils/sharing/poster'
import type { ScaleProfile, ScaleReport } from './api'
import { isWell, reportEntries } from './metrics'

const width = 300
const edge = 20
const right = { x: width - edge, align: 'right' } as const
const top = 92
const lineHeight = 26
const grey = '#8a9099'

/** A report as a picture to keep: what is as it should be, then what needs care. */
export function reportPoster(user: ScaleProfile, { created_at, score, result }: ScaleReport): Poster {
  const graded = reportEntries(result, user).flatMap(({ key, grade, name, value = '' }) =>
    grade && key !== 'BodyLevel' ? { ...grade, name, value } : [],
  )
  const bodyType = result?.BodyLevel?.standard ?? ''
  const groups = [
    { title: '达标', entries: graded.filter(({ text }) => isWell(text)) },
    { title: '需要关注', entries: graded.filter(({ text }) => !isWell(text)) },
  ].filter(({ entries }) => entries.length)
  const lines = groups.flatMap(({ title, entries }) => [
    [{ text: `${title} ${entries.length} 项`, x: edge, fontSize: 14, bold: true }],
    ...entries.map(({ name, value, text, colour }) => [
      { text: name, x: edge, fontSize: 12, color: grey },
      { text: value, ...right, x: 210, fontSize: 12 },
      { text, ...right, fontSize: 12, color: colour },
    ]),
  ])
  return {
    width,
    height: top + lines.length * lineHeight + edge,
    items: [
      {
        url: user.avatar_url || useMall().default_avatar,
        x: edge,
        y: 24,
        w: 40,
        h: 40,
        r: 20,
        isExtra: true,
      },
      { text: user.nickname || '--', x: 70, y: 26, fontSize: 15, bold: true, maxW: 130 },
      { text: created_at || '--', x: 70, y: 48, fontSize: 11, color: grey },
      { text: `${score ?? '--'} 分`, ...right, y: 22, fontSize: 22, bold: true },
      { text: bodyType, ...right, y: 52, fontSize: 11, color: grey },
      ...lines.flatMap((texts, place) => texts.map((text) => ({ ...text, y: top + place * lineHeight }))),
    ],
  }
}
