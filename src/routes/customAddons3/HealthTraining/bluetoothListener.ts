import { notifyBLECharacteristicValueChange } from '@/platform/bluetooth'
import { onPageHide, onPageShow } from '@/platform/pages'
import type { Trainer } from './boundTrainer'
import { frameValue, parseHealthTrainingFrame } from './frame'

/** `point` is one of `DP_ID`. */
type Received = (point: number, value: number) => void

/** The page in front, if it wants to know. */
let listener: Received | undefined

function hear(bytes: number[]) {
  const frame = parseHealthTrainingFrame(bytes)
  if (frame) listener?.(frame.dp_id, frameValue(frame))
}

/** Lets a trainer tell what it measures, as long as it is linked. */
export async function subscribeAndListen({ deviceId, serviceId, notifyCharId }: Omit<Trainer, 'name'>) {
  await notifyBLECharacteristicValueChange(deviceId, serviceId, notifyCharId, hear)
}

/** Tells a page what the trainer measures while the page is in front. */
export function useTrainerReadings(received: Received) {
  onPageShow(() => (listener = received))
  // The next page may have shown before.
  onPageHide(() => {
    if (listener === received) listener = undefined
  })
}
