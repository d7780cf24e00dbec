import type { TovimarStaff } from '@/utils/session/backOffices'
import { deepClone } from '@/utils/values/data'
import { exactPriceMultiply, exactSumPrices } from '@/utils/values/exact'
import type { Amount } from '@/utils/values/money'
import type {
  ClinicGoods,
  HerbalFormula,
  HerbalPrescription,
  MedicineLine,
  Prescription,
  TreatmentPrescription,
  WesternPrescription,
} from '../../records/prescriptions'

/** What a doctor writes down line by line: medicine or herbs. */
type MedicinePrescription = WesternPrescription | HerbalPrescription

/** When medicine is taken, by `meal_time`. */
export const mealTimeList = ['不限', '饭前', '饭后'].map((text, value) => ({ text, value }))

export const frequencyMapList = [
  '1日1次(qd)',
  '隔天1次(qod)',
  '每晚1次(qn)',
  '立即(st)',
  '1日2次(bid)',
  '1日3次(tid)',
  '隔日1次(qod)',
  '必要时(prn)',
  '1日4次(qid)',
  '1周1次(qw)',
  '1周2次(biw)',
  '隔周1次(qow)',
] as const

const usual = {
  use_method: 0,
  dosage: 1,
  dosage_unit: 'ml',
  frequency: frequencyMapList[0],
  frequency_unit: '',
  days: 1,
  days_unit: '天',
}

/** Ids come as numbers and as text. */
const isSame = (one: { id: Amount }, other: { id: Amount }) => Number(one.id) === Number(other.id)

const sum = (amounts: readonly number[]) => amounts.reduce(exactSumPrices, 0)
/** What somebody is just typing, such as a minus alone, counts nothing yet. */
const costOf = (price: Amount | undefined, count: Amount) =>
  exactPriceMultiply(Number(price) || 0, Number(count) || 0)

/** Has a prescription's prices follow from its lines; herbs have the price of one dose. */
export function updatePrices(prescription: Prescription) {
  const costs =
    prescription.type === 'project'
      ? prescription.medicine_list.map(({ goods, num }) => costOf(goods.price, num))
      : prescription.medicine_list.map(({ price, num }) => costOf(price, num))
  prescription.total_price = sum(costs)
  if (prescription.type === 'chinese') prescription.unit_price = prescription.total_price
}

/** Of all doses. */
export const exactCalculatePrice = ({ unit_price, prescription_amount }: HerbalPrescription) =>
  costOf(unit_price, prescription_amount)

/** "成药处方2": messages tell prescriptions of one kind apart by it. */
function generatePrescriptionName(kind: string, list: readonly Prescription[]) {
  const taken = new Set(list.map(({ prescription_name }) => prescription_name))
  let number = 1
  while (taken.has(`${kind}${number}`)) number += 1
  return `${kind}${number}`
}

const lineOf = ({ id, goods_name, cover_pic, price, stock, unit, expire_warn_batches }: ClinicGoods) => ({
  id,
  goods_name,
  cover_pic,
  price,
  stock,
  unit,
  expire_warn_batches,
  num: 1,
})

export function addWesternMedicines(list: Prescription[], goods: readonly ClinicGoods[]) {
  const added: WesternPrescription = {
    prescription_name: generatePrescriptionName('成药处方', list),
    type: 'western',
    usage_instructions: '',
    medicine_list: goods.map((one) => ({ ...lineOf(one), ...usual })),
    total_price: 0,
  }
  updatePrices(added)
  list.push(added)
}

/** Answers the names of formulas that were there already, and stay as they are. */
export function addChinesePrescriptions(list: Prescription[], formulas: readonly HerbalFormula[]) {
  const isThere = (formula: HerbalFormula) =>
    list.some((one) => one.type === 'chinese' && isSame(one, formula))
  const known = formulas.filter(isThere)
  for (const formula of formulas) {
    if (known.includes(formula)) continue
    list.push({
      id: formula.id,
      prescription_name: formula.prescription_name,
      type: 'chinese',
      usage_instructions: '',
      medicine_list: deepClone(formula.goods),
      prescription_use_method: formula.prescription_use_method,
      prescription_amount: 1,
      prescription_use_amount: 0,
      total_price: formula.total_price || 0,
      unit_price: formula.price || 0,
      unit: formula.unit || '',
    })
  }
  return known.map(({ prescription_name }) => prescription_name)
}

/** Patients are treated in the clinic, unless the doctor names another place. */
export function addProjectPrescription(
  list: Prescription[],
  item: ClinicGoods,
  clinic: Partial<TovimarStaff>,
) {
  const { id, goods_name, cover_pic, price, stock, unit } = item
  const { province, city, district, street, community, address, longitude, latitude } = clinic
  const added: TreatmentPrescription = {
    prescription_name: generatePrescriptionName('治疗项目', list),
    type: 'project',
    medicine_list: [
      { goods: { id, goods_name, cover_pic, price, stock, unit }, tech: {}, num: 1, select_time: {} },
    ],
    address: [province, city, district, street, community, address].join(''),
    lng: longitude ?? '',
    lat: latitude ?? '',
    total_price: price,
    address_detail: '',
  }
  list.push(added)
}

/**
 * A second pick is a comparison: what is no longer ticked leaves the prescription, and the others keep dose and count.
 * Lines that were never shown again come with their id alone.
 */
export function takeGoods(
  prescription: MedicinePrescription,
  picked: readonly (ClinicGoods | Pick<ClinicGoods, 'id'>)[],
) {
  const lines = prescription.medicine_list
  const kept = lines.filter((line) => picked.some((one) => isSame(one, line)))
  const added = picked.flatMap((one): MedicineLine[] => {
    if (!('goods_name' in one) || lines.some((line) => isSame(one, line))) return []
    return [prescription.type === 'western' ? { ...lineOf(one), ...usual, meal_time: 0 } : lineOf(one)]
  })
  prescription.medicine_list = [...kept, ...added]
  updatePrices(prescription)
}
