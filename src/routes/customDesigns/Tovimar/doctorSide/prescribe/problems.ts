/*
 * Finds the first gap in a draft and returns it as one sentence for the doctor, or undefined when
 * nothing is missing. `problemWith` looks at the diagnosis first and turns to the prescriptions
 * once that is complete. For each of them `problemIn` gets the checks from `checksOf`, which
 * differ by kind, and puts the name of the prescription or line before the text. The values may be
 * numbers or typed text, so the small tests at the top convert before they compare.
 */
import type { Prescription } from '../../records/prescriptions'
import type { PrescriptionDraft } from './draft'

/** "0" and blanks alone say as little as an empty field. */
const isBlank = (value: unknown) => !value || Number(value) === 0
/**
 * Written as "not above 0" because "-" or a missing value becomes NaN, for which `<= 0` would be
 * false too. A fraction such as "0.5" passes here, which a dosage needs.
 */
const isNoCount = (value: unknown) => !(Number(value) > 0)
/** Neither doses nor packs are halved: a pharmacist hands out whole ones. */
const isNoWholeCount = (value: unknown) => isNoCount(value) || !Number.isInteger(Number(value))
/** 0 is the first of the methods. */
const isNoMethod = (place: unknown) => place === undefined || place === null || place === ''

type Check = readonly [fails: boolean, text: string]
/**
 * The conditions are already worked out when a list arrives, so order decides nothing but which
 * text is shown.
 */
const failing = (checks: readonly Check[]) => checks.find(([fails]) => fails)?.[1]

interface Checks {
  before?: readonly Check[]
  lines: readonly { name: string; checks: readonly Check[] }[]
  after?: readonly Check[]
}

/**
 * The three groups follow the order in which gaps are told: the prescription's head, its lines,
 * then what stands below them.
 */
function checksOf(prescription: Prescription): Checks {
  if (prescription.type === 'project') {
    const { medicine_list, address, address_detail } = prescription
    return {
      before: [[!medicine_list.length, '请添加服务项目']],
      lines: medicine_list.map(({ goods, tech, select_time, num }, index) => ({
        name: goods.goods_name || `项目${index + 1}`,
        checks: [
          [!tech.id, '请选择技师'],
          [!select_time?.id, '请选择时间'],
          [isNoWholeCount(num), '请填写数量'],
        ],
      })),
      after: [
        [isBlank(address), '请选择服务地址'],
        [isBlank(address_detail), '请填写治疗房间'],
      ],
    }
  }

  const { usage_instructions, medicine_list } = prescription
  // The first text begins with 的 because `problemIn` puts the quoted name before it:
  // "成药处方1"的注意事项不能为空.
  const before: Check[] = [
    [!usage_instructions, '的注意事项不能为空'],
    [!medicine_list.length, '请添加药品'],
  ]
  const nameOf = (line: { goods_name?: string }, index: number) => line.goods_name || `药品${index + 1}`
  if (prescription.type === 'western')
    return {
      before,
      lines: medicine_list.map((line, index) => ({
        name: nameOf(line, index),
        checks: [
          [isNoMethod(line.use_method), '请选择用法'],
          [isNoCount(line.dosage), '请填写单次剂量'],
          [isBlank(line.frequency), '请填写用药频次'],
          [isNoCount(line.days), '请填写天数'],
          [isNoWholeCount(line.num), '请填写数量'],
        ],
      })),
    }

  // The two other kinds have returned by now, so TypeScript knows a herbal one here. Its `unit`
  // goes into the texts: 剂 gives 请填写剂数.
  const { unit, prescription_use_method, prescription_amount, prescription_use_amount } = prescription
  return {
    before,
    lines: medicine_list.map((line, index) => ({
      name: nameOf(line, index),
      checks: [[isNoCount(line.num), '请填写数量']],
    })),
    after: [
      [isNoMethod(prescription_use_method), '请选择使用方法'],
      [isNoWholeCount(prescription_amount), `请填写${unit}数`],
      [isNoWholeCount(prescription_use_amount), `请填写每${unit}分几次服用`],
    ],
  }
}

/** Names the prescription, and the line where it is one's. */
function problemIn(prescription: Prescription, index: number) {
  const name = prescription.prescription_name || `处方${index + 1}`
  const { before = [], lines, after = [] } = checksOf(prescription)
  const parts = [
    { name, checks: before },
    ...lines.map((line) => ({ ...line, name: `${name}-${line.name}` })),
  ]
  // The closing checks come under the prescription's bare name, after all lines: a herb without a
  // count is told before a missing number of doses.
  for (const part of [...parts, { name, checks: after }]) {
    const text = failing(part.checks)
    if (text) return `"${part.name}"${text}`
  }
  return undefined
}

/** What is still missing before a diagnosis can be sent: the first thing, from top to bottom. */
export function problemWith(typed: PrescriptionDraft) {
  // An empty history list fails as well, since `every` is true of no entries.
  const { prescription_list: prescriptions } = typed
  return (
    failing([
      [!typed.chief_complaint, '请输入主诉'],
      [typed.currentMedicalHistoryList.every(({ content }) => !content), '请输入现病史'],
      [!typed.medical_history, '请输入诊断'],
      [!typed.precautions, '请输入医生建议'],
      [!prescriptions.length, '请添加至少一个处方'],
      [Number(typed.is_revisit) === 1 && !typed.next_visit_time, '请选择复诊时间'],
    ]) ?? prescriptions.map(problemIn).find(Boolean)
  )
}
