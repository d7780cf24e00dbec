import { describe, expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { clinic } from '@mall/stock/clinic/clinic'
import { openApp, type OpenApp } from '@tests/kit'
import { clerkApi, pharmacyApi, prescriptionApi, stockApi, treatmentApi } from '../api'
import type { PickupOrder, PickupRecord } from '../records/tasks'
import { countTexts, leftOf, mostOf, pickupCounts, prescribedText } from './pickup'

const folder = '/customDesigns/Tovimar/doctorSide'

// --- rules ---

const line = { id: 1, order_id: 50, goods_name: '板蓝根颗粒', num: '10', unit: '盒' }
const herbs = [{ goods_name: '黄芪', num: 15, unit: 'g' }, { goods_name: '陈皮' }]
const doses = {
  id: 2,
  order_id: 51,
  goods_name: '四君子汤',
  num: 1,
  unit: '剂',
  extra_data: { type: 'chinese', prescription_amount: '7', goods: herbs },
}
const fetched: PickupOrder = { order: { detail: [line] }, shipping_type: '2' }
const herbal: PickupOrder = {
  order: { detail: [doses], extra_data: { type: 'chinese' } },
  pick_num: { 2: '3' },
  shipping_type: 2,
}
const delivered = (order: PickupOrder): PickupOrder => ({ ...order, shipping_type: 1 })
const finished = (order: PickupOrder): PickupOrder => ({ ...order, is_pick_finish: 1 })
const recordOf = (...order_list: PickupOrder[]): PickupRecord => ({
  medical_record_id: 9,
  created_at: '',
  order_list,
})

it.each([
  ['what is fetched, by its count', fetched, line, 10, 10],
  ['herbs, by their doses', herbal, doses, 4, 4],
  ['a parcel, without a choice', delivered(fetched), line, 10, 0],
  ['a line without a count', fetched, { ...line, num: '' }, 0, 0],
])('knows what is left of %s', (_, order, of, left, most) => {
  expect([leftOf(order, of), mostOf(order, of)]).toEqual([left, most])
})

it.each([
  [
    'all that a parcel owes, and nothing that was not chosen',
    [delivered(herbal), fetched],
    {},
    { 51: { 2: 4 } },
  ],
  ['what was chosen, by order and line', [fetched, herbal], { 1: 2, 2: 0 }, { 50: { 1: 2 } }],
  ['nothing of what is finished', [finished(delivered(fetched)), finished(herbal)], {}, {}],
  [
    'what is left beside an order that is gone',
    [{ shipping_type: 1 }, delivered(fetched)],
    {},
    { 50: { 1: 10 } },
  ],
])('hands out %s', (_, orders, chosen, counts) => {
  expect(pickupCounts(recordOf(...orders), chosen)).toEqual(counts)
})

it('says what was prescribed, and what goes out of it', () => {
  const herbless = { ...doses, extra_data: { type: 'chinese' } }
  expect([fetched, herbal].map((order, place) => prescribedText(order, place ? doses : line))).toEqual([
    '共10盒',
    '共7剂 ，黄芪15g  ，陈皮0 ',
  ])
  expect(prescribedText(herbal, herbless)).toBe('')
  expect(countTexts(recordOf(fetched, herbal), { 51: { 2: 4 } })).toEqual(['四君子汤 4剂'])
})

// --- the pharmacist ---

/** On the page that is seen. */
const inBox = <Part extends HTMLElement>({ screen }: OpenApp, part: string) =>
  screen.flatMap((layer) => [...layer.querySelectorAll<Part>(`.van-stepper__${part}`)])[0]
const countIn = (app: OpenApp) => inBox<HTMLInputElement>(app, 'input')?.value
async function plus(app: OpenApp, times: number) {
  for (let tap = 0; tap < times; tap += 1) inBox(app, 'plus')?.click()
  await app.settle()
}

async function scan(app: OpenApp, code: string) {
  await app.tap('点击扫描二维码')
  await app.type('输入二维码或条形码的内容', code)
  await app.tap('确认')
}

describe('a pharmacist', () => {
  it('packs a prescription, which then waits for its patient', async () => {
    const app = await openApp(`${folder}/recipeList`, { staff: 'tovimar-3' })
    expect(app.text).toMatch(/今日待执药列表.*孙橘/)
    await app.tap('配药')
    expect(app.text).toMatch(/确认已配好.*患者：孙橘/)
    await app.tap('确定')
    await app.wait(1000)
    expect(app.has('孙橘')).toBe(false)
    await app.open(`${folder}/recipeList?service_status=1`)
    expect(app.text).toMatch(/取药患者列表.*孙橘/)
    expect(app.mall.callsOf(pharmacyApi.list).map(({ query }) => query.service_status)).toEqual([
      '0',
      '0',
      '1',
    ])
  })

  it('hands herbs out in two goes, the second for the patient’s code', async () => {
    const app = await openApp(`${folder}/recipeList?service_status=1`, { as: 'shopper', staff: 'tovimar-3' })
    await app.tap('发药')
    expect(app.has('提取药品及数量为空')).toBe(true)
    await plus(app, 3)
    await app.tap('发药')
    expect(app.text).toMatch(/患者：林建国.*酸枣仁汤 3剂/)
    await app.tap('确定')
    await app.wait(1000)
    expect(countIn(app)).toBe('0')

    await app.open(`${folder}/scanCode?position_id=3`)
    await scan(app, '8000740060')
    expect(app.route).toBe(`${folder}/pharmacistWriteOff`)
    await plus(app, 9)
    expect(countIn(app)).toBe('4')
    await app.doubleTap('确认核销')
    await app.wait(1000)
    expect(app.route).toBe(`${folder}/scanCode`)
    const sent = app.mall.callsOf(pharmacyApi.pickUp).map(({ query }) => query.order_list)
    expect(sent).toEqual([3, 4].map((count) => ({ 740060: { 74006000: count } })))
    await app.tap('确认')
    expect([app.route, countIn(app)]).toEqual([`${folder}/pharmacistWriteOff`, undefined])
  })

  it('hands out the count that is just being typed, up to what is left', async () => {
    const app = await openApp(`${folder}/pharmacistWriteOff?clerk_code=8000740060`, {
      as: 'shopper',
      staff: 'tovimar-3',
    })
    const field = inBox<HTMLInputElement>(app, 'input')
    field?.focus()
    if (field) field.value = '50'
    field?.dispatchEvent(new Event('input', { bubbles: true }))
    await app.settle()
    await app.tap('确认核销')
    expect(app.mall.callsOf(pharmacyApi.pickUp)[0]?.query.order_list).toEqual({ 740060: { 74006000: 7 } })
  })

  it('hands out what a colleague has left, of as much as was counted', async () => {
    const app = await openApp(`${folder}/recipeList?service_status=1`, { as: 'shopper', staff: 'tovimar-3' })
    await plus(app, 6)
    const records = app.mall.of(clinic)
    records.handOut(records.record(74006), { 740060: { 74006000: 5 } })
    await app.tap('发药')
    await app.tap('确定')
    expect([app.has('提取药品及数量为空'), countIn(app)]).toEqual([false, '2'])
    await app.tap('发药')
    expect(app.text).toMatch(/酸枣仁汤 2剂/)
  })

  it('hands nothing out twice when a reply gets lost', async () => {
    // A parcel, which takes all that the record says is left.
    const app = await openApp(`${folder}/pharmacistWriteOff?clerk_code=8000740231`, {
      as: 'shopper',
      staff: 'tovimar-3',
    })
    app.mall.loseReply(pharmacyApi.pickUp)
    app.mall.lose(clerkApi.find)
    await app.tap('确认核销')
    await app.tap('重新加载')
    await app.tap('确认核销')
    expect(app.has('提取药品及数量为空')).toBe(true)
    expect(app.mall.callsOf(pharmacyApi.pickUp)).toHaveLength(1)
  })

  it('says that the name of a way to take medicine is missing', async () => {
    answer(prescriptionApi.methods, () => refuse('稍后再试'))
    const app = await openApp(`${folder}/recipeDetail?order_id=74006`, { staff: 'tovimar-3' })
    expect(app.text).toContain('使用方法 --')
  })

  it('reads a prescription without its treatments, and where it is sent', async () => {
    const app = await openApp(`${folder}/recipeDetail?order_id=74005`, { staff: 'tovimar-3' })
    expect(app.text).toMatch(/配送信息： 收货人姓名 .*麝香壮骨膏.*口服/)
    expect(app.text).not.toContain('针灸治疗')
    await app.tap('返回')
    expect(app.route).toBe('/pages/index/index')
  })
})

// --- technicians, and whoever else scans ---

it('begins a treatment and ends it', async () => {
  const app = await openApp(`${folder}/scanCode?position_id=5`, { as: 'shopper', staff: 'tovimar-5' })
  await app.type('请输入', '8000740050')
  await app.tap('确认')
  await plus(app, 1)
  await app.tap('开始服务')
  await app.wait(1000)
  // The code still stands in the field.
  await app.tap('确认')
  expect(app.has('服务数量')).toBe(false)
  await app.tap('结束服务')
  await app.wait(1000)
  await app.tap('确认')
  expect(app.text).toContain('剩1次')
  expect(app.mall.callsOf(treatmentApi.clerk).map(({ query }) => query)).toEqual([
    { clerk_code: '8000740050', service_status: 1, goods_attrs: { 201: 2 } },
    { clerk_code: '8000740050', service_status: 100, goods_attrs: { 201: 1 } },
  ])
})

it('ends a treatment that a colleague has begun meanwhile', async () => {
  const app = await openApp(`${folder}/techWriteOff?clerk_code=8000740050`, {
    as: 'shopper',
    staff: 'tovimar-5',
  })
  await plus(app, 1)
  app.mall.of(clinic).treat('8000740050', 1, { 201: 1 })
  await app.tap('开始服务')
  expect([app.has('服务已开始'), app.has('开始服务'), app.has('结束服务')]).toEqual([true, false, true])
})

it('checks a patient in at once, and stays where the code is refused', async () => {
  const app = await openApp(`${folder}/scanCode?position_id=2`, { as: 'shopper', staff: 'tovimar-2' })
  await app.tap('确认')
  expect(app.has('请输入报到核销码')).toBe(true)
  await scan(app, '6000000001')
  await app.wait(800)
  expect([app.route, app.has('未找到该报到核销码')]).toEqual([`${folder}/scanCode`, true])
  await scan(app, '6000072002')
  expect(app.has('报到成功')).toBe(true)
  await app.wait(800)
  expect(app.route).toBe('/pages/index/index')
  expect(app.mall.callsOf(clerkApi.writeOff).at(-1)?.query).toEqual({ clerk_code: '6000072002', num: 1 })
})

it('names the records as the place to look where a check-in stays without a reply', async () => {
  const app = await openApp(`${folder}/scanCode?position_id=2`, { as: 'shopper', staff: 'tovimar-2' })
  app.mall.loseReply(clerkApi.writeOff)
  await scan(app, '6000072002')
  expect(app.text).toContain('可能已核销，请先查看核销记录')
})

it('takes packs into stock by the button alone, and keeps the code for the next', async () => {
  const app = await openApp('/customDesigns/Tovimar/scanDrug', { as: 'shopper' })
  await app.tap('点击扫描二维码入库')
  await app.type('输入二维码或条形码的内容', '6900000000001')
  await app.tap('确认')
  expect(app.mall.callsOf(stockApi.add)).toEqual([])
  await app.tap('确认')
  await app.tap('确认')
  expect(app.text).toContain('当前库存62')
})

it.each([
  [3, '去登录'],
  [5, '去登录'],
  [1, '登录'],
])('tells staff of position %s that the mall wants a clerk’s member account', async (position_id, login) => {
  const app = await openApp(`${folder}/scanCode?position_id=${position_id}`, {
    staff: `tovimar-${position_id}`,
  })
  await app.type('请输入', '8000740050')
  await app.tap('确认')
  expect(app.text).toContain('扫码核销要用核销员的商城会员账号')
  expect(app.has(login)).toBe(true)
})
