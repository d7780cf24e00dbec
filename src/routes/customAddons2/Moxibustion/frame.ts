/** What the device is told, by the code in the frame. */
export const Command = { ignition: 128, gear: 129, rotation: 130, voice: 131 } as const
export type CommandCode = (typeof Command)[keyof typeof Command]

/** CRC-16/MODBUS. */
export function calculateCRC16(bytes: readonly number[]) {
  let check = 0xffff
  for (const byte of bytes) {
    check ^= byte
    for (let bit = 0; bit < 8; bit += 1) check = check & 1 ? (check >> 1) ^ 0xa001 : check >> 1
  }
  return check
}

/** The check stands high byte first, other than in frames of Modbus itself. */
export function moxibustionFrame(code: CommandCode, value: number) {
  const bytes = [0x5a, 0x5c, 3, code, 0, value]
  const check = calculateCRC16(bytes)
  return [...bytes, check >> 8, check & 0xff]
}

/** "0x5a,0x5c,0x03,…" */
export const frameText = (frame: readonly number[]) =>
  frame.map((byte) => `0x${byte.toString(16).padStart(2, '0')}`).join(',')

/** What is wrong with a reply of the device; nothing where it confirms a command. */
export function parseResponse(rawData: readonly number[]) {
  const [head, mark, , code, , , high = 0, low = 0] = rawData
  if (head !== 0x5a || mark !== 0x5b) return { type: 'invalid', msg: '无效回应帧', rawData }
  if (calculateCRC16(rawData.slice(0, 6)) !== high * 256 + low)
    return { type: 'crcError', msg: 'CRC校验失败', rawData }
  if (!Object.values<number | undefined>(Command).includes(code))
    return { type: 'unknown', msg: '未知指令回应', rawData }
  return undefined
}
