export interface EntryForm {
  id: number | ''
  store_name: string
  shop_owner: string
  shop_mobile: string
  vcode: string
  c_id: number | ''
  province_id: number | ''
  province: string
  city_id: number | ''
  city: string
  district_id: number | ''
  district: string
  address: string
  latitude: string
  longitude: string
  store_desc: string
  logo_img: string
  license_img: string
  head_img: string
  medical_license_images: string[]
}

export interface EntryState {
  /** `ApplyStep`; none before anybody has applied. */
  apply_step?: number
  categorys?: { id: number; name: string }[]
  /** What was sent before; some servers tell why it was refused. */
  store?: EntryForm & { check_remark?: string }
  /** Of an approved one. */
  store_account?: { account: string }
}
