import { BluetoothError, BluetoothFault, hasBluetooth } from '@/platform/bluetooth'

/** Why Bluetooth can't be used; nothing where something else has failed. `off` is what the page says when it is switched off. */
export function noBluetooth(error: unknown, off: string) {
  if (!(error instanceof BluetoothError)) return undefined
  if (error.errCode === BluetoothFault.off) return off
  if (error.errCode === BluetoothFault.forbidden) return '请在手机设置中允许本应用使用蓝牙'
  if (error.errCode === BluetoothFault.unlocated)
    return '请在手机设置中打开位置信息，并允许本应用使用，否则搜索不到蓝牙设备'
  if (error.errCode !== BluetoothFault.missing) return undefined
  return hasBluetooth() ? '您的手机不支持蓝牙设备' : '浏览器无法使用蓝牙，请在 App 中打开'
}
