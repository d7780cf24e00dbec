import { storedRecord } from '@/platform/storage'

/** What a picker leaves for the page that has opened it: that reads it when it shows again, and removes it. */
export const pickedGoods = storedRecord<{ goods_id?: number; goods_name?: string; cover_pic?: string }>(
  'select-goods',
  () => ({}),
)
