import { ServingState, type ScoreDeviceSeat, type ScoreTherapist } from '@/editions/scoreGame/shopApi'

/** A therapist, or a seat of a device, with what an order needs to name them. */
export interface Serving {
  key: number
  name: string
  picture?: string
  /** On the picture of a seat. */
  label?: string
  state: 'free' | 'busy' | 'out'
  stateText?: string
  project_source_id: number
  device_code: number
}

const stateOf = (code: number) =>
  code === ServingState.free ? 'free' : code === ServingState.busy ? 'busy' : 'out'

export const readTherapist = (therapist: ScoreTherapist): Serving => ({
  key: therapist.id,
  name: therapist.nickname,
  picture: therapist.avatar_url,
  state: stateOf(therapist.service_status),
  stateText: therapist.service_status_text,
  project_source_id: therapist.id,
  device_code: 0,
})

export const readSeat = (seat: ScoreDeviceSeat): Serving => ({
  key: seat.id,
  name: seat.device_name,
  picture: seat.cover_pic,
  label: seat.code_text,
  state: stateOf(seat.device_status),
  stateText: seat.device_status_text,
  project_source_id: seat.device_id,
  device_code: seat.code,
})
