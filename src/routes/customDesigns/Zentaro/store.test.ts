import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { useRootStore } from '@/store/root'
import { useZentaroStore } from './store'

it('stays with the chosen patient while they are on the list, and forgets them all with the session', () => {
  setActivePinia(createPinia())
  useRootStore().setToken('demo-101')
  const zentaro = useZentaroStore()
  const patient = (patient_id: number) => ({ patient_id, name: '', idCardNo: '' })
  const [child, parent] = [patient(1), patient(2)] as const
  zentaro.setPatientList([child, parent])
  expect(zentaro.patientMsg).toEqual(child)
  zentaro.setPatientInfo(parent)
  zentaro.setPatientList([child, parent])
  expect(zentaro.patientMsg).toEqual(parent)
  zentaro.setPatientList([child])
  expect(zentaro.patientMsg).toEqual(child)

  useRootStore().signOut()
  expect(zentaro.patientMsg).toBeUndefined()
})
