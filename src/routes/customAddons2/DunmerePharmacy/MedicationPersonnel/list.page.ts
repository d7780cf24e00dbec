import { definePeopleList } from '@/modules/people/definePeopleList'
import { recipients } from '../recipients'

export default definePeopleList(recipients, {
  tap(recipient, page) {
    page.answer('selectMedicationPersonnel', { ...recipient, operate: 'select' })
    page.back()
  },
})
