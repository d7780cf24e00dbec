import { coreApi } from '@/utils/server/addonApi'
import type { FormColumn, FormJump } from '@/utils/api/records/form'
import { get, getRecord } from '@/utils/server/contract'

interface FormAgreement {
  id: number
  name: string
}

/** A form that the mall's staff composed, with its picture on top and what follows it. */
export interface FormTemplate {
  title?: string
  show_header?: number | boolean
  header?: string
  jump_config?: FormJump | null
  columns: FormColumn[]
}

/** The calls of forms that the endpoint table doesn't hold. */
export const formApi = coreApi('v1', {
  texts: ['type'],
  agreements: get<{ type: 1 }, FormAgreement[] | null>('service-agreement/list', { numbers: ['type'] }),
  template: getRecord<{ id: number }, FormTemplate>('form/detail'),
})
