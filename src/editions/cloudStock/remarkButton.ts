import { askForm } from '@/modules/form/askForm'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { toast } from '@/platform/toast'

/** What is typed takes the place of the former remark. */
export const remarkButton = (
  save: (edit: { id: number; remark: string }) => Promise<unknown>,
  done: string,
): OrderButton<{ id: number; remark?: string }> => ({
  key: 'remark',
  name: '修改备注',
  async act({ id, remark: former = '' }, { changed }) {
    const isSaved = await askForm({
      title: '货品备注',
      values: { remark: former },
      fields: [{ name: 'remark', kind: 'textarea', placeholder: '请输入备注内容', maxlength: 200 }],
      send: ({ remark }) => save({ id, remark }),
    })
    if (!isSaved) return
    toast(done)
    changed()
  },
})
