import { sumOf, twoBytes, uuid, type DemoDevice } from './device'

/** One of the trainer's readings: a whole number. */
function reading(point: number, value: number) {
  const bytes = [0x55, 0xaa, 0, point, 2, ...twoBytes(2), ...twoBytes(value)]
  return [...bytes, sumOf(bytes)]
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
    肺活量吹气: (send) => send(reading(4, 3200)),
    肺活量深吹: (send) => send(reading(4, 4100)),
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
