import { showPlace } from '@/platform/map'
import { callPhone } from '@/platform/phoneCall'
import { previewPictures } from '@/platform/pictures'
import { toast } from '@/platform/toast'
import type { CardRecord } from './records'

export function call(number: string | undefined) {
  return number ? callPhone(number) : toast('未设置电话号码')
}

export function previewWechatCode(url: string | undefined) {
  return url ? previewPictures([url]) : toast('该用户暂未添加微信码')
}

export const hasPosition = ({ lat, lng }: CardRecord) => Boolean(Number(lat) && Number(lng))

export function seePosition({ company = '', address = '', lat, lng }: CardRecord) {
  return showPlace({ name: company || address, address, latitude: Number(lat), longitude: Number(lng) })
}
