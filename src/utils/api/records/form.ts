/** A field of a form that the mall's staff composed. Decorated pages and form templates name the kinds differently. */
export interface FormColumn {
  /** The key of its answer. */
  id: string | number
  type: string
  title: string
  required?: boolean | number | string
  /** What is answered already; its kind depends on the type. */
  value?: unknown
  /** What a person is told who leaves it out: in decorated pages, in templates, and for ranges. */
  help_text?: string
  tips?: string
  startTitle?: string
  /** For texts: 1 name, 2 mobile, 3 address. */
  content_type?: number | string
  chooseList?: { title: string; checked?: boolean }[]
  extra_config?: DateSettings
  /** The most pictures. */
  total?: number | string
  /** The region that is suggested. */
  name?: string[]
  tipsTitle?: string
  areas?: BranchArea[]
  city_label?: string
  branch_label?: string
  city_required?: boolean | number
  branch_required?: boolean | number
}

export interface DateSettings {
  /** 2: a range field that takes one date. */
  date_type?: number | string
  /** 1: begins with a date, either today or `date`. */
  is_show?: number | string
  show_now_day?: number | string
  date?: string
  start_date?: string
  end_date?: string
  /** 1: a time field hints at the present time. */
  show_now_start?: number | string
}

/** A city with its branches, by name. */
export interface BranchArea {
  district_id: number | string
  area_name: string
  branchs?: (string | number)[]
}

/** 1 switches on: the import of one's own data, and the agreement that must be ticked. */
export interface FormSetting {
  is_export: number
  agree_on: number
}

/** What an import fills in. Without an address `address` is an empty list. */
export interface FormUserInfo {
  name: string
  mobile: string
  address: never[] | FormAddress
}

export interface FormAddress {
  province: string
  city: string
  district: string
  town?: string
  detail?: string
  province_id: number
  city_id: number
  district_id: number
}

/** Which form is answered, and for what. */
export interface FormTarget {
  id: number | string
  source: 0
  diy_page_id: number
  goods_id?: number | string
  relation_table?: string
  relation_id?: string
}

export interface FormSubmission {
  form: FormTarget
  column: { key: FormColumn['id']; value: unknown }[]
}

/** What follows a form that was sent: 0 a link, 1 a picture or video, 2 the way back, 3 a page of the app, 5 the order. */
export interface FormJump {
  /** Of form templates: 0 switches the jump off. */
  status?: number | string | boolean
  type: number | string
  link?: string
  urlType?: 'images' | 'videos'
  qrcode?: string
}
