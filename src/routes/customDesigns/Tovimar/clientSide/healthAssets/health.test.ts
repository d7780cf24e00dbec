import { expect, it } from 'vitest'
import { h } from 'vue'
import { openApp, type OpenApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import { tovimarStaff } from '@/utils/session/backOffices'
import { signOut } from '@/utils/session/session'
import { examinationApi, healthApi } from '../../api'
import { readResult } from './cabin'
import { lastEntries, metrics, sleepParts } from './metrics'
import TemperatureGauge from './TemperatureGauge.vue'

const folder = '/customDesigns/Tovimar/clientSide/healthAssets'

const place = async (app: OpenApp, watches: string) => {
  await app.tap('演示设备')
  await app.tap(`健康手表：${watches}`)
}
const uploads = (app: OpenApp) => app.mall.callsOf(examinationApi.uploadWatch).map(({ query }) => query)

it('hands the mall all that a linked watch has measured, also when one kind is refused', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.wait(2000)
  expect(app.has('设备列表（3）')).toBe(true)
  await app.tap('连接', 1)
  await app.wait(1000)
  expect([app.has('连接失败'), uploads(app)]).toEqual([true, []])

  app.mall.refuseNext(examinationApi.uploadWatch, '心电数据有误')
  await app.tap('连接', 2)
  await app.wait(700)
  expect(app.has('心电数据有误')).toBe(true)
  await app.wait(1000)
  expect(uploads(app).map(({ type }) => Number(type))).toEqual([8, 0, 1, 2, 3, 4])
  const [heart, steps] = uploads(app)
  expect([heart?.record, steps?.record]).toEqual([[[]], [[expect.objectContaining({ value: 60 })]]])

  await place(app, '附近没有')
  await app.tap('开始扫描')
  await app.wait(2000)
  expect(app.has('设备列表为空，请点击上方按钮扫描设备')).toBe(true)
})

it('links the only watch in range by itself, and lets the person choose among several', async () => {
  const app = await openApp(`${folder}/healthData`, { as: 'newcomer' })
  await app.tap('扫描连接')
  await app.wait(3000)
  expect([app.route, uploads(app)]).toEqual([`${folder}/index`, []])
  await app.back()
  await place(app, '附近有一块')
  await app.tap('扫描连接')
  await app.wait(3000)
  expect([app.has('手表已连接'), uploads(app).length]).toEqual([true, 6])

  const missing = () => app.text.match(/暂无数据/g)?.length
  expect(missing()).toBe(metrics.length)
  await app.tap('步数')
  await app.back()
  expect(missing()).toBeUndefined()
})

it('keeps nothing of a watch for who logs in before it is read', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.wait(2000)
  await app.tap('连接', 0)
  signOut()
  await app.wait(3000)
  expect(uploads(app)).toEqual([])
})

it.each([
  ['index', '连接'],
  ['healthData', '扫描连接'],
])('reads no watch on %s before somebody is logged in', async (page, link) => {
  const app = await openApp(`${folder}/${page}`)
  await app.wait(2000)
  await app.tap(link, 0)
  await app.wait(3000)
  expect([app.route, uploads(app)]).toEqual(['/pages/public/login', []])
})

it('shows a patient’s data to the staff alone, and links no watch for them', async () => {
  const patient = { id: 'TJ202700002', user_id: '101' }
  const app = await openApp(`${folder}/healthData?id=${patient.id}&user_id=101`, { staff: 'tovimar-1' })
  expect(app.has('扫描连接')).toBe(false)
  await app.tap('睡眠')
  expect([app.route, app.query]).toEqual([`${folder}/dataDetail`, { code: '500', name: '睡眠', ...patient }])
  const asked = [healthApi.watch, healthApi.metric].map((call) => app.mall.callsOf(call).at(-1))
  const whose = { medical_no: patient.id, user_id: '101' }
  expect(asked.map((call) => call?.query)).toEqual([
    { source: '0', is_manager: '1', ...whose },
    { type: '500', source: '0', day_type: '2', day: '', ...whose },
  ])
  for (const call of asked) expect(call?.headers[tovimarStaff.session.header]).toBeTruthy()
})

