import type { MedicationPerson } from '@/utils/api/records/order'
import type { RecipientForm } from '@/routes/customAddons2/DunmerePharmacy/api'
import { refuse, slice } from '../../engine'
import { demoPeople } from './people'

type Recipient = MedicationPerson &
  Pick<RecipientForm, 'history'> &
  Partial<Pick<RecipientForm, 'sickness_detail' | 'allergy_history_detail'>>

export const healthy = {
  is_medical_history: '0',
  is_allergy_history: '0',
  is_family_history: '0',
  is_organ_disorder: '0',
  is_pregnancy: '0',
}

const seeded: Recipient[] = [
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
    id_card: '320102199205184321',
    mobile: '13800000001',
    history: { ...healthy, is_allergy_history: '1' },
    sickness_detail: '',
    allergy_history_detail: '青霉素',
  },
]

/** Who takes the medicine that a member orders. */
class Recipients {
  private readonly lists = new Map([[demoPeople.shopper.user_id as number, seeded]])

  of(userId: number): readonly Recipient[] {
    return this.lists.get(userId) ?? []
  }

  find(userId: number, id: number) {
    return this.of(userId).find((one) => one.id === id) ?? refuse('用药人不存在')
  }

  /** Also in the place of who has the same id. */
  save(userId: number, recipient: Recipient) {
    const others = this.of(userId).filter(({ id }) => id !== recipient.id)
    this.lists.set(
      userId,
      [...others, recipient].toSorted((one, other) => one.id - other.id),
    )
  }

  remove(userId: number, id: number) {
    const gone = this.find(userId, id)
    this.lists.set(
      userId,
      this.of(userId).filter((one) => one !== gone),
    )
  }
}

/** As lists and orders tell of them: their state of health is their own. */
export const briefRecipient = ({ id, name, sex, age, id_card, mobile }: MedicationPerson) => ({
  id,
  name,
  sex,
  age,
  id_card,
  mobile,
})

export const recipients = slice(() => new Recipients())
