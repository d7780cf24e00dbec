import { expect, it } from 'vitest'
import { formatAddress } from '@/platform/pages'
import { tovimarStaff } from '@/utils/session/backOffices'
import { answer, refuse } from '@mall/engine'
import { openApp, type OpenApp } from '@tests/kit'
import { clinic } from '@mall/stock/clinic/clinic'
import { prescriptionApi, staffHomeApi } from '../../api'

const route = '/customDesigns/Tovimar/doctorSide/prescribe'
const home = '/customDesigns/Tovimar/doctorSide/index'
/** A patient who was checked in, and one with a prescription that isn't paid. */
const fresh = { order_id: 72003, name: '林小满', flag: 1 }
const unpaid = { order_id: 72004, record_id: 74004, name: '林建国', flag: 2 }
const paid = { order_id: 72005, record_id: 74005, name: '林小满', flag: 4 }

async function openEditor(query: object) {
  const app = await openApp(home, { staff: 'tovimar-1' })
  await app.open(route, query as Record<string, string>)
  return app
}
const sentBy = (app: OpenApp) => app.mall.callsOf(prescriptionApi.send).map(({ query }) => query)

async function fillDiagnosis(app: OpenApp) {
  for (const [field, text] of Object.entries({
    请输入主诉: '颈肩酸痛',
    请输入现病史: '两周',
    请输入诊断: '颈椎病',
    请输入医生建议: '热敷',
  }))
    await app.type(field, text)
}
async function addPrescription(app: OpenApp, kind: string, picks: () => Promise<void>) {
  await app.tap('添加处方')
  await app.tap(kind)
  await app.tap('确认')
  await picks()
  await app.tap('确定')
}
async function addMedicine(app: OpenApp) {
  await addPrescription(app, '成药处方', () => app.tap('健脾丸 200丸'))
  await app.type('请输入注意事项', '饭后服')
}

it('prescribes medicine and a treatment, and leaves nothing behind on the phone', async () => {
  const app = await openEditor(fresh)
  expect(app.text).toMatch(/林小满开药.*患者自述 颈肩酸痛/)
  await fillDiagnosis(app)
  await app.tap('请选择复诊时间')
  await app.tap('01-02 14:00 周六')
  await app.tap('15:30')
  await app.tap('确认')
  await addPrescription(app, '成药处方', async () => {
    await app.tap('健脾丸 200丸')
    await app.tap('下一页')
    await app.tap('麝香壮骨膏 10贴')
    await app.type('请输入', '藿香')
    await app.tap('搜索')
    await app.tap('藿香正气口服液 10ml×10支')
  })
  await app.type('请输入注意事项', '饭后服')
  await app.type('数量', '3')
  expect(app.text).toContain('成药处方1 ￥132.70')
  await app.type('数量', '')
  expect(app.text).toContain('成药处方1 ￥132.70')
  await app.type('数量', '2')

  await addPrescription(app, '治疗项目', () => app.tap('针灸治疗'))
  await app.tap('请选择时间')
  expect(app.has('该技师暂无排班信息')).toBe(true)
  await app.tap('请选择技师')
  await app.tap('高原')
  await app.tap('请选择时间')
  await app.tap('确认')
  await app.tap('提交处方')
  expect(app.has('"治疗项目1-针灸治疗"请选择时间')).toBe(false)
  expect(app.has('"治疗项目1"请填写治疗房间')).toBe(true)
  await app.type('请输入治疗房间', '二楼')
  await app.tap('提交处方')
  await app.wait(1000)
  expect(app.route).toBe(home)
  expect(sentBy(app)).toHaveLength(1)
  expect(sentBy(app)[0]).toMatchObject({
    order_id: 72003,
    next_visit_time: '2027-01-02 15:30:00',
    is_revisit: 1,
    prescription_list: [
      { medicine_list: [{ id: 1, num: '2' }, { id: 12 }, { id: 2 }], total_price: 105.9 },
      {
        address: expect.stringContaining('浙江省杭州市'),
        medicine_list: [{ tech: { id: 5 }, select_time: { date: '2027-01-01' } }],
      },
    ],
  })
  expect(JSON.stringify(sentBy(app)[0])).not.toContain('expire_warn')
  expect(Object.keys(localStorage).filter((key) => key.startsWith('prescribe_draft'))).toEqual([])
})

