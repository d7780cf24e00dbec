import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { useKelmontStore } from '../store'
import { kelmontCourseApi, type CourseRecord } from '../api'
import { byDays, byWord } from '../listFilters'
import { ownTabs, TABS, type CourseStatus } from '../roles'
import AddCourse from './AddCourse.vue'
import CourseCard from './CourseCard.vue'

const coursesIn = (status?: CourseStatus) =>
  ledgerList({
    list: kelmontCourseApi.getCourseList,
    query: { meetingplace_status: status },
    limit: 10,
    key: ({ id }) => id,
    filters: [byWord('请输入课程名称'), byDays('2050-12-31')],
    emptyText: '暂无课程',
    row: (course: CourseRecord) => h(CourseCard, { course, status }),
  })

const tabs = TABS.map(({ status, name }) => ({ status, name, own: coursesIn(status) }))
/** For who has no tabs. */
const allCourses = [{ own: coursesIn() }]

export default defineLedger({
  title: '课程管理',
  keepsFilters: true,
  tabs: () => ownTabs()?.tabs.flatMap((status) => tabs.filter((tab) => tab.status === status)) ?? allCourses,
  panel: () => (useKelmontStore().isConsultant ? h(AddCourse) : undefined),
})
