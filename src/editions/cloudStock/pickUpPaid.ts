import { PickUpStatus, type PickUpOrder } from '@/utils/api/records/cloudStock'
import { EmptyReply } from '@/utils/server/failure'
import { cloudStockApi } from './api'

/** By its own state: the trade of a pick-up comes without a number by which the mall could tell. */
export const isPickUpPaid = ({ send_status }: Pick<PickUpOrder, 'send_status'>) =>
  send_status !== PickUpStatus.unpaid && send_status !== PickUpStatus.cancelled

/** The same for one of an agent's orders. Their list may not have it yet, and then says neither. */
export async function isAgentPickUpPaid(id: number, page = 1): Promise<boolean> {
  const { list, page_count = page } = await cloudStockApi.list({ page, limit: 10 }, { showLoading: true })
  const order = list.find((one) => one.id === id)
  if (order) return isPickUpPaid(order)
  if (page < page_count) return isAgentPickUpPaid(id, page + 1)
  throw new EmptyReply('the order is in no list')
}
