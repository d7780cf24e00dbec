import { create } from 'qrcode'
import { accent, pickBy } from './icons'
import { css, ellipse, leaf, line, Paint, path, rect, sans, serif, wood, type Colour } from './paint'

const grounds: Colour[] = [
  accent,
  [18, 80, 62],
  [36, 74, 60],
  [150, 34, 48],
  [196, 48, 50],
  [216, 52, 58],
  [262, 38, 62],
  [342, 58, 64],
]
const given: Record<string, Colour> = {
  // A red card stands on it in one back office, a blue one in another.
  jishi_bg: [216, 20, 44],
  // Cards for several uses, with small white words.
  background1: [150, 40, 32],
  background2: [196, 56, 36],
  background3: [216, 50, 46],
  // The page's bar comes down over it.
  head_bg: accent,
}

/** What lies behind a head or a card: a soft play of one colour, dark enough for white words. */
export function groundPicture(name: string) {
  const paint = new Paint()
  const colour = given[name] ?? ((!name.startsWith('red') && pickBy(name, grounds)) || accent)
  return paint
    .svg(
      rect(
        0,
        0,
        750,
        420,
        0,
        paint.gradient(
          [
            [0, css(colour, 4)],
            [1, css(colour, 15)],
          ],
          'x2="1" y2="1"',
        ),
      ) +
        ellipse(640, 40, 210, 210, '#fff', 'opacity=".10"') +
        ellipse(700, 150, 150, 150, '#fff', 'opacity=".09"') +
        ellipse(60, 400, 190, 120, '#fff', 'opacity=".08"') +
        path('M0 330Q190 270 380 330T750 310V420H0Z', '#fff', 'opacity=".09"'),
      750,
      420,
    )
    .replace('<svg ', '<svg preserveAspectRatio="xMidYMid slice" ')
}

/** What lies behind an entry of a menu: white, with a soft play at its corner. */
export function paleGround() {
  const circles = ellipse(330, 190, 120, 120, '#fdf1ee') + ellipse(360, 220, 90, 90, '#fbe6e0')
  return new Paint().svg(rect(0, 0, 340, 210, 0, '#fff') + circles, 340, 210)
}

/** A page's own ground: nearly white, with a little warmth at the top. */
export function pageGround() {
  const paint = new Paint()
  return paint
    .svg(
      rect(
        0,
        0,
        750,
        1200,
        0,
        paint.gradient([
          [0, '#fbe3dc'],
          [0.28, '#fdf4ef'],
          [0.5, '#f5f6f8'],
          [1, '#f5f6f8'],
        ]),
      ) + ellipse(640, 60, 220, 160, '#fff', 'opacity=".4"'),
      750,
      1200,
    )
    .replace('<svg ', '<svg preserveAspectRatio="xMidYMin slice" ')
}

function sprout(x: number, y: number, size: number, colour: string) {
  return `<g transform="translate(${x} ${y}) scale(${size})">${path('M0 0Q-34 -8 -36 -44Q-4 -40 0 0Z', colour)}${path('M0 -6Q32 -14 38 -56Q2 -48 0 -6Z', colour)}${line('M0 22V-14', colour, 5)}</g>`
}

/** The shop's sign. */
export function logoPicture() {
  const paint = new Paint()
  return paint.svg(
    rect(
      0,
      0,
      200,
      200,
      46,
      paint.gradient(
        [
          [0, css([112, 26, 44])],
          [1, css([128, 30, 32])],
        ],
        'x2="1" y2="1"',
      ),
    ) +
      sprout(98, 102, 1.25, '#fdfaf0') +
      `<text x="100" y="166" ${serif} font-size="30" letter-spacing="8" text-anchor="middle" fill="#fdfaf0">青禾</text>`,
    200,
    200,
  )
}

