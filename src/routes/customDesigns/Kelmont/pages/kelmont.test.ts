import { expect, it } from 'vitest'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { chooseFiles, phone } from '@tests/phone'
import { pageStack } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { emitAppEvent } from '@/utils/page/eventHub'
import { kelmontStaff } from '@/utils/session/backOffices'
import { Mall } from '@mall/index'
import { coverTemplates, venueCourses } from '@mall/stock/courses/venueCourses'
import type { StaffRole } from '@mall/stock/people/staff'
import { kelmontChoiceApi, kelmontCourseApi, kelmontLoginApi } from './api'
import { TABS_STATUS } from './roles'

const pages = '/customDesigns/Kelmont/pages'
const courses = `${pages}/courseManagement`
const openAs = (staff: StaffRole, route = `${courses}/courseManagement`, mall?: Mall) =>
  openApp(route, { as: 'shopper', staff, mall })
const chosenTab = () => document.querySelector('.page:last-child .van-tab--active')?.textContent

it('logs staff in as members too, and ends both sessions together', async () => {
  const app = await openApp(`${pages}/login/login`, { as: 'promoter' })
  await app.tap('登录', 1)
  expect([app.has('请输入手机号码'), app.mall.callsOf(kelmontLoginApi.login)]).toEqual([true, []])
  await app.type('登录账号', '13800000034')
  await app.type('登录密码', 'demo1234')
  await app.tap('登录', 1)
  expect([app.route, app.has('许文清'), app.has('讲师')]).toEqual([`${pages}/index/index`, true, true])
  expect(localStorage.getItem('token')).toBe('demo-304')

  await app.tap('退出登录')
  expect(app.route).toBe('/pages/user/index')
  expect([localStorage.getItem('token'), localStorage.getItem('kelmontToken')]).toEqual([null, null])
})

it.each([
  ['nothing that the last one had open', '13800000034', [`${pages}/index/index`]],
  ['what they had open themselves', '13800000001', [`${courses}/courseManagement`]],
])('shows who logs in after an ended session %s', async (_, account, open) => {
  const app = await openAs('kelmont')
  emitAppEvent('sessionRefused')
  await app.settle()
  await app.type('登录账号', account)
  await app.type('登录密码', 'demo1234')
  await app.tap('登录', 1)
  expect(pageStack().open.map(({ address }) => address.route)).toEqual(open)
})

it('says nothing of a login that a member has overtaken, whose session it would end', async () => {
  const app = await openApp(`${pages}/login/login`)
  const release = app.mall.hold(kelmontLoginApi.login)
  await app.type('登录账号', '13800000034')
  await app.type('登录密码', 'demo1234')
  await app.tap('登录', 1)
  await app.open('/pages/public/login')
  await logIn(app, '13800000001')
  release()
  await app.settle()
  expect([app.has('登录成功'), localStorage.getItem('token')]).toEqual([false, 'demo-101'])
})

it('shows the present staff, however late the record of who was there before comes', async () => {
  const mall = new Mall()
  const release = mall.hold(kelmontStaff.session.load)
  const app = await openAs('kelmont', `${pages}/index/index`, mall)
  kelmontStaff.setToken('next')
  release()
  await app.settle()
  expect(app.text).toContain('点击重试 --')
})

it('leads a new course from its consultant to its lecturer and back to the start', async () => {
  const consultant = await openAs('kelmont')
  const { mall } = consultant
  await consultant.tap('添加课程')
  await consultant.tap('提交')
  expect(consultant.has('请选择课程封面')).toBe(true)
  await consultant.tap('选择封面')
  await consultant.tap('选择模板')
  await consultant.tap('模板2')
  await consultant.type('课程名称', '冬日围炉')
  await consultant.type('课程人数', '12')
  for (const [field, steps] of [
    [0, ['确认']],
    [0, ['确认']],
    [0, ['下一步', '确认']],
    [0, ['武林广场']],
  ] as const) {
    await consultant.tap('请选择', field)
    for (const step of steps) await consultant.tap(step)
  }
  mall.loseReply(kelmontCourseApi.updateCourse)
  await consultant.tap('提交')
  expect(consultant.has('提交成功')).toBe(true)
  await consultant.wait(1000)
  expect([chosenTab(), consultant.has('冬日围炉')]).toEqual(['待确认', true])

  const lecturer = await openAs('kelmont-4', undefined, mall)
  await lecturer.tap('确认')
  expect([chosenTab(), lecturer.has('冬日围炉')]).toEqual(['待开课', true])

  const again = await openAs('kelmont', undefined, mall)
  await again.tap('待开课')
  await again.tap('开课')
  expect([chosenTab(), again.has('冬日围炉')]).toEqual(['已开课', true])
  await again.tap('明细')
  expect(again.route).toBe(`${courses}/courseDetail`)
})

