import type { RecordContent } from '@/modules/records/types'
import type { StoreExchange } from '../api'

/** Where an exchange is to be sent. */
export const receiverRecord = ({ reveive_address: receiver }: StoreExchange): RecordContent => ({
  title: '收货地址',
  lines: { 收货人: receiver?.name, 联系电话: receiver?.mobile, 收货地址: receiver?.address || '--' },
})
