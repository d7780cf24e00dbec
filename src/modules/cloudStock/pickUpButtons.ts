import { askForm } from '@/modules/form/askForm'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { openPage } from '@/platform/pages'
import { toast } from '@/platform/toast'

type Button = OrderButton<{ id: number }>

/** `edit_type`: the add-on whose orders the address page is to change. */
export const addressButton = (edit_type: string): Button => ({
  key: 'address',
  name: '修改地址',
  act: ({ id }) => openPage('/plugins7/editAddress/address', { order_id: id, edit_type }),
})

/** The editor starts empty: what is typed takes the place of the former remark. */
export const remarkButton = (
  save: (edit: { id: number; remark: string }) => Promise<unknown>,
  done: string,
): Button => ({
  key: 'remark',
  name: '修改备注',
  async act({ id }, { changed }) {
    const isSaved = await askForm({
      title: '货品备注',
      values: { remark: '' },
      fields: [{ name: 'remark', kind: 'textarea', placeholder: '请输入备注内容', maxlength: 200 }],
      send: ({ remark }) => save({ id, remark }),
    })
    if (!isSaved) return
    toast(done)
    changed()
  },
})
