import { expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { openApp, type OpenApp } from '@tests/kit'
import { scaleApi, Sex } from './api'
import { boundScale } from './boundScale'
import { reportEntries, valueText } from './metrics'
import { parseStandard } from './parseStandard'
import { readScaleFrame } from './scaleFrame'

const folder = '/plugins3/BodyFatScale'
const scales = {
  whole: { deviceId: 'E2:5C:A1:00:00:01', name: '体脂秤 S1' },
  weightOnly: { deviceId: 'E2:5C:A1:00:00:02', name: '体重秤 S2' },
  unknown: { deviceId: 'E2:5C:A1:00:00:03', name: '智能秤 S3' },
}

async function operate(app: OpenApp, words: string) {
  await app.tap('演示设备')
  await app.tap(words)
}

/** Somebody who has this scale opens the page and stands on it. */
async function weigh(scale: keyof typeof scales, prepare: (app: OpenApp) => void = () => {}) {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  boundScale.set(scales[scale])
  prepare(app)
  await app.tap('开始测量')
  await app.wait(5000)
  return app
}

it.each([
  [
    'a weight that moves',
    [0xa5, 1, 4, 0, 0, 0x18, 0x60, 0x22],
    { kind: 'weight', weight: 62.4, hasSettled: false },
  ],
  [
    'one that has settled',
    [0xa5, 1, 4, 0, 1, 0x18, 0x60, 0x23],
    { kind: 'weight', weight: 62.4, hasSettled: true },
  ],
  ['a body that was not measured', [0xa5, 2, 0, 0xa7], { kind: 'body' }],
  ['a wrong sum', [0xa5, 1, 4, 0, 1, 0x18, 0x60, 0x24], undefined],
  ['its beginning alone', [0xa5, 1, 4, 0, 1], undefined],
  ['another head', [0xa4, 2, 0, 0xa6], undefined],
])('reads %s', (_, bytes, frame) => {
  expect(readScaleFrame(bytes)).toEqual(frame)
})

const woman = { sex: Sex.woman, height: 165, age: 34, weight: 60 }

it('grades a weighing without a measured body by its weight alone', () => {
  const { WeightDisplay, ...others } = parseStandard(woman)
  expect(WeightDisplay).toMatchObject({ standard: '标准', values: [60] })
  expect(Object.values(others)).toEqual(Array(15).fill({ standard: '', text: '', values: [''] }))
})

it('reckons fat and protein in kg from their share, and leaves ungraded what the scale left out', () => {
  const result = parseStandard(woman, { bfr: 20, pp: 18.5 })
  expect(result.FatWeightDisplay.values).toEqual(['12.00'])
  expect(result.ProteinDisplay.values).toEqual(['11.10'])
  expect(result.MoistureDisplay).toEqual({ standard: '', text: '', values: [0] })
})

it.each([
  [{ ...woman, age: 39 }, { bfr: 33, rom: 40 }, '偏高', '偏胖型'],
  [{ ...woman, age: 40 }, { bfr: 33, rom: 40 }, '标准', '标准型'],
  [{ ...woman, sex: Sex.man }, { bfr: 33, rom: 39.9 }, '高', '肥胖型'],
  [woman, { bfr: 20.9, rom: 51 }, '低', '精瘦肌肉型'],
  [woman, { rom: 51 }, '', '精瘦肌肉型'],
])('knows how fat %j is with %j: %s, %s', (person, measured, fat, type) => {
  const { FatRateDisplay, BodyLevel } = parseStandard(person, measured)
  expect([FatRateDisplay.standard, BodyLevel.standard]).toEqual([fat, type])
})

it.each([
  [{ uint: 1, uint_text: 'kg' }, '60.5kg'],
  [{ uint: 2, uint_text: '斤' }, '121斤'],
  [{}, '60.5kg'],
])('shows a weight in the unit %j as %s', (user, text) => {
  expect(valueText(parseStandard({ ...woman, weight: 60.5 }), 'WeightDisplay', user)).toBe(text)
})

it('shows nothing for metrics that it doesn’t know', () => {
  const result = { ...parseStandard(woman), TailLength: { standard: '优', text: '', values: [1] } }
  expect(reportEntries(result, {})).toHaveLength(16)
})

it('leads who has no scale to add one, weighs them, and keeps the report', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('开始测量')
  await app.tap('去添加')
  await app.wait(2000)
  await app.tap('体脂秤 S1')
  await app.wait(2000)
  expect(app.route).toBe(`${folder}/report/measurement`)
  await app.wait(3000)
  expect(app.text).toMatch(/62.4\s*体重\/kg\s*27.8%\s*体脂率/)
  expect(app.text).toMatch(/\d+ 分/)
  await app.tap('水分')
  expect(app.has('身体水分正常，新陈代谢和养分运输顺畅。')).toBe(true)
  await app.tap('分享')
  expect(app.route).toBe(`${folder}/report/detail_save`)

  await app.back()
  await app.back()
  expect(app.text).toMatch(/体重 · .*62.4kg/)
  await app.tap('测量记录')
  expect(app.has('62.4')).toBe(true)
})

