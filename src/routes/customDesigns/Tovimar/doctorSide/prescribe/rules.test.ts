/*
 * Tests the rules behind the prescription editor without drawing a page: the times for a revisit,
 * how picked goods become prescriptions with names and prices, and what is found missing before
 * sending. The list functions change the list or prescription they are given, so the tests call
 * them in turn on one array and then read it. For the missing parts, `complete` builds a draft
 * with one prescription of each kind, and a table spoils one thing of it per row.
 */
import { expect, it } from 'vitest'
import type { ClinicGoods, HerbalPrescription, Prescription } from '../../records/prescriptions'
import { beginWith, EditorMode } from './draft'
import {
  addChinesePrescriptions,
  addProjectPrescription,
  addWesternMedicines,
  takeGoods,
  updatePrices,
} from './prescriptions'
import { problemWith } from './problems'
import { buildVisitTimeList } from './revisit'

// Times are hours and minutes in one number. From 845 to 900 just 900 fits; from 845 to 850
// neither 800 nor 830 does, so the first hour is offered in full.
it.each([
  [830, 1200, ['08:30', '09:00', '09:30', '10:00', '10:30', '11:00', '11:30', '12:00']],
  [900, 930, ['09:00', '09:30']],
  [845, 900, ['09:00']],
  [845, 850, ['08:00']],
])('offers the half hours from %i to %i', (start_time, end_time, times) => {
  expect(buildVisitTimeList({ date: '', start_time, end_time })).toEqual(times)
})

const goods = (id: number, price: string): ClinicGoods => ({ id, goods_name: `药${id}`, price, unit: '盒' })
/**
 * The prices agree with the herbs: 10 × 0.1 + 6 × 0.2 = 2.2 for a dose.
 */
const formula = {
  id: 3,
  prescription_name: '四君子汤',
  prescription_use_method: 1,
  total_price: '2.2',
  price: '2.2',
  unit: '剂',
  goods: [
    { ...goods(8, '0.1'), num: 10 },
    { ...goods(9, '0.2'), num: 6 },
  ],
}

it('names prescriptions of a kind apart, and adds no formula twice', () => {
  const list: Prescription[] = []
  addWesternMedicines(list, [goods(5, '0.1'), goods(7, '0.2')])
  addWesternMedicines(list, [goods(5, '0.1')])
  // With the first one gone, 成药处方2 is left. The next must take the free number 1: counting the
  // list would give a second 成药处方2.
  list.shift()
  addWesternMedicines(list, [goods(5, '0.1')])
  expect(addChinesePrescriptions(list, [formula])).toEqual([])
  // The names that come back are those of formulas already in the list. An id counts as the same
  // whether it is the number 3 or the text "3".
  expect(addChinesePrescriptions(list, [{ ...formula, id: '3' as never }])).toEqual(['四君子汤'])
  expect(list.map(({ prescription_name }) => prescription_name)).toEqual([
    '成药处方2',
    '成药处方1',
    '四君子汤',
  ])
})

it('compares a second pick with the lines: those that stay keep their dose and count', () => {
  const list: Prescription[] = []
  addWesternMedicines(list, [goods(5, '2.5'), goods(7, '0.2')])
  const [western] = list
  if (western?.type !== 'western') throw new Error('no patent medicine')
  // The count is set as text, as a field would leave it, and has to survive the second pick in
  // that form.
  Object.assign(western.medicine_list[0] ?? {}, { num: '3', days: 7 })
  // The second pick keeps 5, given here by its id alone and as text, leaves out 7 and brings in 9.
  takeGoods(western, [{ id: '5' as never }, goods(9, '0.1')])
  // The total is 3 × 2.5 + 1 × 0.1 = 7.6. The new line starts with a count of 1 and the usual
  // frequency.
  expect(western).toMatchObject({
    total_price: 7.6,
    medicine_list: [
      { id: 5, num: '3', days: 7 },
      { id: 9, num: 1, meal_time: 0, frequency: '1日1次(qd)' },
    ],
  })
})

