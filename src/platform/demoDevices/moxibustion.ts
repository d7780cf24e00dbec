import { uuid, type DemoDevice } from './device'

/** CRC-16/MODBUS. */
function checkOf(bytes: number[]) {
  let check = 0xffff
  for (const byte of bytes) {
    check ^= byte
    for (let bit = 0; bit < 8; bit += 1) check = check & 1 ? (check >> 1) ^ 0xa001 : check >> 1
  }
  return [check >> 8, check & 0xff]
}

const commands = new Map([
  [0x80, 'ignition'],
  [0x81, 'gear'],
  [0x82, 'rotation'],
  [0x83, 'voice'],
] as const)

/** Burns until it is told to stop, also without a link. */
function moxibustion(deviceId: string, name: string, { refusals = 0 } = {}): DemoDevice {
  const state = { ignition: 0, gear: 1, rotation: 0, voice: 0 }
  let left = refusals
  return {
    deviceId,
    name,
    uuids: [uuid('fff0')],
    services: [
      { uuid: uuid('fff0'), characteristics: { [uuid('fff1')]: ['notify'], [uuid('fff2')]: ['write'] } },
    ],
    heard: () => (left = refusals),
    written(bytes, send) {
      const [head, mark, , code = 0, , value = 0, ...check] = bytes
      const command = commands.get(code as 0x80)
      if (head !== 0x5a || mark !== 0x5c || !command || String(check) !== String(checkOf(bytes.slice(0, 6))))
        return
      if (command === 'ignition' && !value && left) {
        left -= 1
        throw new Error('Writing characteristic failed.')
      }
      state[command] = value
      const reply = [0x5a, 0x5b, 3, code, 0, value]
      send([...reply, ...checkOf(reply)])
    },
    display: () =>
      [
        state.ignition ? '点火中' : '未点火',
        `${state.gear}档`,
        state.rotation && '旋转中',
        state.voice && '语音开',
      ]
        .filter(Boolean)
        .join(' · '),
  }
}

/** The mall knows the second as expired. */
export const moxibustionDevices = () => [
  moxibustion('D1:33:70:00:00:01', 'moxibustion_01'),
  moxibustion('D1:33:70:00:00:02', 'moxibustion_02'),
  // Goes on burning at the first frame that tells it to stop after each link.
  moxibustion('D1:33:70:00:00:03', 'moxibustion_03', { refusals: 1 }),
]
