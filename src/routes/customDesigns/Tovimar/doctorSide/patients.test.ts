import { expect, it } from 'vitest'
import { clinic } from '@mall/stock/clinic/clinic'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { mallApi } from '@/utils/api'
import { staffPatientApi } from '../api'
import { StaffPosition } from '../records/clinics'
import type { RegistrationRow } from '../records/registrations'
import { absenceOf, patientActions } from './patientRows'

const folder = '/customDesigns/Tovimar/doctorSide'

const booked: RegistrationRow = {
  id: 1,
  main_order_id: 72003,
  medical_record_id: 0,
  medical_no: 'TJ1',
  reserve_date_time: '',
  order_status: 7,
  nurse_id: 2,
  is_pay: 0,
  patient: { name: '甲&乙', age: 30, gender: 1, medical_no: 'TJ1' },
}
const { doctor, nurse } = StaffPosition
it.each<[string, Partial<RegistrationRow>, number, string[]]>([
  ['is here', {}, doctor, ['开药', '查看病情']],
  ['is not here yet', { order_status: 6, nurse_id: 0 }, doctor, ['未报到', '查看病情']],
  ['never came', { nurse_id: 0, medical_record_id: 5 }, doctor, ['未报到(已过期)', '查看病情']],
  ['has an unpaid prescription', { medical_record_id: 5 }, doctor, ['修改处方', '查看病情']],
  ['has paid', { medical_record_id: 5, is_pay: 1 }, doctor, ['再次开药', '查看病情']],
  ['is here', {}, nurse, ['查看病情']],
  ['has no name', { patient: undefined }, doctor, []],
])('a patient who %s, with %j for position %i, shows %j', (_, given, position, shown) => {
  const row = { ...booked, ...given }
  const names = patientActions(row, position).map(({ name }) => name)
  expect([absenceOf(row), ...names].filter(Boolean)).toEqual(shown)
})

it('lets a doctor change who is seen next, until the mall has taken the order', async () => {
  const app = await openApp(`${folder}/myPatient?position_id=1&tabIndex=9`, { staff: 'tovimar-1' })
  const names = () => app.text.match(/林小满|陈知意|赵晚晴/g)
  const asked = () => app.mall.callsOf(staffPatientApi.ofDoctor).at(-1)?.query
  expect([names(), asked()]).toEqual([['林小满', '陈知意', '赵晚晴'], expect.objectContaining({ type: '2' })])
  await app.tap('修改排序')
  await app.tap('上移', 1)
  await app.tap('上移', 0)
  expect(names()).toEqual(['赵晚晴', '林小满', '陈知意'])
  app.mall.refuseNext(staffPatientApi.sortQueue, '排序失败')
  await app.tap('确认排序')
  expect([app.has('排序失败'), names()]).toEqual([true, ['赵晚晴', '林小满', '陈知意']])
  await app.tap('确认排序')
  expect([app.has('修改排序'), app.has('上移'), names()]).toEqual([
    true,
    false,
    ['赵晚晴', '林小满', '陈知意'],
  ])
  await app.pullDown()
  expect(names()).toEqual(['赵晚晴', '林小满', '陈知意'])
})

it.each([
  ['position_id=2&tabIndex=9', { type: '1', report: '1' }],
  ['position_id=2&tabIndex=1', { type: '1', start_date: '' }],
  ['position_id=2', { type: '5', start_date: '' }],
])('asks for a nurse’s patients by %s', async (query, asked) => {
  const app = await openApp(`${folder}/myPatient?${query}`, { staff: 'tovimar-2' })
  expect(app.mall.callsOf(staffPatientApi.ofNurse)[0]?.query).toMatchObject(asked)
})

it('asks for nobody’s patients before the position is known', async () => {
  const app = await openApp(`${folder}/myPatient?position_id=0`, { staff: 'tovimar-1' })
  expect([app.has('暂无数据'), app.mall.callsOf(staffPatientApi.ofNurse)]).toEqual([true, []])
})

it('keeps the days from tab to tab in the records, and forgets them in a patient’s detail', async () => {
  const patient = { medical_no: 'TJ202700001', name: '林小满' }
  const app = await openApp(`${folder}/medicalRecords`, { staff: 'tovimar-1' })
  const dayIn = async (page: string) => {
    await app.open(page, patient)
    await app.tap('全部')
    await app.tap('近7天')
    await app.tap('确认')
    await app.tap('其他医疗机构数据')
    return app.mall.callsOf(staffPatientApi.examinations).at(-1)?.query
  }
  const asked = { source: '2', medical_no: 'TJ202700001', start_date: '', end_date: '' }
  expect(await dayIn(`${folder}/medicalRecords`)).toMatchObject({ ...asked, day: '-7' })
  expect(await dayIn(`${folder}/patientDetail`)).toMatchObject({ ...asked, day: '999' })
})

