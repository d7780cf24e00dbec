import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

interface NewLine {
  goods_id: number
  attr_id: number
  num: number
}

/** Changes of the mall's cart; its list and quantities have entries in the endpoint table. */
export const cartApi = coreApi('v1/goods/cart', {
  add: post<NewLine, null>('add'),
  batchAdd: post<{ goods_list: NewLine[] }, null>('batch-add'),
  remove: post<{ list: { attr_id: number }[] }, null>('del'),
})
