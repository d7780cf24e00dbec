import { MedicineShipping, type MedicineLine, type Prescription } from '../records/prescriptions'

const { courier, clinic } = MedicineShipping

export const isSent = ({ shipping_type }: { shipping_type?: string }) => shipping_type === courier

/** Each medicine of it is to reach the patient so; treatments take place at the clinic anyway. */
function withShipping(prescription: Prescription, shipping_type: string): Prescription {
  if (prescription.type === 'project') return prescription
  const medicine_list = prescription.medicine_list.map((line) => ({ ...line, shipping_type }))
  return prescription.type === 'chinese'
    ? { ...prescription, shipping_type, medicine_list }
    : { ...prescription, medicine_list }
}

/** Nothing is sent until the patient chooses so. */
export const atClinic = (content: readonly Prescription[]) => content.map((one) => withShipping(one, clinic))

const otherWay = (chosen: { shipping_type?: string }) => (isSent(chosen) ? clinic : courier)

/** Has it sent in place of fetched, or fetched in place of sent: herbs as a whole, other medicine line by line. */
export function switchShipping(prescription: Prescription, line?: MedicineLine): Prescription {
  if (prescription.type === 'chinese') return withShipping(prescription, otherWay(prescription))
  if (prescription.type === 'project' || !line) return prescription
  const medicine_list = prescription.medicine_list.map((one) =>
    one === line ? { ...one, shipping_type: otherWay(one) } : one,
  )
  return { ...prescription, medicine_list }
}

export const needsAddress = (content: readonly Prescription[]) =>
  content.some((one) => one.type !== 'project' && one.medicine_list.some(isSent))

/** The patient chooses the one, and the clinic's shelves change the other. */
const notWritten = new Set(['shipping_type', 'stock'])

/** What the doctor has written, to be compared: the mall may write 1 as "1", and "" as null, once it has been kept. */
export const writtenText = (content: readonly Prescription[]) =>
  JSON.stringify(content, (name, value: unknown) => {
    if (notWritten.has(name) || (value ?? '') === '') return undefined
    return typeof value === 'object' ? value : String(value)
  })
