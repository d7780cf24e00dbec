import { css, ellipse, line, Paint, path, rect, serif, type Colour } from './paint'

/** Each film has a sky, a land, and one thing in it, drawn around its foot. */
interface Scene {
  title: string
  sky: readonly [high: Colour, low: Colour]
  land: Colour
  light: Colour
  thing: string
}

function flower(x: number, y: number, size: number) {
  const petals = [0, 72, 144, 216, 288].map((turn) =>
    ellipse(0, -size, size * 0.8, size, css([352, 70, 58]), `transform="rotate(${turn})"`),
  )
  return `<g transform="translate(${x} ${y})">${petals.join('')}<circle r="${size * 0.6}" fill="#f6c95b"/></g>`
}

const scenes: Record<string, Scene> = {
  1: {
    title: '长夜行船',
    sky: [
      [226, 52, 16],
      [216, 46, 38],
    ],
    land: [218, 40, 22],
    light: [46, 70, 88],
    thing:
      path('M-54 0H54L36 24H-36Z', '#20242f') +
      path('M0 -78V-6H42Z', '#efe3c8') +
      line('M0 -84V0', '#20242f', 4),
  },
  2: {
    title: '山茶花开时',
    sky: [
      [18, 60, 84],
      [36, 70, 93],
    ],
    land: [130, 24, 42],
    light: [40, 90, 97],
    thing:
      line('M0 40Q-8 -20 -36 -50M0 40Q10 -10 40 -24', '#3f5b3c', 6) +
      flower(-38, -56, 24) +
      flower(42, -28, 19),
  },
  3: {
    title: '候鸟来信',
    sky: [
      [266, 34, 42],
      [20, 78, 70],
    ],
    land: [268, 26, 28],
    light: [34, 92, 78],
    thing: line(
      'M-70 -60q16 -16 28 0q12 -16 28 0M-6 -92q13 -13 23 0q10 -13 23 0M30 -44q11 -11 20 0q9 -11 20 0',
      '#2b2338',
      5,
    ),
  },
  4: {
    title: '云上的村庄',
    sky: [
      [204, 56, 62],
      [196, 52, 88],
    ],
    land: [156, 28, 42],
    light: [0, 0, 100],
    thing:
      path('M-52 0V-34L-24 -56L4 -34V0Z', '#f7efe2') +
      path('M-60 -32L-24 -62L12 -32Z', '#8c4a3b') +
      path('M12 6V-20L34 -38L56 -20V6Z', '#efe2cf') +
      path('M4 -18L34 -44L64 -18Z', '#74402f'),
  },
  5: {
    title: '灯塔以北',
    sky: [
      [196, 44, 30],
      [188, 36, 62],
    ],
    land: [204, 30, 24],
    light: [48, 92, 82],
    thing:
      path('M-18 12L-11 -92H11L18 12Z', '#f2f2ee') +
      path('M-15 -34L-13 -62H13L15 -34Z', '#c9423a') +
      rect(-13, -112, 26, 20, 3, '#ffe08a') +
      path('M13 -108L120 -140V-76L13 -98Z', '#ffe08a', 'opacity=".4"'),
  },
  6: {
    title: '春天的第七站',
    sky: [
      [200, 58, 80],
      [330, 60, 92],
    ],
    land: [96, 32, 54],
    light: [50, 90, 92],
    thing:
      rect(-86, -40, 172, 42, 10, '#3d7a68') +
      [-72, -40, -8, 24, 56].map((x) => rect(x, -32, 20, 16, 3, '#fbf4dd')).join('') +
      line('M-110 6H110', '#5c5148', 5),
  },
}

const hills = (width: number, top: number, rise: number) =>
  `M0 ${top}Q${width * 0.24} ${top - rise} ${width * 0.5} ${top - rise * 0.2}T${width} ${top - rise * 0.5}V900H0Z`

/** "1" is a film's poster, "1-2" a still of it. */
export function filmPicture(name: string) {
  const [film = '', still] = name.split('-')
  const scene = scenes[film]
  if (!scene) return undefined
  const [width, height] = still ? [500, 300] : [300, 420]
  const shift = Number(still ?? 0)
  const { title, sky, land, light, thing } = scene
  const paint = new Paint()
  const [high, low] = sky
  const ground = height * 0.72
  const letters = [...title].map(
    (letter, at) =>
      `<text x="34" y="${58 + at * 36}" ${serif} font-size="30" font-weight="600" fill="#fff" stroke="#0003">${letter}</text>`,
  )
  return paint.svg(
    rect(
      0,
      0,
      width,
      height,
      0,
      paint.gradient([
        [0, css(high)],
        [1, css(low)],
      ]),
    ) +
      ellipse(width * (0.72 - shift * 0.14), height * 0.24, 34, 34, css(light)) +
      path(hills(width, ground, 70 + shift * 14), css(land, 12)) +
      path(hills(width, ground + 34, 26), css(land)) +
      `<g transform="translate(${width * (0.56 + shift * 0.07)} ${ground + 22}) scale(${1 + shift * 0.12})">${thing}</g>` +
      (still ? '' : letters.join('')),
    width,
    height,
  )
}

/** The cinemas' own signs: on a chosen seat, beside a rule, and in place of tickets. */
export function cinemaSign(name: string) {
  const paint = new Paint()
  if (name === 'seat-selected-icon') return paint.svg(line('M110 210L176 272L292 140', '#fff', 40))
  if (name === 'pro-order-cha-icon')
    return paint.svg(
      ellipse(200, 200, 160, 160, '#f08a3c') + line('M140 140L260 260M260 140L140 260', '#fff', 30),
    )
  if (name !== 'move-order-icon') return undefined
  const ticket = 'M60 130H340V175A25 25 0 0 0 340 225V270H60V225A25 25 0 0 0 60 175Z'
  return paint.svg(
    ellipse(200, 200, 180, 180, '#f1f2f5') +
      path(ticket, '#c9ced8') +
      line('M250 150V250', '#f1f2f5', 6, 'stroke-dasharray="4 16"') +
      path('M130 170L180 200L130 230Z', '#f1f2f5'),
  )
}
