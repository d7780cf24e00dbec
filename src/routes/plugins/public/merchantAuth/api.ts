import { addonApi } from '@/utils/server/addonApi'
import { getRecord, post } from '@/utils/server/contract'

/** A text that the mall wants to know of each store. */
export interface StoreField {
  label: string
  /** Its key among the texts. */
  model: string
  /** As the phone's keyboards are called: "text", "number", "digit", "idcard", "tel". */
  type?: string
  placeholder: string
  maxlength?: number
}

export interface StorePapers {
  /** Addresses of the uploaded pictures, empty while there is none. */
  logo: string
  idcard_front: string
  idcard_back: string
  license: string
}

export interface MerchantData extends StorePapers {
  form: Record<string, string>
}

export const AuditStatus = { none: -1, waiting: 0, passed: 1, rejected: 2 } as const

export interface MerchantAuth {
  audit_status: number
  /** Why it was rejected. */
  remark?: string
  /** 2: the mall asks for better pictures. */
  progress: number
  /** 1: the papers are settled, only the store's own texts can change. */
  only_store_info: number
  form_items: StoreField[]
  /** Nothing before anything has been handed in. */
  data?: Partial<MerchantData>
  /** What is shown where the mall hides its special pages. */
  banner?: string[]
}

export const merchantAuthApi = addonApi('merchant-auth/v1/default', {
  numbers: ['maxlength', 'only_store_info'],
  texts: ['type'],
  detail: getRecord<{}, MerchantAuth>('detail'),
  save: post<MerchantData, null>('save', { showLoading: true, once: false }),
})
