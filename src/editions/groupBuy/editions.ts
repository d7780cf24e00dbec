import { groupBuyCalls, type GroupBuyEdition } from './api'

export const groupBuy: GroupBuyEdition = {
  api: groupBuyCalls('group-buy'),
  key: 'group_buy',
  block: 'group-goods',
  asksForInviter: true,
  restricts: true,
}

/** A second business beside the first, with activities and groups of its own. */
export const groupBuyCopy: GroupBuyEdition = {
  api: groupBuyCalls('group-buy-copy'),
  key: 'group_buy_copy',
  block: 'group-goods-copy',
  asksForInviter: false,
  restricts: false,
}
