import { loadDialog } from '@/platform/dialogs'
import type { Appointment, BookableDay } from './bookableDays'

/** Lets the person take one of the free times; nothing when they keep what they had. */
export async function askAppointment(days: readonly BookableDay[], chosen?: Appointment) {
  return loadDialog<Appointment>(() => import('./AppointmentDialog.vue'), { days, chosen })
}

/** Who refuses says why. */
export type BookingAnswer = { isAccepted: true } | { isAccepted: false; reason: string }

/** Asks who is to serve whether they take a booking. What `send` can't tell the mall stays as it was typed. */
export async function askAcceptance(send: (answer: BookingAnswer) => Promise<unknown>) {
  await loadDialog(() => import('./AcceptanceDialog.vue'), { send })
}
