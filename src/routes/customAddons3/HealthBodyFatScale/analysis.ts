import { static_img_url } from '@/utils/mall/mall'
import type { AnalysisItem } from './api'

/** Both scales' reports have the same pictures. */
export const metricIcon = (name: string) =>
  static_img_url(`addons/BodyFatScale/report/report-${name}-icon.png`)

const metricIcons: Record<string, string> = {
  体重: 'danbailiang',
  蛋白质: 'dangbai',
  水分: 'shuifeng',
  基础代谢率: 'jichudai',
  肌肉率: 'jiruo',
  肌肉重量: 'jiruoliang',
  脂肪率: 'tizhi',
  脂肪重量: 'zhifang',
  去脂体重: 'tixing',
  骨量: 'guzhong',
  内脏脂肪指数: 'neizhi',
}
const ungraded = ['肌肉重量', '脂肪重量', '去脂体重']

const twoGrades = 8

/** Some metrics show but two grades, whatever the server lists between them: a value there has no mark. */
function readGrade({ reportType, colorRegion = [], state, stateCode, statePersent }: AnalysisItem) {
  const [first, last] = [colorRegion[0], colorRegion.at(-1)]
  if (reportType !== twoGrades || !first || !last) return { colorRegion, stateCode, statePersent }
  const place = state === '优' ? 2 : [first.value, last.value].indexOf(state ?? '') + 1
  return { colorRegion: [first, last], stateCode: place, statePersent }
}

/** A metric as its row shows it; without bands it has no grade. */
export function readMetric(item: AnalysisItem) {
  const { reportName = '', value, unit = '', state, color = '', messages = [] } = item
  const icon = metricIcons[reportName]
  return {
    name: reportName || '--',
    icon: icon && metricIcon(icon),
    value: `${value || 0}${unit}`,
    graded: ungraded.includes(reportName)
      ? undefined
      : { grade: { text: state || '--', colour: color }, messages, ...readGrade(item) },
  }
}
