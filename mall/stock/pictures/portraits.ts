import { SeededRandom } from '../../engine/random'
import { css, ellipse, line, Paint, path, rect, type Colour } from './paint'

const grounds: [Colour, ...Colour[]] = [
  [28, 50, 86],
  [150, 24, 82],
  [204, 42, 85],
  [350, 46, 88],
  [46, 62, 84],
  [262, 34, 87],
]
const skins: [Colour, ...Colour[]] = [
  [28, 62, 82],
  [26, 56, 76],
  [24, 50, 70],
]
const hairs: [Colour, ...Colour[]] = [
  [20, 18, 15],
  [22, 26, 21],
  [26, 34, 28],
  [220, 10, 20],
]
const shirts: [Colour, ...Colour[]] = [
  [128, 20, 56],
  [207, 32, 62],
  [15, 50, 60],
  [38, 44, 84],
  [350, 44, 72],
  [217, 34, 36],
]

const hairStyles = [
  // A bob with a fringe.
  {
    behind: 'M56 112Q46 34 100 34Q154 34 144 112L148 146Q136 156 126 150H74Q64 156 52 146Z',
    fringe: 'M62 92Q64 46 100 46Q136 46 138 92Q118 84 112 66Q98 88 62 92Z',
  },
  // Short, with a parting.
  { behind: '', fringe: 'M60 96Q50 36 102 34Q152 36 140 96Q136 76 126 68Q94 76 78 62Q66 76 60 96Z' },
  // Long.
  {
    behind: 'M54 110Q44 32 100 32Q156 32 146 110L158 196H42Z',
    fringe: 'M62 96Q62 48 100 46Q138 48 138 96Q128 66 100 58Q72 66 62 96Z',
  },
  // A bun.
  {
    behind: 'M78 34Q78 8 100 8Q122 8 122 34Q142 44 142 96H58Q58 44 78 34Z',
    fringe: 'M62 94Q60 46 100 44Q140 46 138 94Q130 62 100 60Q70 62 62 94Z',
  },
  // Curls.
  {
    behind: '',
    fringe:
      'M58 100Q44 84 56 70Q50 48 72 44Q82 26 104 34Q128 24 136 46Q154 54 146 74Q156 90 140 100Q140 78 126 74Q112 82 100 72Q84 82 74 76Q62 82 58 100Z',
  },
]

/** The mall's promoter has a man's name, and the face of the technician that he is. */
const faces: Partial<Record<number, number>> = { 77: 515 }

/** Somebody down to the shoulders, on a field of 200 by 200; the same seed is always the same person. */
export function person(paint: Paint, seed: number) {
  const random = new SeededRandom((faces[seed] ?? seed) * 7919 + 13)
  const [ground, skin, hair, shirt] = [
    random.pick(grounds),
    random.pick(skins),
    random.pick(hairs),
    random.pick(shirts),
  ]
  const style = hairStyles[random.between(0, hairStyles.length - 1)] ?? { behind: '', fringe: '' }
  const hasGlasses = random.between(0, 3) === 0
  const face =
    path(style.behind, css(hair, -2)) +
    path('M86 128H114V156Q100 168 86 156Z', css(skin, -7)) +
    path('M28 210Q30 158 84 150Q100 164 116 150Q170 158 172 210Z', paint.flat(shirt)) +
    path('M84 150Q100 170 116 150L110 146H90Z', css(skin, -3)) +
    ellipse(62, 100, 7, 10, css(skin, -5)) +
    ellipse(138, 100, 7, 10, css(skin, -5)) +
    path('M62 90Q62 50 100 50Q138 50 138 90Q138 138 100 140Q62 138 62 90Z', paint.flat(skin, 0.5)) +
    ellipse(76, 114, 9, 5.5, '#f0948a', 'opacity=".38"') +
    ellipse(124, 114, 9, 5.5, '#f0948a', 'opacity=".38"') +
    ellipse(84, 99, 3.4, 4.4, '#2f2723') +
    ellipse(116, 99, 3.4, 4.4, '#2f2723') +
    line('M77 87Q84 83 91 87M109 87Q116 83 123 87', css(hair, 4), 2.4) +
    line('M91 120Q100 128 109 120', '#a8574b', 2.8) +
    (hasGlasses
      ? `<g fill="none" stroke="#4a403a" stroke-width="2.4"><circle cx="84" cy="100" r="12"/><circle cx="116" cy="100" r="12"/><path d="M96 99h8"/></g>`
      : '') +
    path(style.fringe, css(hair, 3))
  return { ground, face, hasShortHair: !style.behind }
}

/** Whoever has no picture of their own: nobody in particular. */
function anybody() {
  const figure = ellipse(100, 82, 36, 36, '#fff') + path('M32 210Q34 134 100 134Q166 134 168 210Z', '#fff')
  return new Paint().svg(rect(0, 0, 200, 200, 0, '#c6ced6') + figure, 200, 200)
}

export function portrait(seed: number) {
  if (seed === 0) return anybody()
  const paint = new Paint()
  const { ground, face } = person(paint, seed)
  return paint.svg(rect(0, 0, 200, 200, 0, paint.flat(ground)) + face, 200, 200)
}