it('asks what becomes of a weight without a measured body', async () => {
  const app = await weigh('weightOnly')
  expect(app.mall.callsOf(scaleApi.save)).toHaveLength(0)
  await app.tap('再测一次')
  await app.wait(5000)
  await app.tap('保存体重')
  expect(app.has('再测一次')).toBe(false)
  await app.tap('水分')
  expect(app.has('本次称重未检测到水分，无法分析数据')).toBe(true)
  expect(app.mall.callsOf(scaleApi.save)).toHaveLength(1)
})

it('takes no other weighing for the one that is being saved', async () => {
  const app = await weigh('weightOnly')
  const save = app.mall.hold(scaleApi.save)
  await app.tap('保存体重')
  await app.tap('再测一次')
  expect(app.has('本次没有测到体脂')).toBe(true)
  save()
  await app.settle()
  expect(app.has('本次没有测到体脂')).toBe(false)
  expect(app.text).toMatch(/2027-01-01 [\d:]+ 62.4 体重/)
})

it('saves a weighing once, also when the reply got lost', async () => {
  const app = await weigh('whole', ({ mall }) => mall.loseReply(scaleApi.save))
  // They stay on the scale.
  await app.wait(5000)
  await app.tap('保存体重')
  expect(app.has('保存体重')).toBe(false)
  await app.back()
  await app.tap('测量记录')
  expect(app.text.match(/体重\/kg/g)).toHaveLength(3)
})

it('says that Bluetooth is off, or that the scale has gone, and tries again', async () => {
  const app = await openApp(`${folder}/device/add`, { as: 'shopper' })
  await app.wait(11_000)
  await operate(app, '关闭手机蓝牙')
  await app.tap('重新搜索')
  expect(app.has('您的蓝牙未开启,请先开启蓝牙')).toBe(true)

  boundScale.set(scales.whole)
  await app.open(`${folder}/report/measurement`)
  expect(app.has('您的蓝牙未开启,请先开启蓝牙')).toBe(true)
  await operate(app, '打开手机蓝牙')
  await app.tap('重新测量')
  await app.wait(1000)
  await operate(app, '关掉 体脂秤 S1')
  expect(app.has('没有测到体重')).toBe(true)
  await operate(app, '打开 体脂秤 S1')
  await app.tap('重新测量')
  await app.wait(5000)
  expect(app.has('体脂率')).toBe(true)
})

it('says that it can’t read what a scale tells', async () => {
  const app = await weigh('unknown')
  expect(app.text).toContain('这台秤的数据无法识别')
})

it('asks newcomers what they are graded by, and weighs them then', async () => {
  const app = await openApp(`${folder}/report/measurement`, { as: 'newcomer' })
  boundScale.set(scales.whole)
  await app.tap('去填写')
  await app.tap('女')
  await app.type('请输入身高', '1.65')
  await app.tap('请选择生日')
  await app.tap('1992')
  await app.wait(500)
  await app.tap('确认')
  await app.tap('保存')
  expect(app.has('身高应在 50 到 250 厘米之间')).toBe(true)
  await app.type('身高', '165')
  await app.tap('保存')
  await app.wait(6000)
  expect(app.route).toBe(`${folder}/report/measurement`)
  expect(app.has('62.4')).toBe(true)
})

it('lists the reports of a day, and marks the days of the month that is looked at', async () => {
  const app = await openApp(`${folder}/report/index`, { as: 'shopper' })
  expect(app.has('62.4')).toBe(true)
  await app.tap('上个月')
  expect(app.mall.callsOf(scaleApi.markedDays).at(-1)?.query).toEqual({
    start_date: '2026-12-1',
    end_date: '2026-12-31',
  })
  await app.tap('29')
  expect(app.has('63')).toBe(true)
  await app.tap('63')
  expect(app.route).toBe(`${folder}/report/detail`)
  await app.tap(app.text.match(/2026-12-29 [\d:]+/)?.[0] ?? '')
  expect(app.has('63')).toBe(true)
  expect(app.route).toBe(`${folder}/report/index`)
})

it('lists reports also where the days came unmarked, or nothing was kept but the time', async () => {
  answer(scaleApi.markedDays, () => refuse('系统繁忙'))
  answer(scaleApi.reports, ({ date }) => ({ list: [{ id: 1, scale_at: date }], page_count: 1 }))
  const app = await openApp(`${folder}/report/index`, { as: 'shopper' })
  expect(app.has('系统繁忙')).toBe(true)
  await app.tap('29')
  expect(app.text).toContain('2027-01-29 -- 体重/kg')
})
