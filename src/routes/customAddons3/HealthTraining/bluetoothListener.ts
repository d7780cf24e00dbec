import { notifyBLECharacteristicValueChange } from '@/platform/bluetooth'
import { onPageHide, onPageShow } from '@/platform/pages'
import type { Trainer } from './boundTrainer'
import { frameValue, parseHealthTrainingFrame } from './frame'

/** `point` is one of `DP_ID`. */
type Received = (point: number, value: number) => void

/** The page in front, if it wants to know. */
let listener: Received | undefined

/** A trainer may send a frame twice; what it measures anew takes longer. */
const repeatMs = 1000
let last = { frame: '', at: 0 }

function hear(bytes: number[]) {
  const before = last
  last = { frame: String(bytes), at: Date.now() }
  if (last.frame === before.frame && last.at - before.at < repeatMs) return
  const frame = parseHealthTrainingFrame(bytes)
  if (!frame) return
  const value = frameValue(frame)
  if (value !== undefined) listener?.(frame.dp_id, value)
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
