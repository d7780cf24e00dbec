import { openDialog } from '@/platform/dialogs'
import { listed } from '@/utils/server/failure'
import { prescriptionApi } from '../../api'
import { Pages } from '../../pages'
import { StaffPosition, type Technician } from '../../records/clinics'
import { PrescriptionKind, type ClinicGoods, type HerbalFormula } from '../../records/prescriptions'
import listPopup from './listPopup.vue'
import techPopup from './techPopup.vue'

interface GoodsChoice {
  title: string
  goods_type: number
  /** 1: patent medicine, 2: herbs. */
  select_type?: number
  /** Ticked wherever they appear; one that never does is answered by its id alone. */
  ticked?: readonly Pick<ClinicGoods, 'id'>[]
}

export function pickGoods({ title, ticked, ...asked }: GoodsChoice) {
  const pages = new Pages<ClinicGoods>((page) => prescriptionApi.goods({ ...page, ...asked }))
  void pages.start()
  const nameOf = ({ goods_name }: ClinicGoods) => goods_name
  return openDialog<(ClinicGoods | Pick<ClinicGoods, 'id'>)[]>(listPopup, { title, pages, nameOf, ticked })
}

export function pickFormulas() {
  const goods_type = PrescriptionKind.chinese
  const pages = new Pages<HerbalFormula>((page) => prescriptionApi.formulas({ ...page, goods_type }))
  void pages.start()
  const nameOf = ({ prescription_name }: HerbalFormula) => prescription_name
  return openDialog<HerbalFormula[]>(listPopup, { title: '中药处方列表', pages, nameOf })
}

const position_id = StaffPosition.technician
export function pickTechnician() {
  const pages = new Pages<Technician>((page) =>
    prescriptionApi.technicians({ ...page, position_id, select_time: 1 }),
  )
  void pages.start()
  return openDialog<Technician>(techPopup, { title: '技师列表', pages })
}

/** A technician's hours as they are now; nothing for who no longer works there. */
export async function freeHoursOf({ id, account: keyword = '' }: Partial<Technician>) {
  if (!id) return undefined
  const list = await listed(
    prescriptionApi.technicians({ position_id, keyword, select_time: 1 }, { showLoading: true }),
  )
  const found = list.find((one) => one.id === id)
  return found && (found.schedule_list ?? [])
}
