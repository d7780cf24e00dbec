/** What a trainer tells about. */
export const DP_ID = {
  SYSTEM_INFO: 1,
  BATTERY: 2,
  BREATH_TRAINING: 3,
  LUNG_TRAINING: 4,
  CLEAR_DATA: 0xf3,
  FACTORY_RESET: 0xff,
}

/** How a payload is written. Only a `VALUE` is a number: the same point may also tell its raw data. */
export const DP_TYPE = { RAW: 0, BOOL: 1, VALUE: 2, STRING: 3, ENUM: 4 }

export interface HealthTrainingFrame {
  dp_id: number
  dp_type: number
  dp_data_value: number[]
}

const hex = (byte: number) => byte.toString(16).padStart(2, '0')

/** Reads one notification: head (3 bytes), point, type, length (2), payload, sum. Nothing when it is none. */
export function parseHealthTrainingFrame(bytes: number[]): HealthTrainingFrame | undefined {
  const [head, mark, , dp_id = 0, dp_type = 0, high = 0, low = 0] = bytes
  const end = 7 + high * 256 + low
  const received = bytes[end]
  if (head !== 0x55 || mark !== 0xaa || received === undefined) return undefined
  const computed = bytes.slice(0, end).reduce((sum, byte) => sum + byte, 0) & 0xff
  if (computed !== received) {
    console.info(`trainer frame dropped: its checksum is ${hex(received)}, not ${hex(computed)}`)
    return undefined
  }
  return { dp_id, dp_type, dp_data_value: bytes.slice(7, end) }
}

/** A whole number, its high byte first. */
export const frameValue = ({ dp_type, dp_data_value }: HealthTrainingFrame) =>
  dp_type === DP_TYPE.VALUE ? dp_data_value.reduce((value, byte) => value * 256 + byte, 0) : undefined
