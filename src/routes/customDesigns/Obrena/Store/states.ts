import { h } from 'vue'
import { type DeviceRecord, WarrantyStatus } from './api'

const coloured = (text: string, color: string) => h('span', { style: { color } }, text)
const plain = '#333333'

export const broken = '故障'
const deviceColours: Record<string, string> = { 开机: '#1EB83D', [broken]: '#EB3534' }

/** A device's state in the server's word. */
export const deviceStatus = ({ status }: DeviceRecord) => coloured(status, deviceColours[status] ?? plain)

export const startCount = ({ start_num }: DeviceRecord) => `${start_num || 0}次`

/** What has become of a report for warranty; nothing before there is one. */
export function warrantyStatus(status: number | undefined) {
  switch (status) {
    case WarrantyStatus.running:
      return coloured('保修中', '#4985E9')
    case WarrantyStatus.done:
      return coloured('已完成', '#1EB83D')
    case WarrantyStatus.fine:
      return coloured('正常', plain)
    default:
      return undefined
  }
}