it('begins with an empty field for how often a dose is taken', async () => {
  const app = await openEditor(fresh)
  await addPrescription(app, '中药处方', () => app.tap('四君子汤'))
  expect(app.text).toContain('每剂分 次数 次服用')
})

it('keeps what was typed until it is sent', async () => {
  const app = await openEditor(fresh)
  await app.back()
  expect(localStorage.getItem('prescribe_draft_1_72003')).toBeNull()
  await app.open(route, fresh)
  await app.type('请输入主诉', '头晕')
  await app.back()
  await app.open(route, fresh)
  expect(app.text).toContain('头晕')

  // Nobody else on the same phone reads it, be they staff or not.
  const colleague = await openApp(formatAddress({ route, query: fresh }), {
    staff: 'tovimar-2',
    freshPhone: false,
  })
  expect(colleague.find('请输入主诉')).toMatchObject({ value: '' })
  await colleague.type('请输入主诉', '失眠')
  await colleague.back()
  const writer = await openApp(formatAddress({ route, query: fresh }), {
    staff: 'tovimar-1',
    freshPhone: false,
  })
  expect(writer.find('请输入主诉')).toMatchObject({ value: '头晕' })
  tovimarStaff.signOut()
  const other = await openApp(formatAddress({ route, query: fresh }), { as: 'newcomer', freshPhone: false })
  await other.back()
  expect([other.route, other.text]).toEqual([route, expect.not.stringContaining('头晕')])
})

it('shows nobody what was typed by somebody whom the mall doesn’t name', async () => {
  answer(staffHomeApi.me, () => null as never)
  const app = await openEditor(fresh)
  await app.type('请输入主诉', '头晕')
  await app.back()
  await app.open(route, fresh)
  expect(app.find('请输入主诉')).toMatchObject({ value: '' })
})

it('lets doctors write in a mall that doesn’t describe their clinic', async () => {
  const app = await openApp(formatAddress({ route, query: fresh }), { staff: 'tovimar' })
  answer(tovimarStaff.session.load, () => refuse('接口不存在', 404))
  await app.reload()
  expect(app.has('请输入主诉')).toBe(true)
})

it('asks before a draft takes the place of what was sent from another phone since', async () => {
  const app = await openEditor(unpaid)
  await app.tap('现病史')
  await app.tap('既往史')
  await app.tap('确认')
  await app.back()
  expect(localStorage.getItem('prescribe_draft_2_72004')).toBeNull()

  await app.open(route, unpaid)
  await app.type('请输入主诉', '咳嗽')
  await app.back()
  await app.open(route, unpaid)
  expect([app.has('用草稿'), app.find('请输入主诉')]).toEqual([
    false,
    expect.objectContaining({ value: '咳嗽' }),
  ])
  await app.back()

  const [record] = app.mall.of(clinic).recordsOf(app.mall.of(clinic).visit(unpaid.order_id))
  Object.assign(record ?? {}, { medical_history: '青霉素过敏' })
  await app.open(route, unpaid)
  expect(app.text).toContain('青霉素过敏')
  await app.tap('看最新处方')
  expect(app.text).not.toContain('咳嗽 ')
  await app.back()
  await app.open(route, unpaid)
  await app.tap('用草稿')
  expect(app.text).not.toContain('青霉素过敏')
})

it('shows how the medicine and herbs of a sent prescription are taken', async () => {
  const app = await openEditor(unpaid)
  expect(app.text).toMatch(/藿香正气口服液.*用法 口服 .*四君子汤.*使用方法 煎服 /)
})

