import { entryIcon, lineIcon } from './icons'
import { medalPicture } from './scenes'
import { css, ellipse, leaf, line, Paint, path, rect, type Colour } from './paint'

const grass: Colour = [98, 44, 52]
const fruit: Colour = [28, 92, 54]
const sun: Colour = [44, 98, 58]

/** From the sapling to the crown full of fruit. */
function tree(stage: number) {
  const paint = new Paint()
  const size = [0.34, 0.56, 0.8, 1][stage - 1] ?? 1
  const crown = [
    [200, 150, 104, 92],
    [130, 196, 78, 66],
    [270, 196, 78, 66],
    [200, 214, 96, 64],
  ].map(([x = 0, y = 0, width = 0, height = 0], at) =>
    ellipse(x, y, width, height, paint.ball([leaf[0] - 14, 44, 42 + at * 2])),
  )
  const fruits = [
    [150, 130],
    [232, 108],
    [196, 178],
    [116, 206],
    [282, 200],
    [238, 226],
    [160, 236],
  ].map(([x = 0, y = 0]) => ellipse(x, y, 15, 15, paint.ball(fruit)))
  const grown =
    path('M182 346Q190 270 184 220H218Q210 276 220 346Z', paint.round([28, 38, 38])) +
    crown.join('') +
    (stage > 3 ? fruits.join('') : '')
  return paint.svg(
    ellipse(200, 352, 150, 26, css([30, 40, 34]), 'opacity=".85"') +
      ellipse(200, 344, 128, 18, css([30, 42, 44])) +
      `<g transform="translate(${200 * (1 - size)} ${346 * (1 - size)}) scale(${size})">${grown}</g>`,
  )
}

/** Sky, hills and the meadow on which the tree stands. */
function meadow() {
  const paint = new Paint()
  const sky = paint.gradient([
    [0, '#8fd3f4'],
    [1, '#eefbe6'],
  ])
  const cloud = (x: number, y: number) =>
    ellipse(x, y, 70, 24, '#fff', 'opacity=".8"') + ellipse(x + 34, y - 16, 44, 26, '#fff', 'opacity=".8"')
  return paint
    .svg(
      rect(0, 0, 750, 1400, 0, sky) +
        ellipse(620, 190, 62, 62, css(sun, 12)) +
        cloud(130, 260) +
        cloud(470, 360) +
        path('M0 720Q200 560 420 700T750 640V1400H0Z', css(grass, 16)) +
        path('M0 830Q260 720 750 850V1400H0Z', css(grass, 6)) +
        path('M0 960Q420 870 750 990V1400H0Z', css(grass)),
      750,
      1400,
    )
    .replace('<svg ', '<svg preserveAspectRatio="xMidYMid slice" ')
}

function sunshine() {
  const paint = new Paint()
  const rays = Array.from(
    { length: 8 },
    (_, at) => `<g transform="rotate(${at * 45} 100 100)">${line('M100 12V34', css(sun, -4), 13)}</g>`,
  )
  return paint.svg(
    rays.join('') +
      ellipse(100, 100, 54, 54, paint.ball(sun)) +
      ellipse(82, 94, 5, 7, '#7a4a00') +
      ellipse(118, 94, 5, 7, '#7a4a00') +
      line('M82 116Q100 132 118 116', '#7a4a00', 6),
    200,
    200,
  )
}

/** The hand that presses one's own beside a friend's. */
function seal() {
  const paint = new Paint()
  return paint.svg(
    ellipse(100, 100, 92, 92, css(grass, -14)) +
      ellipse(100, 96, 84, 84, paint.ball([grass[0], 46, 46])) +
      path('M100 150C40 108 62 56 100 84C138 56 160 108 100 150Z', '#fff'),
    200,
    200,
  )
}

const paper = () => new Paint().svg(rect(0, 0, 400, 400, 0, '#fffaf0'))
const cross = () => new Paint().svg(line('M14 14L46 46M46 14L14 46', '#fff', 6), 60, 60)

const drawn: [RegExp, (name: string) => string][] = [
  [/^farm-trees-1-/, () => tree(1)],
  [/^farm-trees-level-2-/, () => tree(2)],
  [/^farm-trees-2-/, () => tree(3)],
  [/^farm-trees-level-4-|-xiao-icon$/, () => tree(4)],
  [/^farm-(home|friend-forest|synspecies)-bg-icon$/, meadow],
  [/^farm-synspecies-press-icon$/, seal],
  [/^farm-synspecies-center-bg-icon$/, paper],
  [/^farm-sunshine-close-icon$/, cross],
  [/^farm-new-sunshine$/, sunshine],
  [/^farm-arr-you-icon$/, () => lineIcon('arrow', false)],
  [/^farm-home-mark-icon$/, () => lineIcon('tick', true)],
  [/-(banshou-she|hao)-icon$/, () => entryIcon('team')],
  [/-kepuzhishi-icon$/, () => entryIcon('book')],
  [/-wenjuandiaoc-icon$/, () => entryIcon('edit')],
  [/-yan-icon$/, () => entryIcon('home')],
  [/^farm-seniority-level-\d$/, (name) => medalPicture(Number(name.at(-1)))],
]

/** What the farm's pages show. */
export function farmPicture(name: string) {
  return drawn.find(([names]) => names.test(name))?.[1](name)
}
