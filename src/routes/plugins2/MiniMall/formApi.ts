import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

type FormType = 'checkbox' | 'input' | 'image' | 'video'

export interface MiniMallFormField {
  id: number
  form_type: FormType
  is_required: number
  title: string
  /** Of a checkbox 1: ticked. */
  value: string | number
  /** What filling it in brings. */
  reward_remark: string
}

/** What somebody has sent. */
export interface MiniMallFormEntry {
  id: number
  nickname: string
  user?: { avatar_url: string }
  fields: {
    form_type: FormType
    form_field_title: string
    /** A text, the addresses of pictures, or that of a video. */
    content: string | string[]
  }[]
}

export const miniMallFormApi = coreApi('mini-mall/v1/form', {
  detail: getRecord<{ goods_id: number }, { goods_name: string; fields?: MiniMallFormField[] }>('detail'),
  entries: get<PageQuery & { goods_id: number }, PageList<MiniMallFormEntry>>('entries'),
  submit: post<{ goods_id: number; fields: { id: number; value: string | number }[] }, null>('submit'),
})
