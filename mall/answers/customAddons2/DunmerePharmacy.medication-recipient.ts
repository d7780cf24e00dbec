/*
 * Keeps the people a member orders medicine for and answers the list, edit, save and remove
 * requests. The state is one map from user_id to a list of recipients. Requests go through own,
 * find and keep, which take the key from the visitor, so a request can reach no other member's
 * list.
 */
import { medicationApi } from '@/modules/checkout/medicationApi'
import { recipientApi } from '@/routes/customAddons2/DunmerePharmacy/api'
import type { RecipientForm } from '@/routes/customAddons2/DunmerePharmacy/api'
import { answer, refuse, slice } from '../../engine'
import type { Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'

const folder = '/customAddons2/DunmerePharmacy/MedicationPersonnel'
sample(`${folder}/list`)
sample(`${folder}/edit`, { type: 'list' })
sample(`${folder}/edit`, { type: 'list', id: 1 })

/**
 * The form's age is replaced by a number here; save converts it, so whatever enters the map must
 * have passed through Number.
 */
interface Recipient extends Omit<RecipientForm, 'age'> {
  id: number
  age: number
}

/**
 * Spread into each recipient's history, so that the records do not share one object and a change
 * to one leaves the others alone.
 */
const healthy = {
  is_medical_history: '0',
  is_allergy_history: '0',
  is_family_history: '0',
  is_organ_disorder: '0',
  is_pregnancy: '0',
}

/** By the member who orders for them. */
const recipients = slice(
  () =>
    new Map<number, Recipient[]>([
      [
        demoPeople.shopper.user_id,
        [
          {
            id: 1,
            name: '林建国',
            sex: 1,
            age: 67,
            id_card: '320508195903121234',
            mobile: '13800000011',
            history: { ...healthy, is_medical_history: '1' },
            sickness_detail: '高血压十二年，每日服药',
            allergy_history_detail: '',
          },
          {
            id: 2,
            name: '林小满',
            sex: 2,
            age: 34,
            id_card: '320102199205204321',
            mobile: '13800000001',
            history: { ...healthy, is_allergy_history: '1' },
            sickness_detail: '',
            allergy_history_detail: '青霉素',
          },
        ],
      ],
    ]),
)

/**
 * The empty list for a member without an entry is not put into the map. Pushing to it would be
 * lost, so additions have to go through keep.
 */
const own = (visit: Visit) => visit.of(recipients).get(visit.user.user_id) ?? []
const keep = (list: Recipient[], visit: Visit) => void visit.of(recipients).set(visit.user.user_id, list)
/**
 * Searches the visitor's own list alone, so another member's recipient is refused just like an
 * unknown id.
 */
const find = (id: number, visit: Visit) =>
  own(visit).find((one) => one.id === Number(id)) ?? refuse('用药人不存在')

answer(medicationApi.recipients, (page, visit) => paged(own(visit), page))
answer(recipientApi.recipient, ({ id }, visit) => find(id, visit))
answer(recipientApi.save, ({ id, ...form }, visit) => {
  const typed = { ...form, age: Number(form.age) }
  // An edit changes the stored object in place and needs no keep. A new recipient gets its id
  // after the form's fields, so nothing in the form can override it.
  if (id) Object.assign(find(id, visit), typed)
  else keep([...own(visit), { ...typed, id: visit.mall.nextId() }], visit)
  return null
})
answer(recipientApi.remove, ({ id }, visit) => {
  const gone = find(id, visit)
  keep(
    own(visit).filter((one) => one !== gone),
    visit,
  )
  return null
})