it('shows what has become of a course though the reply got lost', async () => {
  const lecturer = await openAs('kelmont-4')
  lecturer.mall.loseReply(kelmontCourseApi.confirmCourse)
  await lecturer.tap('确认')
  expect([chosenTab(), lecturer.has('确认')]).toEqual(['待确认', false])
  const consultant = await openAs('kelmont', undefined, lecturer.mall)
  await consultant.tap('待开课')
  const offers = consultant.text.match(/开课 作废/g)?.length ?? 0
  consultant.mall.loseReply(kelmontCourseApi.openCourse)
  await consultant.tap('开课')
  expect(consultant.text.match(/开课 作废/g)?.length ?? 0).toBe(offers - 1)
  expect([consultant.has('网络异常，操作可能已经成功，请先查看结果'), consultant.text]).toEqual([
    true,
    expect.not.stringContaining('开课失败'),
  ])
})

it('shows what a colleague has done to a course that can’t be started any more', async () => {
  const app = await openAs('kelmont')
  await app.tap('待开课')
  for (const course of app.mall.of(venueCourses).all) course.status = TABS_STATUS.CANCELED
  await app.tap('开课')
  expect(app.text).toMatch(/暂无课程 .*开课失败: 课程状态已变更/)
})

it('starts no course from nowhere', async () => {
  const app = await openAs('kelmont')
  await app.tap('待开课')
  const { position } = phone
  phone.position = undefined
  await app.tap('开课')
  phone.position = position
  expect(app.has('开课失败: 当前位置信息获取失败')).toBe(true)
  expect(app.mall.callsOf(kelmontCourseApi.openCourse)).toEqual([])
})

it('asks for a reason, without which nothing is sent', async () => {
  const app = await openAs('kelmont')
  await app.tap('作废')
  await app.tap('确定')
  expect([app.has('请输入作废原因'), app.mall.callsOf(kelmontCourseApi.cancelCourse)]).toEqual([true, []])
  await app.type('请输入作废理由', '报名人数不足')
  await app.tap('确定')
  expect([chosenTab(), app.has('顾明远：报名人数不足')]).toEqual(['已作废', true])
})

it('keeps the former time where the lecturer is busy, and takes the new one where nobody can tell', async () => {
  const app = await openAs('kelmont', `${courses}/edit?id=6`)
  async function chooseDay(former: string, day: string) {
    await app.tap(`2027-01-${former} 14:00:00`)
    await app.tap('下一步')
    // The months stand before the days.
    await app.tap(day, Number(day) > 12 ? 0 : 1)
    await app.tap('确认')
  }
  await chooseDay('13', '06')
  expect(app.has('您选择的讲课时间，讲师已安排“春茶品鉴·西溪场”，请选择其他时间')).toBe(true)
  app.mall.refuseNext(kelmontCourseApi.checkLecturerTime, '服务繁忙')
  await chooseDay('13', '15')
  expect([app.has('服务繁忙'), app.has('2027-01-15 14:00:00')]).toEqual([true, true])
})

