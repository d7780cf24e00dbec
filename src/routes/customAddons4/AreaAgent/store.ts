import { defineStore } from 'pinia'
import { ref } from 'vue'
import { whenSignedOut } from '@/store/signedOut'

/** What somebody fills in to become the agent of a region. Ids are empty texts until a region is chosen. */
export interface AreaForm {
  realname: string
  mobile: string
  level: string | number
  province_id: string | number
  city_id: string | number
  district_id: string | number
  marks: string
  community_id: string | number
  town_id: number
}

interface AreaState {
  dataForm?: Partial<AreaForm>
  identity?: string
  address?: string
  select_checked?: unknown
}

function emptyForm(): AreaForm {
  return {
    realname: '',
    mobile: '',
    level: '',
    province_id: '',
    city_id: '',
    district_id: '',
    marks: '',
    community_id: '',
    town_id: 0,
  }
}

/** The region application: it survives the way to the pages on which its parts are chosen. */
export const useAreaStore = defineStore('area', () => {
  const identity = ref('')
  const address = ref('')
  const select_checked = ref(false)
  const dataForm = ref(emptyForm())

  /** Fields of the form that aren't given stay; all else is as given. */
  function setDataForm(state: AreaState) {
    dataForm.value = { ...dataForm.value, ...state.dataForm }
    identity.value = state.identity ?? ''
    address.value = state.address ?? ''
    select_checked.value = Boolean(state.select_checked)
  }
  function clearDataForm() {
    dataForm.value = emptyForm()
    setDataForm({})
  }
  whenSignedOut(clearDataForm)

  return { identity, address, select_checked, dataForm, setDataForm, clearDataForm }
})
