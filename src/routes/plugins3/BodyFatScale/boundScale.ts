import { storedRecord } from '@/platform/storage'

/** The scale that this phone weighs with; empty until one has been added. */
export const boundScale = storedRecord('BodyFatScaleDevice', () => ({ deviceId: '', name: '' }))

/** The service by which scales are found, and on which they tell what they weigh. */
export const scaleService = 'FFE0'

export const bluetoothOffText = '您的蓝牙未开启,请先开启蓝牙'
