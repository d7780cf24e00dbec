/*
 * Lists the member's patients; a tap makes one current and goes back.
 */
import { definePeopleList } from '@/modules/people/definePeopleList'
import { useZentaroStore } from '../../store'
import { patients } from '../patients'

export default definePeopleList(patients, {
  tap(patient, page) {
    useZentaroStore().setPatientInfo(patient)
    page.back()
  },
})
