import { storedRecord, storedText } from '@/platform/storage'
import type { TrainingUser } from './api'

/** The trainer that this phone is bound to. Other builds of the app on the phone read the same entries. */
const entries = {
  deviceId: storedText('health_training_device_id'),
  name: storedText('health_training_device_name'),
  serviceId: storedText('health_training_service_id'),
  notifyCharId: storedText('health_training_notify_char_id'),
  writeCharId: storedText('health_training_write_char_id'),
}

export type Trainer = Record<keyof typeof entries, string>

export const boundTrainer = {
  get: () =>
    Object.fromEntries(Object.entries(entries).map(([field, entry]) => [field, entry.get()])) as Trainer,
  /** What is empty keeps the value of before. */
  set(trainer: Partial<Trainer>) {
    for (const [field, value] of Object.entries(trainer))
      if (value) entries[field as keyof Trainer].set(value)
  },
  forget(...fields: (keyof Trainer)[]) {
    for (const field of fields) entries[field].remove()
  },
}

export const trainingUserEntry = storedRecord<TrainingUser>('HealthTraininguserInfo', () => ({}), {
  personal: true,
})
