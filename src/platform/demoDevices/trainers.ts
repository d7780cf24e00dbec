import { sumOf, twoBytes, uuid, type DemoDevice, type Send } from './device'

function frame(point: number, type: number, payload: number[]) {
  const bytes = [0x55, 0xaa, 0, point, type, ...twoBytes(payload.length), ...payload]
  return [...bytes, sumOf(bytes)]
}

/** One of the trainer's readings: a whole number. */
const reading = (point: number, value: number) => frame(point, 2, twoBytes(value))

/** Somebody blows into it: it begins at nothing, tells how the air flowed, and what it came to twice. */
function blow(send: Send, millilitres: number) {
  send(reading(4, 0))
  send(frame(4, 0, [51, 53, 48, 48]))
  send(reading(4, millilitres))
  send(reading(4, millilitres))
}

const trainer = (deviceId: string, own: Partial<DemoDevice>): DemoDevice => ({
  deviceId,
  services: [
    {
      uuid: uuid('ae3a'),
      characteristics: {
        [uuid('ae3b')]: ['write', 'writeWithoutResponse'],
        [uuid('ae3c')]: ['notify'],
        [uuid('ae3d')]: ['indicate'],
      },
    },
  ],
  heard: (send) => send(reading(2, 90)),
  buttons: {
    肺活量吹气: (send) => blow(send, 3200),
    肺活量深吹: (send) => blow(send, 4100),
    呼吸训练一次: (send) => send(reading(3, 12)),
  },
  ...own,
})

export const trainers = () => [
  trainer('C0:5A:1E:00:00:01', { name: '呼吸训练仪 A1' }),
  // Of an older make, without a service of its own.
  trainer('C0:5A:1E:00:00:02', {
    name: 'Breath Trainer B2',
    services: [
      { uuid: uuid('ffe5'), characteristics: { [uuid('ffe9')]: ['write'], [uuid('ffe4')]: ['notify'] } },
    ],
  }),
  trainer('C0:5A:1E:00:00:03', { name: 'Health C3（电量低）', leavesAfter: 8000 }),
]