it('uploads a cover of the phone’s own once, however often the course is sent', async () => {
  const app = await openAs('kelmont', `${courses}/edit?id=6`)
  const { mall } = app
  const uploads = () => mall.calls.filter(({ path }) => path.includes('upload')).length
  await app.tap('课程封面', 1)
  await app.tap('本机上传')
  await app.wait(500)
  chooseFiles(new File(['me'], 'me.png', { type: 'image/png' }))
  await app.settle()
  expect(uploads()).toBe(0)
  mall.refuseNext(kelmontCourseApi.updateCourse, '课程已被修改')
  await app.tap('提交')
  expect([app.has('课程已被修改'), uploads()]).toEqual([true, 1])
  await app.tap('提交')
  expect([app.has('提交成功'), uploads()]).toEqual([true, 1])
  const [, sent] = mall.callsOf(kelmontCourseApi.updateCourse)
  expect(sent?.query).toMatchObject({ cover_id: 0, img: expect.not.stringContaining('blob:') })
})

it('sends no course that hasn’t loaded, and changes none that is only looked at', async () => {
  const app = await openAs('kelmont')
  app.mall.refuseNext(kelmontChoiceApi.detail, '课程加载失败')
  await app.tap('编辑')
  expect([app.has('课程加载失败'), app.has('提交')]).toEqual([true, false])
  await app.tap('重新加载')
  expect(app.has('提交')).toBe(true)
  await app.back()
  await app.tap('铸铁锅的四季·武林场')
  expect([app.has('课程详情'), app.has('提交')]).toEqual([true, false])
})

it('keeps what was put right on a new course after its reply got lost, and adds no second one', async () => {
  const app = await openAs('kelmont')
  const { mall } = app
  await app.tap('添加课程')
  await app.tap('选择封面')
  await app.tap('选择模板')
  await app.tap('模板2')
  await app.type('课程名称', '冬日围炉')
  await app.type('课程人数', '12')
  for (const steps of [['确认'], ['确认'], ['下一步', '确认'], ['武林广场']]) {
    await app.tap('请选择')
    for (const step of steps) await app.tap(step)
  }
  mall.loseReply(kelmontCourseApi.updateCourse)
  mall.lose(kelmontCourseApi.getCourseList)
  await app.tap('提交')
  await app.type('课程名称', '冬夜围炉')
  await app.type('课程人数', '20')
  await app.tap('提交')
  expect(app.has('提交成功')).toBe(true)
  const added = mall.of(venueCourses).all.filter(({ name }) => name.endsWith('围炉'))
  expect(added).toMatchObject([{ name: '冬夜围炉', number_people: '20' }])
})

it('sends the cover that was chosen last, also where the one before is still being uploaded', async () => {
  const app = await openAs('kelmont', `${courses}/edit?id=6`)
  const { mall } = app
  await app.tap('课程封面', 1)
  await app.tap('本机上传')
  await app.wait(500)
  chooseFiles(new File(['me'], 'me.png', { type: 'image/png' }))
  await app.settle()
  const release = mall.hold(mallApi.default.upload)
  await app.tap('提交')
  await app.tap('课程封面', 1)
  await app.tap('选择模板')
  await app.tap('模板2')
  release()
  await app.settle()
  const { cover_id, img } = mall.callsOf(kelmontCourseApi.updateCourse)[0]?.query ?? {}
  expect({ cover_id, img }).toEqual({ cover_id: 2, img: coverTemplates[1]?.img_url })
})

it('shows a saved course in the list also to who had to log in before it was taken', async () => {
  const app = await openAs('kelmont')
  await app.tap('编辑')
  await app.type('课程名称', '冬日围炉')
  app.mall.refuseNext(kelmontCourseApi.updateCourse, '请先登录', { code: 406 })
  await app.tap('提交')
  await app.type('登录账号', '13800000001')
  await app.type('登录密码', 'demo1234')
  await app.tap('登录', 1)
  await app.tap('提交')
  await app.wait(1000)
  expect([app.route, app.has('冬日围炉')]).toEqual([`${courses}/courseManagement`, true])
})

it('leaves a course the lecturer whom the branch office has found while it was being changed', async () => {
  const app = await openAs('kelmont')
  const { mall } = app
  await app.tap('编辑')
  await app.type('课程名称', '冬日围炉')
  const course = mall.of(venueCourses).all.find(({ id }) => id === Number(app.query?.id))
  Object.assign(course ?? {}, { lecturer_id: 4, number_people: '33' })
  await app.tap('提交')
  expect(course).toMatchObject({ name: '冬日围炉', lecturer_id: 4, number_people: '33' })
})