it('brings pictures that staff add to a visit to its patient', async () => {
  const app = await openApp(`${folder}/myPatient?position_id=1`, { as: 'shopper', staff: 'tovimar-1' })
  await app.open(`${folder}/patientDetail`, { medical_no: 'TJ202700001', name: '林小满', user_id: 101 })
  await app.tap('颈肩酸痛两周')
  expect([app.route, app.query]).toEqual([`${folder}/medicalDetail`, { order_id: '72005' }])
  await addPicture(app)
  await addPicture(app)
  await app.tap('确认上传')
  await app.wait(1000)
  const pictures = () => app.screen.flatMap((layer) => [...layer.querySelectorAll('[aria-label=查看图片]')])
  expect([app.mall.callsOf(staffPatientApi.visit), pictures()]).toMatchObject([{ length: 3 }, { length: 2 }])
  await app.open('/customDesigns/Tovimar/clientSide/myReport', { record_id: 74005, id: 72005 })
  expect(pictures()).toHaveLength(2)
  expect(app.text).toMatch(/久坐后加重，活动受限.*复诊时间： 2027-01-07/)
})

it('shows a visit’s diagnoses alone to who only looks them up', async () => {
  const app = await openApp(`${folder}/medicalDetail?order_id=72004&type=see`, { staff: 'tovimar-1' })
  expect(app.text).toMatch(/风热感冒.*口服 · 单次1袋/)
  expect([app.has('挂号详情：'), app.has('选择图片')]).toEqual([false, false])
  await app.tap('确认')
  expect(app.route).toBe('/pages/index/index')
})

it('keeps a picture that is added while the album is read again after the last ones were saved', async () => {
  const app = await openApp(`${folder}/medicalDetail?order_id=72005`, { staff: 'tovimar-1' })
  await addPicture(app)
  await app.tap('确认上传')
  const release = app.mall.hold(staffPatientApi.visit)
  await app.wait(1000)
  await addPicture(app)
  release()
  await app.settle()
  await app.tap('确认上传')
  expect(app.mall.callsOf(staffPatientApi.saveAlbum).map(({ query }) => query.album)).toEqual([
    [expect.any(String)],
    [expect.any(String), expect.any(String)],
  ])
})

it('keeps the picture that a colleague has added meanwhile, and saves nothing without having looked', async () => {
  const app = await openApp(`${folder}/medicalDetail?order_id=72005`, { staff: 'tovimar-1' })
  await addPicture(app)
  app.mall.of(clinic).visit(72005).album.push('/nurse.png')
  app.mall.lose(staffPatientApi.visit)
  await app.tap('确认上传')
  expect(app.mall.callsOf(staffPatientApi.saveAlbum)).toEqual([])
  await app.tap('确认上传')
  const [sent] = app.mall.callsOf(staffPatientApi.saveAlbum)
  expect(sent?.query.album).toEqual(['/nurse.png', expect.stringContaining('/static/upload/')])
})

it('keeps the picture that is still being uploaded when a colleague’s has come', async () => {
  const app = await openApp(`${folder}/medicalDetail?order_id=72005`, { staff: 'tovimar-1' })
  await addPicture(app)
  await app.tap('确认上传')
  app.mall.of(clinic).visit(72005).album.push('/nurse.png')
  const arrive = app.mall.hold(mallApi.default.upload)
  await addPicture(app)
  await app.wait(1000)
  arrive()
  await app.settle()
  await app.tap('确认上传')
  expect(app.mall.callsOf(staffPatientApi.saveAlbum)[1]?.query.album).toHaveLength(3)
})

it('takes over the album that the clinic has kept, and goes on from there', async () => {
  const app = await openApp(`${folder}/medicalDetail?order_id=72005`, { staff: 'tovimar-1' })
  await addPicture(app)
  await addPicture(app)
  await app.tap('确认上传')
  app.mall.of(clinic).visit(72005).album.pop()
  await app.wait(1000)
  await app.tap('确认上传')
  const sent = app.mall.callsOf(staffPatientApi.saveAlbum).map(({ query }) => query.album as string[])
  expect(sent[1]).toEqual([sent[0]?.[0]])
})

it('says why the doctor’s name is missing to who only looks up diagnoses', async () => {
  const app = await openApp('/pages/user/index', { staff: 'tovimar-1' })
  app.mall.refuseNext(staffPatientApi.visit, '挂号单已归档')
  await app.open(`${folder}/medicalDetail`, { order_id: 72004, type: 'see' })
  expect(app.text).toMatch(/风热感冒.*挂号单已归档/)
})

it('keeps the found patients when the search is emptied, until the list is asked anew', async () => {
  const app = await openApp(`${folder}/myPatient?position_id=1`, { staff: 'tovimar-1' })
  const asked = () => app.mall.callsOf(staffPatientApi.ofDoctor).map(({ query }) => query.keyword ?? '')
  const empty = async () => {
    document.querySelector('.van-field__clear')?.dispatchEvent(new Event('touchstart'))
    await app.settle()
  }
  await app.type('搜索就诊人名称', '林建国')
  await app.tap('搜索')
  await empty()
  expect(asked()).toEqual(['', '林建国'])
  await app.tap('搜索')
  expect(asked()).toEqual(['', '林建国', ''])

  await app.type('搜索就诊人名称', '林建国')
  await app.tap('搜索')
  await empty()
  await app.open('/pages/search/index')
  await app.back()
  expect(asked().at(-1)).toBe('')
})
