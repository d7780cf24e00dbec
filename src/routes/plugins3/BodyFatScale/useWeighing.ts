import { onScopeDispose, readonly, ref } from 'vue'
import {
  closeBLEConnection,
  createBLEConnection,
  getBLEDeviceCharacteristics,
  getBLEDeviceServices,
  notifyBLECharacteristicValueChange,
  openBluetoothAdapter,
} from '@/platform/bluetooth'
import { toast } from '@/platform/toast'
import { noBluetooth } from '@/utils/phone/noBluetooth'
import { bluetoothOffText, boundScale, scaleService } from './boundScale'
import { readScaleFrame, type BodyValues } from './scaleFrame'

async function listen(deviceId: string, heard: (bytes: number[]) => void) {
  const services = await getBLEDeviceServices(deviceId)
  const serviceId = services.find(({ uuid }) => uuid.startsWith(`0000${scaleService}-`))?.uuid ?? ''
  const characteristics = await getBLEDeviceCharacteristics(deviceId, serviceId)
  const told = characteristics.find(({ properties }) => properties.notify || properties.indicate)
  if (!told) throw new Error('the scale tells nothing')
  await notifyBLECharacteristicValueChange(deviceId, serviceId, told.uuid, heard)
}

/** "unknown": the scale talks, but not in a way that is known here. */
export type WeighingStep = 'linking' | 'weighing' | 'unknown' | 'failed' | 'done'

/** Weighs somebody once on the phone's scale, whose link ends with that or with the page. */
export function useWeighing(weighed: (weight: number, values?: BodyValues) => void) {
  const step = ref<WeighingStep>('linking')
  /** In kg, as the scale moves. */
  const weight = ref(0)
  let hasSettled = false
  let isKnown = false
  let isLeft = false

  async function endLink(deviceId: string) {
    await closeBLEConnection(deviceId).catch((error: unknown) => console.info('scale stays linked', error))
  }

  function hear(bytes: number[], deviceId: string) {
    if (step.value !== 'weighing' && step.value !== 'unknown') return
    const frame = readScaleFrame(bytes)
    isKnown ||= frame !== undefined
    step.value = isKnown ? 'weighing' : 'unknown'
    if (!frame) return
    if (frame.kind === 'weight') {
      weight.value = frame.weight
      hasSettled = frame.hasSettled
    } else if (hasSettled && weight.value) {
      step.value = 'done'
      void endLink(deviceId)
      weighed(weight.value, frame.values)
    }
  }

  function fail(words: string) {
    step.value = 'failed'
    toast(words)
  }

  async function weigh() {
    const { deviceId } = boundScale.get()
    step.value = 'linking'
    weight.value = 0
    hasSettled = false
    isKnown = false
    try {
      await openBluetoothAdapter()
      await createBLEConnection(deviceId, () => step.value !== 'done' && fail('体脂秤已断开，请重新测量'))
      if (isLeft) return await endLink(deviceId)
      step.value = 'weighing'
      await listen(deviceId, (bytes) => hear(bytes, deviceId))
    } catch (error) {
      console.info('scale not linked', error)
      if (!isLeft) fail(noBluetooth(error, bluetoothOffText) ?? '没有连上体脂秤，请站上秤后重试')
      await endLink(deviceId)
    }
  }
  onScopeDispose(() => {
    isLeft = true
    void endLink(boundScale.get().deviceId)
  })

  return { step: readonly(step), weight: readonly(weight), weigh }
}
