import type { LeaseCountRecord } from './api'

/** What an order has done to the rights of its buyer, as its last line says. */
export const countLine = ({ change_type, nums }: LeaseCountRecord) => ({
  [`${change_type === 'add' ? '赠送' : '扣减'}次数`]: nums,
})
