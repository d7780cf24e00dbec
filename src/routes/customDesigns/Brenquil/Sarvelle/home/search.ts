import type { MemberSearch } from '../../api'

/** Whom the list shows before anybody narrows it. */
export const everybody: MemberSearch = {
  sex: '',
  province_id: '',
  city_id: '',
  district_id: '',
  age_start: 18,
  age_end: 99,
  marriage: '',
  income: '',
}
