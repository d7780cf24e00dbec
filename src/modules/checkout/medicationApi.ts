import { coreApi } from '@/utils/server/addonApi'
import type { MedicationPerson } from '@/utils/api/records/order'
import { get } from '@/utils/server/contract'
import type { PagedData, PageRequest } from '@/utils/server/pagedReply'

export const medicationApi = coreApi('v1/user/medication-recipient', {
  /** The first one is the person's default. */
  recipients: get<Partial<PageRequest>, PagedData<MedicationPerson> & { list: MedicationPerson[] }>('index'),
})

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    /** "select" with the chosen person, or "delete" alone after one was deleted. */
    selectMedicationPersonnel: (MedicationPerson & { operate: 'select' }) | { operate: 'delete' }
  }
}