it('has the price of a dose follow from its herbs, to the last one', () => {
  const list: Prescription[] = []
  addChinesePrescriptions(list, [formula])
  const herbal = list[0] as HerbalPrescription
  // One more herb at 0.3 raises the dose from 2.2 to 2.5, and the total with it, as there is one
  // dose.
  takeGoods(herbal, [...herbal.medicine_list, goods(10, '0.3')])
  expect([herbal.unit_price, herbal.total_price]).toEqual([2.5, 2.5])
  herbal.medicine_list = []
  // Emptying the list by hand changes no price, so they are worked out again here; without herbs
  // both must fall to 0.
  updatePrices(herbal)
  expect([herbal.unit_price, herbal.total_price]).toEqual([0, 0])
})

/**
 * A draft that passes every check, made anew for each test because the tests write into it. The
 * order in which prescriptions are added matters: western is 0, herbal 1 and project 2 in the
 * paths of the table below.
 */
function complete() {
  const typed = beginWith(EditorMode.prescribe, null, {
    chief_complaint: ' ',
    medical_history: '感冒',
    precautions: '多饮水',
    is_revisit: 0,
  })
  // The text goes into the second entry of the history: one filled entry is enough, whichever it
  // is.
  const [, past] = typed.currentMedicalHistoryList
  if (past) past.content = '无'
  const { prescription_list: list } = typed
  addWesternMedicines(list, [goods(5, '1'), goods(7, '1')])
  addChinesePrescriptions(list, [formula])
  addProjectPrescription(list, goods(201, '58'), { city: '杭州市', address: '文三路' })
  const [western, herbal, project] = list
  Object.assign(western ?? {}, { usage_instructions: '饭后' })
  Object.assign(herbal ?? {}, { usage_instructions: '温服', prescription_use_amount: '2' })
  Object.assign(project ?? {}, { address_detail: '3 号' })
  Object.assign(project?.medicine_list[0] ?? {}, { tech: { id: 5 }, select_time: { id: 9 } })
  return typed
}

it('sends what is complete: also with the first use method, and without a revisit', () => {
  const typed = complete()
  expect(problemWith(typed)).toBeUndefined()
  // City and street are joined into one address; the place given has no coordinates, so `lng` is
  // empty.
  expect(typed.prescription_list[2]).toMatchObject({ address: '杭州市文三路', lng: '' })
})

// Each row has a path, a change and the expected text. An empty path means the draft itself, [1]
// the second prescription, and [1, 1] the second line of that one.
it.each([
  [[], { chief_complaint: '' }, '请输入主诉'],
  [[], { currentMedicalHistoryList: [] }, '请输入现病史'],
  [[], { prescription_list: [] }, '请添加至少一个处方'],
  [[], { is_revisit: 1 }, '请选择复诊时间'],
  [[0], { usage_instructions: '' }, '"成药处方1"的注意事项不能为空'],
  [[0], { medicine_list: [] }, '"成药处方1"请添加药品'],
  [[0, 1], { dosage: '  ' }, '"成药处方1-药7"请填写单次剂量'],
  [[0, 1], { dosage: '-' }, '"成药处方1-药7"请填写单次剂量'],
  [[0, 1], { days: '' }, '"成药处方1-药7"请填写天数'],
  [[0, 1], { days: '-7' }, '"成药处方1-药7"请填写天数'],
  [[0, 0], { num: '-1' }, '"成药处方1-药5"请填写数量'],
  [[0, 0], { num: '2.5' }, '"成药处方1-药5"请填写数量'],
  [[1, 1], { num: 0 }, '"四君子汤-药9"请填写数量'],
  [[1], { prescription_amount: '0' }, '"四君子汤"请填写剂数'],
  [[1], { prescription_amount: '-1' }, '"四君子汤"请填写剂数'],
  [[1], { prescription_amount: '2.5' }, '"四君子汤"请填写剂数'],
  [[1], { prescription_use_amount: 0 }, '"四君子汤"请填写每剂分几次服用'],
  [[2, 0], { tech: {} }, '"治疗项目1-药201"请选择技师'],
  [[2, 0], { select_time: undefined }, '"治疗项目1-药201"请选择时间'],
  [[2], { address_detail: ' ' }, '"治疗项目1"请填写治疗房间'],
])('at %j with %j: %s', ([prescription, line], change, text) => {
  const typed = complete()
  const card = prescription === undefined ? typed : typed.prescription_list[prescription]
  const changed = line === undefined || !card || !('medicine_list' in card) ? card : card.medicine_list[line]
  // A path that leads nowhere changes nothing; the draft then stays complete, and the row fails
  // instead of passing unnoticed.
  Object.assign(changed ?? {}, change)
  expect(problemWith(typed)).toBe(text)
})
