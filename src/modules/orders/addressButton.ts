import { openPage } from '@/platform/pages'
import type { OrderButton } from './orderButtons'

/** `edit_type`: the add-on whose orders the address page is to change. */
export const addressButton = (edit_type: string): OrderButton<{ id: number }> => ({
  key: 'address',
  name: '修改地址',
  act: ({ id }) => openPage('/plugins7/editAddress/address', { order_id: id, edit_type }),
})
