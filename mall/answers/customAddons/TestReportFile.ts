/*
 * Answers the list of test reports with twelve made-up files, each linked to an outside page that
 * shows the report, and refuses the newcomer, who has none to see.
 */
import { reportFileApi } from '@/routes/customAddons/TestReportFile/api'
import { answer, refuse } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { outsidePage } from '../../stock/outsidePages'
import { demoPeople } from '../../stock/people/people'

sample('/customAddons/TestReportFile/index', {}, { title: '检测报告文件' })
sample('/customAddons/TestReportFile/index', { url: 'http://127.0.0.1:5173/static/test-report.html' })
sample('/customAddons/TestReportFile/index', {}, { as: 'newcomer' })

const document = outsidePage(
  'test-report',
  '检测报告',
  '<h2>检测报告</h2><p>样本状态：合格</p><p>检测结论：各项指标均在参考范围内。</p>',
)

const tests = ['过敏原筛查', '肠道菌群检测', '微量元素检测', '维生素检测']
const people = ['林小满', '林建国', '林小圆']

answer(reportFileApi.files, ({ name, ...page }, visit) => {
  if (visit.user.user_id === demoPeople.newcomer.user_id)
    refuse('暂无查看权限', 2, '完成样本检测后，即可在这里查看您的检测报告')
  // Sample numbers run down from S20270112 to S20270101, and the dates go back 1, 10, 19 days and
  // so on. Three names and four tests repeat at different steps, so the twelve files all carry
  // different pairs.
  const files = Array.from({ length: 12 }, (_, index) => {
    const sampleNo = `S${20270112 - index}`
    return {
      file_name: `${sampleNo}${people[index % people.length]} ${tests[index % tests.length]}.pdf`,
      created_at: timeText(visit.now - (index * 9 + 1) * dayMs),
      url: document(visit, { no: sampleNo }),
    }
  })
  return paged(
    files.filter((file) => file.file_name.includes(name)),
    page,
  )
})
