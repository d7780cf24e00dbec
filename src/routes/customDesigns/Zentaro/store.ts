import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { zentaroStaff } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'
import { whenSignedOut } from '@/store/signedOut'

/** Somebody for whom the person makes appointments: themselves, a child, a parent. */
export interface PatientRecord {
  patient_id: number
  name: string
  idCardNo: string
  mobile?: string
  age?: Amount
  /** 1: a man; anything else: a woman. */
  gender?: Amount
}

/** An examination that is being booked, from the choice of the store to the confirmation. */
export interface ReserveInfo {
  patient_id: number
  patient_name: string
  idCardNo: string
  store_name: string
  logo_img: string
  address: string
  latitude: number | string
  longitude: number | string
  scheduling_id: number
  /** The day, as "YYYY-MM-DD", and the slot's time, as "HH:mm". */
  reservation_time: string
  time_str: string
  time_type: string | number
  /** The receptionist's id and name. */
  store_admin_id: number
  account: string
  created_at: number | string
}

export const useZentaroStore = defineStore('zentaro', () => {
  const patientList = ref<PatientRecord[]>([])
  /** The patient for whom everything is done now; none before there is a patient. */
  const patientInfo = ref<PatientRecord>()
  const patientMsg = computed(() => patientInfo.value)
  const getReserveInfo = ref<Partial<ReserveInfo>>({})

  /** The patient who was chosen stays so while they are on the list. */
  function setPatientList(list: PatientRecord[]) {
    patientList.value = list
    patientInfo.value = list.find(({ patient_id }) => patient_id === patientInfo.value?.patient_id) ?? list[0]
  }
  function setPatientInfo(patient: PatientRecord) {
    patientInfo.value = patient
  }
  const removePatientInfo = () => setPatientList([])
  function setReserveInfo(reservation: Partial<ReserveInfo>) {
    getReserveInfo.value = { ...getReserveInfo.value, ...reservation }
  }
  whenSignedOut(() => {
    setPatientList([])
    getReserveInfo.value = {}
  })

  return {
    patientList,
    patientInfo,
    patientMsg,
    getReserveInfo,
    setPatientList,
    setPatientInfo,
    removePatientInfo,
    setReserveInfo,
    setZentaroStoreToken: zentaroStaff.setToken,
  }
})