/** The paper of a member's card. */
export function memberCard(name: string) {
  const paint = new Paint()
  const ground = paint.gradient(
    [
      [0, '#3a3f47'],
      [1, '#22262c'],
    ],
    'x2="1" y2="1"',
  )
  // In a list of cards it lies on a table, whole.
  if (name.includes('cover'))
    return paint.svg(
      rect(0, 0, 400, 400, 0, '#efe6d8') +
        rect(76, 136, 248, 144, 14, '#000', 'opacity=".12"') +
        rect(76, 128, 248, 144, 14, ground) +
        rect(98, 150, 34, 25, 5, '#d9bd85') +
        rect(98, 230, 96, 7, 3, '#f3d9a4', 'opacity=".6"') +
        rect(98, 245, 60, 7, 3, '#f3d9a4', 'opacity=".35"') +
        sprout(272, 236, 1.2, '#d9bd85'),
      400,
      400,
    )
  return paint.svg(
    rect(0, 0, 702, 220, 0, ground) +
      ellipse(620, 30, 190, 150, '#f3d9a4', 'opacity=".1"') +
      sprout(604, 150, 1.6, '#6b6250'),
    702,
    220,
  )
}

/** A shop seen from the street; a name in Chinese stands on its sign. */
export function shopFront(name: string) {
  const paint = new Paint()
  const sign = name.replace(/[^\u4e00-\u9fa5·]/g, '') || '欢迎光临'
  const signSize = Math.min(27, 280 / sign.length - 6)
  const awning =
    pickBy(`${name}s`, [leaf, [15, 48, 52], [207, 34, 48], [38, 66, 54], [350, 46, 56]] satisfies Colour[]) ??
    leaf
  const wall: Colour = [34, 32, 88]
  const stripes = Array.from({ length: 10 }, (_, at) => {
    const x = 34 + at * 33.2
    return path(`M${x} 146H${x + 33.2}V184Q${x + 16.6} 202 ${x} 184Z`, at % 2 ? '#fbf7ee' : css(awning, 2))
  })
  const goods = [70, 98, 126, 154].map((x, at) =>
    rect(x, 262 - (at % 2) * 12, 18, 30 + (at % 2) * 12, 3, css([at * 80 + 20, 36, 62])),
  )
  return paint.svg(
    rect(
      0,
      0,
      400,
      400,
      0,
      paint.gradient([
        [0, '#dcebf2'],
        [1, '#f6efe2'],
      ]),
    ) +
      ellipse(356, 236, 56, 74, css(leaf, 16)) +
      ellipse(24, 258, 44, 60, css(leaf, 22)) +
      rect(34, 74, 332, 276, 4, paint.flat(wall)) +
      rect(50, 92, 300, 46, 4, css(wood, -26)) +
      `<text x="200" y="124" ${serif} font-size="${signSize}" letter-spacing="6" text-anchor="middle" fill="#fbf3df">${sign}</text>` +
      rect(
        54,
        200,
        132,
        102,
        4,
        paint.gradient([
          [0, '#8fb3bd'],
          [1, '#dfeceb'],
        ]),
      ) +
      goods.join('') +
      rect(54, 290, 132, 8, 0, css(wood, -4)) +
      rect(54, 200, 132, 102, 4, 'none', `stroke="${css(wood, -18)}" stroke-width="6"`) +
      rect(222, 200, 104, 150, 4, css(wood, -18)) +
      rect(
        234,
        212,
        80,
        96,
        2,
        paint.gradient([
          [0, '#fbe5ae'],
          [1, '#f7d58f'],
        ]),
      ) +
      ellipse(306, 282, 4, 4, '#e8c26c') +
      path('M234 212H280L250 308H234Z', '#fff', 'opacity=".25"') +
      stripes.join('') +
      rect(30, 138, 340, 10, 2, css(awning, -10)) +
      rect(0, 348, 400, 52, 0, '#d8cfc0') +
      [76, 164]
        .map((x) => rect(x - 14, 326, 28, 24, 3, css([15, 45, 56])) + ellipse(x, 318, 20, 15, css(leaf, 6)))
        .join(''),
  )
}

