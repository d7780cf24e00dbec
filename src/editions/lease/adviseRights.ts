import { askModal } from '@/platform/modal'
import { openPage, type OwnPage } from '@/platform/pages'
import type { LeaseAccount } from './leaseApi'

export const leaseMall = '/customAddons/LeaseMall/index'

/** Goods of an activity are for those who hold a right to take part, which other goods give. */
export async function adviseRights({ num }: LeaseAccount, page: OwnPage) {
  if (num !== 0 || page.isLeaving()) return
  if (await askModal({ title: '', content: '暂无参与权益，请前往选购页购物参与' })) openPage(leaseMall)
}
