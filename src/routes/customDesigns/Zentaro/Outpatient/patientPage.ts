import { computed, defineComponent, h, type Component } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import LoadState from '@/components/LoadState.vue'
import { usePage } from '@/platform/pages'
import { useAppEvent } from '@/utils/page/eventHub'
import { useLoad } from '@/utils/server/useLoad'
import { useZentaroStore } from '../store'
import consultationUser from '../consultationUser.vue'
import { loadPatients, swapPatient } from './patients'

interface PatientPageOptions {
  title: string
  /** Says that there is nothing, also to who has no patient. */
  emptyText?: string
}

/**
 * A page of the current patient's records, which starts anew for another one and asks for nothing without any:
 * `patientPage({ title: '体检报告' }, (page, patient_id) => defineLedger({ ...page, query: { patient_id }, … }))`.
 */
export function patientPage(
  options: PatientPageOptions,
  define: (page: PatientPageOptions, patient_id: number) => Component,
) {
  return defineComponent({
    name: 'PatientPage',
    setup() {
      usePage({ title: options.title })
      const zentaro = useZentaroStore()
      // Opened by a link or after a restart, the page is the first to ask who there is.
      const known = useLoad(async () => zentaro.patientInfo ?? (await loadPatients()))
      // A session that ends takes the patients with it.
      useAppEvent('loginSuccess', () => void known.load())
      const id = computed(() => zentaro.patientInfo?.patient_id)
      const content = computed(() => (id.value ? define(options, id.value) : undefined))
      const shown = () => [
        h(consultationUser, { patient: zentaro.patientInfo, onSwap: swapPatient }),
        content.value ? h(content.value) : h(krEmpty, { text: options.emptyText }),
      ]
      return () => h(LoadState, { of: known }, shown)
    },
  })
}
