import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { addPicture, phone } from '@tests/phone'
import { answer } from '@mall/engine'
import { examinationApi, medicalRecordApi, patientApi, staffPatientApi } from '../api'
import type { ExaminationItem } from '../records/health'

const folder = '/customDesigns/Tovimar/clientSide'

it('leads from the records to what the doctor wrote, and to the team page by page', async () => {
  const app = await openApp(`${folder}/medicalRecords`, { as: 'shopper' })
  await app.type('搜索医生名/门诊名称', '叶清和')
  await app.tap('搜索')
  await app.tap('叶清和')
  expect([app.route, app.query]).toEqual([`${folder}/myReport`, { record_id: '74009', id: '72009' }])
  expect(app.text).toMatch(/风热感冒.*清淡饮食/)
  await app.tap('医疗团队')
  await app.tap('下一页')
  const { query } = app.mall.callsOf(patientApi.team).at(-1) ?? {}
  expect(query).toEqual({ page: '2', limit: '5', medical_no: 'TJ202700001' })
  expect(app.text).toMatch(/第2页\/共\d页/)
  await app.tap('关闭')
  await app.tap('数字健康')
  expect(app.route).toBe(`${folder}/healthAssets/entrance`)
})

it('asks by the visit alone where a link names no record', async () => {
  const app = await openApp(`${folder}/myReport?id=72005&record_id=undefined`, { as: 'shopper' })
  expect(app.mall.callsOf(medicalRecordApi.detail)[0]?.query).toEqual({ order_id: '72005' })
})

it('begins each institution’s team at its first page, and says where nobody can be reached', async () => {
  const app = await openApp(`${folder}/butler`, { as: 'shopper' })
  const openTeam = (index: number) => app.tap('点击查看我的医疗团队', index)
  await openTeam(0)
  await app.tap('下一页')
  await app.tap('关闭')
  await openTeam(1)
  expect(app.text).toContain('第1页/')
  await app.tap('关闭')
  await openTeam(0)
  expect(app.text).toContain('第2页/')
  await app.tap('关闭')
  await app.tap('咨询拨打', 2)
  expect(app.has('号码错误')).toBe(true)
  await app.tap('线上咨询', 2)
  expect(app.has('链接错误')).toBe(true)
  await app.tap('线上咨询', 0)
  expect(phone.opened).toEqual(['https://example.com/clinic'])
})

it('keeps another institution’s report under the chosen patient, where staff find it too', async () => {
  const app = await openApp(`${folder}/healthAssets/otherInstitutionsRecords`, {
    as: 'shopper',
    staff: 'tovimar-1',
  })
  await app.tap('添加图片/数据')
  await app.tap('切换就诊人')
  await app.tap('林建国 13800000011')
  await app.tap('提交')
  expect(app.has('机构名称不能为空')).toBe(true)
  await app.type('机构名称', '城西医院')
  await app.type('科室名称', '检验科')
  await app.tap('提交')
  expect(app.has('样板类型不能为空')).toBe(true)
  await app.tap('请选择', 0)
  await app.tap('尿液')
  await app.tap('确认')
  await app.tap('请选择', 1)
  await app.tap('确认')
  await addPicture(app)
  await app.tap('添加检验项目')
  await app.type('检验项目', '尿蛋白')
  await app.type('参考值', '0-0.15')
  await app.tap('是否异常', 1)
  await app.tap('提交')
  expect(app.mall.callsOf(examinationApi.create)[0]?.query).toMatchObject({
    medical_no: 'TJ202700002',
    type: 2,
    ExamDate: '2027-01-01',
    files: [expect.any(String)],
    record: [{ items: [{ Name: '尿蛋白', NORMAL_RANGE: '0-0.15', ABNORMAL_INDICATOR: 1, Code: '' }] }],
  })
  await app.wait(1000)
  await app.tap('城西医院')
  expect(app.text).toMatch(/就诊人：林建国.*尿蛋白.*0,0\.15.*是否异常 是/)

  await app.open('/customDesigns/Tovimar/doctorSide/patientDetail', {
    medical_no: 'TJ202700002',
    name: '林建国',
  })
  await app.tap('其他医疗机构数据')
  await app.tap('城西医院 - 检验科（尿液）')
  expect(app.text).toContain('就诊人：林建国')
  expect(app.mall.callsOf(staffPatientApi.examination)[0]?.query).toMatchObject({
    source: '2',
    medical_no: 'TJ202700002',
  })
})

it('calls no finding normal of which the mall doesn’t say so', async () => {
  answer(examinationApi.detail, () => ({
    id: 1,
    record: [{ items: [{ Name: '尿蛋白', RESULT: '3+' } as ExaminationItem] }],
  }))
  const app = await openApp(`${folder}/healthAssets/otherDetail?id=1`, { as: 'shopper' })
  expect(app.text).toMatch(/尿蛋白.*是否异常 无数据/)
})