it('neither sends nor keeps a change before the sent prescription is there', async () => {
  const app = await openApp(home, { staff: 'tovimar-1' })
  app.mall.refuseNext(prescriptionApi.detail, '系统繁忙')
  await app.open(route, unpaid)
  expect(app.has('提交处方')).toBe(false)
  await app.tap('重新加载')
  await app.type('风热感冒', '风寒感冒')
  await app.tap('提交处方')
  expect(sentBy(app)).toMatchObject([{ id: 74004, medical_history: '风寒感冒' }])
  expect(localStorage.getItem('prescribe_draft_2_72004')).toBeNull()
})

it('takes no change that the patient’s prescription would lack, while that is being sent', async () => {
  const app = await openEditor(unpaid)
  const isLocked = () => ['主诉', '用药频次'].map((field) => app.isInert(field))
  expect(isLocked()).toEqual([false, false])
  const release = app.mall.hold(prescriptionApi.send)
  await app.tap('提交处方')
  expect([sentBy(app).length, isLocked()]).toEqual([1, [true, true]])
  release()
})

it('prescribes again with the same diagnosis and revisit, and new prescriptions', async () => {
  const app = await openEditor(paid)
  localStorage.setItem('prescribe_draft_2_72005', '{}')
  expect(app.text).toContain('颈型颈椎病')
  expect(app.has('成药处方1')).toBe(false)
  await app.tap('提交处方')
  expect(app.has('请添加至少一个处方')).toBe(true)
  await addMedicine(app)
  await app.tap('提交处方')
  expect(sentBy(app)).toHaveLength(1)
  expect(sentBy(app)[0]).not.toHaveProperty('id')
  expect(localStorage.getItem('prescribe_draft_2_72005')).toBeNull()
})

it('changes what has arrived when the reply to a new prescription got lost', async () => {
  const app = await openEditor(fresh)
  await fillDiagnosis(app)
  await app.tap('需要复诊', 1)
  await addMedicine(app)
  app.mall.loseReply(prescriptionApi.send)
  await app.tap('提交处方')
  await app.tap('提交处方')
  const state = app.mall.of(clinic)
  const records = state.recordsOf(state.visit(72003))
  expect(records).toHaveLength(1)
  expect(sentBy(app)[1]).toMatchObject({ id: records[0]?.id })
})

it('prescribes nothing twice to who comes back after a lost reply, from a list that is old or new', async () => {
  const app = await openEditor(paid)
  await addMedicine(app)
  app.mall.loseReply(prescriptionApi.send)
  await app.tap('提交处方')
  await app.back()
  await app.open(route, paid)
  await app.tap('提交处方')
  const state = app.mall.of(clinic)
  const records = state.recordsOf(state.visit(paid.order_id))
  expect(records).toHaveLength(2)
  expect(sentBy(app)[1]).toMatchObject({ id: records[0]?.id })

  await app.wait(1000)
  await app.open(route, paid)
  await addMedicine(app)
  app.mall.loseReply(prescriptionApi.send)
  await app.tap('提交处方')
  await app.back()
  const [newest] = state.recordsOf(state.visit(paid.order_id))
  await app.open(route, { ...paid, record_id: newest?.id })
  expect(app.has('成药处方1')).toBe(false)
})

it('prescribes nothing twice to who has left before the reply got lost', async () => {
  const app = await openEditor(fresh)
  await fillDiagnosis(app)
  await app.tap('需要复诊', 1)
  await addMedicine(app)
  app.mall.loseReply(prescriptionApi.send)
  app.find('提交处方').click()
  await app.back()
  await app.open(route, fresh)
  await app.tap('提交处方')
  const state = app.mall.of(clinic)
  expect(state.recordsOf(state.visit(fresh.order_id))).toHaveLength(1)
})

it('only shows what a record of prescriptions leads to', async () => {
  const app = await openApp('/customDesigns/Tovimar/doctorSide/prescribeRecord', { staff: 'tovimar-1' })
  await app.tap('四君子汤 线下服务')
  expect(app.text).toMatch(/处方详情.*风热感冒.*宋知远.*口服 · 单次1袋/)
  expect(document.querySelectorAll('.page-foot, textarea')).toHaveLength(0)
})
