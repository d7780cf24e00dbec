import { askForm } from '@/modules/form/askForm'
import { openPage, pageInFront } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { emitAppEvent } from '@/utils/page/eventHub'
import { LocationUtil } from '@/utils/place/location'
import type { ApiReply } from '@/utils/server/contract'
import { confirmed, Refusal } from '@/utils/server/failure'
import { useKelmontStore } from '../store'
import { kelmontCourseApi, type CourseRecord } from '../api'
import { chooseColleague } from '../colleagues'
import { TABS_STATUS, type CourseAction, type CourseStatus } from '../roles'

/** Told once it is done, with the state in which the course is now where that is another. */
type Moved = (state?: CourseStatus) => void
type Run = (course: CourseRecord, moved: Moved) => unknown

const sends =
  (call: (id: number) => Promise<ApiReply<null>>, state?: CourseStatus): Run =>
  async ({ id }, moved) => {
    await confirmed(call(id))
    moved(state)
  }

interface Words {
  title: string
  placeholder: string
  /** What somebody is told who writes nothing. */
  required: string
}

const asks =
  (words: Words, call: (id: number, text: string) => Promise<ApiReply<null>>, state?: CourseStatus): Run =>
  async ({ id }, moved) => {
    const { title, ...field } = words
    const isSent = await askForm({
      title,
      values: { text: '' },
      fields: [{ name: 'text', kind: 'textarea', ...field }],
      send: ({ text }) => confirmed(call(id, text)),
    })
    if (isSent) moved(state)
  }

const assign: Run = async ({ id }, moved) => {
  const page = pageInFront()
  const lecturers = await useKelmontStore().getLecturerList()
  if (page.isLeaving()) return
  const lecturer = await chooseColleague(lecturers, '选择讲师')
  if (!lecturer) return
  await kelmontCourseApi.assignLecturer({ id, lecturer_id: lecturer.value }, { showDone: true })
  moved()
}

/** A course is started where it takes place. */
const start: Run = async ({ id }, moved) => {
  const here = await LocationUtil.getLocation({ isLock: true }).catch(() => undefined)
  if (!here) return toast('开课失败: 当前位置信息获取失败')
  try {
    const { latitude, longitude } = here
    await kelmontCourseApi.openCourse({ id, latitude, longitude }, { showDone: true })
    moved(TABS_STATUS.ONGOING)
  } catch (failure) {
    if (!(failure instanceof Refusal)) throw failure
    throw new Refusal({ ...failure.reply, msg: `开课失败: ${failure.message}` })
  }
}

const { cancelCourse, returnCourse, submitRemark, sendCourse, confirmCourse } = kelmontCourseApi

/** What the staff do with a course in the list. */
export const courseActions: Record<CourseAction, { name: string; icon: string; run: Run }> = {
  edit: {
    name: '编辑',
    icon: 'edit',
    run: ({ id }) =>
      openPage('./edit', { id }, { on: { refresh: () => emitAppEvent('courseSaved', undefined) } }),
  },
  send: { name: '申请讲师', icon: 'guide-o', run: sends((id) => sendCourse.reply({ id })) },
  cancel: {
    name: '作废',
    icon: 'close',
    run: asks(
      { title: '作废理由', placeholder: '请输入作废理由', required: '请输入作废原因' },
      (id, cancel_remark) => cancelCourse.reply({ id, cancel_remark }),
      TABS_STATUS.CANCELED,
    ),
  },
  assign: { name: '安排讲师', icon: 'manager-o', run: assign },
  return: {
    name: '退回',
    icon: 'revoke',
    run: asks(
      { title: '退回理由', placeholder: '请输入退回理由', required: '请输入退回原因' },
      (id, return_remark) => returnCourse.reply({ id, return_remark }),
    ),
  },
  remark: {
    name: '备注',
    icon: 'notes-o',
    run: asks({ title: '备注', placeholder: '请输入...', required: '请输入备注' }, (id, remark) =>
      submitRemark.reply({ id, remark }),
    ),
  },
  confirm: {
    name: '确认',
    icon: 'passed',
    run: sends((id) => confirmCourse.reply({ id }), TABS_STATUS.READY),
  },
  start: { name: '开课', icon: 'play-circle-o', run: start },
  details: { name: '明细', icon: 'orders-o', run: ({ id }) => openPage('./courseDetail', { id }) },
}
