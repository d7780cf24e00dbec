/*
 * Lets the user pick a clinic for an order: the ledger loads clinics ten at a time, and a tap on a
 * card hands the clinic to the page that asked.
 */
import { h } from 'vue'
import PlaceCard from '@/components/PlaceCard.vue'
import { storePlace } from '@/components/storePlace'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { pageInFront } from '@/platform/pages'
import type { QueryOf } from '@/utils/server/contract'
import { clinicStoreApi, type ClinicStore } from '../../api'
import { whereNow } from '../../whereNow'

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    /** The outpatient clinic that is to see to an order. */
    clinicChosen: ClinicStore
  }
}

function onSelect(store: ClinicStore) {
  // Taken once, so that the answer and the way back concern the same page.
  const page = pageInFront()
  page.answer('clinicChosen', store)
  page.back()
}

export default defineLedger({
  title: '选择门诊',
  // The position is added at each request, so callers can't pass one.
  list: (query: Omit<QueryOf<typeof clinicStoreApi.list>, 'latitude' | 'longitude'>) =>
    clinicStoreApi.list({ ...query, ...whereNow() }),
  limit: 10,
  row: (store) => h(PlaceCard, { place: storePlace(store), onClick: () => onSelect(store) }),
})