it('asks for several nights of sleep until a day is chosen, and keeps what it shows when that fails', async () => {
  const app = await openApp(`${folder}/dataDetail?code=500&name=睡眠`, { as: 'shopper' })
  const nights = () => app.text.match(/周. \(/g)?.length
  expect([app.has('2027-01-01'), nights()]).toEqual([true, 7])
  const confirmDay = async () => {
    await app.tap('2027-01-01')
    await app.tap('确认')
  }
  app.mall.refuseNext(healthApi.metric, '系统繁忙')
  await confirmDay()
  expect([app.has('系统繁忙'), nights()]).toEqual([true, 7])
  await confirmDay()
  expect(nights()).toBe(1)
  expect(app.mall.callsOf(healthApi.metric).at(-1)?.query).toMatchObject({ day_type: '1', day: '2027-01-01' })
})

it('draws the last entry of each metric that has something to draw', () => {
  const point = (RESULT: number) => ({ t: '08:00', RESULT, Name: '心率' })
  const heart = (...values: number[]) => ({ ProjectCode: 'HR', items: values.map(point) })
  const types = { HR: { id: 550, name: '心率' }, SLEEP: { id: 500, name: '睡眠' } }
  const list = [
    heart(60),
    heart(72),
    heart(),
    { ProjectCode: 'SLEEP', items: [point(1)] },
    { ProjectCode: 'OLD' },
  ]
  expect(lastEntries({ types, list })).toEqual({ 550: heart(72) })
})

it.each([
  [2, 3.456, ['浅度', 3.46, '深度', 2]],
  [4, 4, ['深度', 4, '浅度', 4]],
])('puts the longer of %s and %s hours of sleep first', (deep, light, parts) => {
  expect(sleepParts({ deep, light }).flatMap(({ name, value }) => [name, value])).toEqual(parts)
})

it.each([
  [550, { avg: 71, low: null, range: '', unit: '次' }, '71次 0次 0次 暂无数据次'],
  [40, { avg: '97', low: 95, high: 99, range: '', unit: '%' }, '97% 95% 99% 暂无数据'],
  [30, { avg: 120, low: 108, high: 136, range: '108-136', unit: 'mmHg' }, '120mmHg 108mmHg 136mmHg'],
  [500, { deep: 1.6, light: 5, range: '23:10-07:05', unit: '小时' }, '1.6小时 5小时 23:10-07:05'],
  [9999, { total_step: 900, hours: 1 }, '900 0m 0calorie 1小时0分'],
])('sums metric %i up as %j', (code, summary, figures) => {
  const metric = metrics.find((one) => one.code === code)
  // Servers send null for what they don't know.
  const told = metric?.figures?.(summary as object)
  expect(told?.map(({ value }) => value).join(' ')).toBe(figures)
})

it.each([
  [{ last: 37.5, value: '发热', unit: '℃' }, 'rgb(240, 72, 100)', '发热', '37.5℃'],
  [{ last: 37.3, value: '正常', unit: '℃' }, 'rgb(47, 194, 91)', '正常', '37.3℃'],
  [{ last: 35.9, value: '偏低', unit: '℃' }, 'rgb(24, 144, 255)', '偏低', '35.9℃'],
  [{}, 'rgb(24, 144, 255)', '--', '--℃'],
])('reads the temperature %j', async (reading, colour, title, subtitle) => {
  const app = await onPage(() => h(TemperatureGauge, { extra: { low: 36, high: 37.3, ...reading } }))
  expect([app.find(title).style.color, app.has(subtitle)]).toEqual([colour, true])
})

it('shows what a health cabin has found, not what a watch has measured', async () => {
  const app = await openApp(`${folder}/healthyCabin`, { as: 'shopper' })
  expect([app.has('基础体检'), app.has('步数')]).toEqual([true, false])
})

const report = { data: { healthStatus: { constitution: '气虚质' } } }
const answers = [{ question: '是否吸烟？', answer: '否' }]
it.each([
  [{ UNITS: 'image', RESULT: '' }, { picture: '' }],
  [{ Code: 'TongueImgUrl', RESULT: '/tongue.png' }, { picture: '/tongue.png' }],
  [{ Code: 'AskJson', RESULT: '[{"Question":"是否吸烟？","Answer":"否"},{"question":""}]' }, { answers }],
  [{ RESULT: { question: '', Question: '是否吸烟？', answer: '否' } }, { answers }],
  [{ RESULT: report }, { report: report.data }],
  [{ Code: 'ReportJson', RESULT: JSON.stringify(report) }, { report: report.data }],
  [{ UNITS: 'html', RESULT: '<b>正常</b>' }, { html: '<b>正常</b>' }],
  [{ Code: 'AskJson', RESULT: '[{"Question":"","Answer":""}]' }, { text: '[ [ 数据格式无法显示 ] ]' }],
  [{ Code: 'ReportJson', RESULT: '{"data":{"healthDesc":{}}}' }, { text: '[ [ 数据格式无法显示 ] ]' }],
  [{ UNITS: 'kg', RESULT: 58.4 }, { text: 58.4 }],
])('reads what a cabin has found: %j', (item, result) => {
  expect(readResult({ Name: '', Code: '', ...item })).toEqual(result)
})
