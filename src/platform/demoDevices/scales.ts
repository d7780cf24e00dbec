import { sumOf, twoBytes, uuid, type DemoDevice, type Send } from './device'

/** Head, kind, length, values of two bytes each, sum of all bytes before. */
function frame(kind: number, values: number[]) {
  const bytes = [0xa5, kind, values.length * 2, ...values.flatMap(twoBytes)]
  return [...bytes, sumOf(bytes)]
}

/** Kind 1: whether the weight has settled, and the weight in 10 g. */
const weight = (kilograms: number, hasSettled = false) =>
  frame(1, [Number(hasSettled), Math.round(kilograms * 100)])

/**
 * Kind 2, after the settled weight, all in tenths: body fat %, muscle %, water %, bone mass kg, basal rate kcal,
 * visceral fat index, fat under the skin %, protein %, age of the body. Without values nothing could be measured.
 */
const composition = (values: number[]) =>
  frame(
    2,
    values.map((value) => Math.round(value * 10)),
  )

function weigh(send: Send, kilograms: number, measured: number[]) {
  const steps = [
    weight(kilograms * 0.6),
    weight(kilograms * 1.02),
    weight(kilograms - 0.1),
    weight(kilograms, true),
    composition(measured),
  ]
  steps.forEach((step, index) => setTimeout(() => send(step), index * 700))
}

const barefoot = [27.8, 68.3, 50.4, 2.4, 1343, 6, 27.3, 14.9, 35]

const scale = (deviceId: string, name: string, measured: number[]): DemoDevice => ({
  deviceId,
  name,
  uuids: [uuid('ffe0')],
  services: [{ uuid: uuid('ffe0'), characteristics: { [uuid('ffe1')]: ['notify'] } }],
  // Who opens the page of the scale stands on it already.
  heard: (send) => weigh(send, 62.4, measured),
  buttons: {
    赤脚上秤: (send) => weigh(send, 61.8, barefoot),
    穿鞋上秤: (send) => weigh(send, 63.1, []),
  },
})

export const scales = () => [
  scale('E2:5C:A1:00:00:01', '体脂秤 S1', barefoot),
  // Weighs only.
  scale('E2:5C:A1:00:00:02', '体重秤 S2', []),
  // Has its maker's own frames.
  {
    ...scale('E2:5C:A1:00:00:03', '智能秤 S3', []),
    heard: (send: Send) => send([0xcf, 0, 0, 0x9a, 0x18, 0, 0, 0, 0, 0, 0x4d]),
    buttons: {},
  },
]
