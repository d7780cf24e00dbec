/*
 * Gives the two lists on the staff's home page, with name and address, by position. The order of
 * the pair matters, as the first stands for today and the second for who waits.
 */
import { StaffPosition } from '../records/clinics'

const folder = '/customDesigns/Tovimar/doctorSide'

interface StaffList {
  name: string
  opens: string
}

/** What somebody has to do today, and who waits for it. Pharmacists and technicians count them opposite ways. */
export function staffLists(position: number): [today: StaffList, waiting: StaffList] {
  switch (position) {
    // A pharmacist's first list has status 0, a technician's status 1.
    case StaffPosition.pharmacist:
      return [
        { name: '今日待执药', opens: `${folder}/recipeList?service_status=0` },
        { name: '取药患者', opens: `${folder}/recipeList?service_status=1` },
      ]
    case StaffPosition.technician:
      return [
        { name: '服务列表', opens: `${folder}/serviceItems?service_status=1` },
        { name: '未服务', opens: `${folder}/serviceItems?service_status=0` },
      ]
    // Doctors, nurses and any unknown position share one page, which gets the position in its
    // address.
    default:
      return [
        { name: '今日患者', opens: `${folder}/myPatient?position_id=${position}&tabIndex=1` },
        { name: '候诊患者', opens: `${folder}/myPatient?position_id=${position}&tabIndex=9` },
      ]
  }
}