/** A coupon's paper. Without words of its own it leaves the middle to those that the page writes. */
export function couponPaper(words = '') {
  const paint = new Paint()
  const paper =
    'M14 0H206A14 14 0 0 0 234 0H686Q700 0 700 14V186Q700 200 686 200H234A14 14 0 0 0 206 200H14Q0 200 0 186V14Q0 0 14 0Z'
  return paint
    .svg(
      path(
        paper,
        paint.gradient(
          [
            [0, css(accent, 4)],
            [1, css([16, 88, 63])],
          ],
          'x2="1" y2=".4"',
        ),
      ) +
        line('M220 24V176', '#fff', 2.5, 'stroke-dasharray="3 9" opacity=".7"') +
        ellipse(650, 20, 90, 90, '#fff', 'opacity=".1"') +
        (words &&
          `<text x="460" y="126" ${sans} font-weight="600" font-size="72" letter-spacing="12" text-anchor="middle" fill="#fff">${words}</text>`),
      700,
      200,
    )
    .replace('<svg ', '<svg preserveAspectRatio="none" ')
}

/** A real code: a camera that reads it finds `text`. */
export function codePicture(text: string) {
  const { modules } = create(text, { errorCorrectionLevel: 'M' })
  const { size } = modules
  const dots = Array.from(modules.data, (isDark, at) =>
    isDark ? `M${(at % size) + 2} ${Math.floor(at / size) + 2}h1v1h-1z` : '',
  )
  return new Paint().svg(
    rect(0, 0, size + 4, size + 4, 0, '#fff') + path(dots.join(''), '#1d1d1f'),
    size + 4,
    size + 4,
  )
}

/** A rubber stamp over what is over. */
export function stampPicture(words: string, colour = '#a5abb3') {
  const paint = new Paint()
  const ring = (radius: number, width: number) =>
    `<circle cx="100" cy="100" r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}"/>`
  return paint.svg(
    `<g transform="rotate(-18 100 100)">${ring(88, 5)}${ring(76, 2)}<text x="100" y="114" ${sans} font-weight="600" font-size="38" text-anchor="middle" fill="${colour}">${words}</text></g>`,
    200,
    200,
  )
}

const medalColours: Colour[] = [
  [44, 92, 52],
  [214, 12, 68],
  [24, 56, 54],
]

/** Gold, silver and bronze, for the first three of a ranking. */
export function medalPicture(place: number) {
  const paint = new Paint()
  const colour = medalColours[place - 1] ?? accent
  return paint.svg(
    path('M56 10H92L112 72H76ZM144 10H108L88 72H124Z', css(accent)) +
      ellipse(100, 124, 62, 62, css(colour, -8)) +
      ellipse(100, 120, 52, 52, css(colour, 6)) +
      `<text x="100" y="144" ${sans} font-weight="700" font-size="68" text-anchor="middle" fill="#fff">${place}</text>`,
    200,
    200,
  )
}

/** The middle of a wheel, which points up. */
export function pointerPicture() {
  const paint = new Paint()
  return paint.svg(
    path('M100 0L130 52H70Z', css(accent, -8)) +
      ellipse(100, 112, 86, 86, css(accent, -8)) +
      ellipse(100, 110, 74, 74, paint.ball(accent)) +
      `<text x="100" y="125" ${sans} font-weight="700" font-size="42" text-anchor="middle" fill="#fff">抽奖</text>`,
    200,
    200,
  )
}

/** A button that carries its own words. */
export function buttonPicture(words: string) {
  const paint = new Paint()
  return paint.svg(
    rect(4, 8, 312, 80, 40, css(accent, -12)) +
      rect(
        4,
        2,
        312,
        80,
        40,
        paint.gradient([
          [0, css([22, 94, 64])],
          [1, css(accent, 2)],
        ]),
      ) +
      rect(22, 8, 276, 26, 13, '#fff', 'opacity=".2"') +
      `<text x="160" y="54" ${sans} font-weight="600" font-size="32" letter-spacing="4" text-anchor="middle" fill="#fff">${words}</text>`,
    320,
    92,
  )
}

/** Joins somebody in a tree to the two below. */
export function branchPicture() {
  return new Paint().svg(line('M100 0V24M2 48V24H198V48', '#c7c7c7', 3), 200, 48)
}

/** How prices go up and down. */
export const wavePicture = () =>
  new Paint().svg(
    line('M12 34c17-26 34-26 51 0s34 26 51 0 34-26 51 0 17 18 23 18', css(accent, 12), 4),
    200,
    70,
  )
