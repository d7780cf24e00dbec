import { glyphFor, glyphs, type GlyphName } from './glyphs'
import { css, ellipse, line, Paint, path, rect, type Colour } from './paint'

export const accent: Colour = [3, 76, 55]
const grey: Colour = [220, 6, 62]

/** A row of entries is colourful, and each keeps its colour. */
const entryColours: [Colour, GlyphName[]][] = [
  [accent, ['coupon', 'packet', 'bolt', 'heart', 'warning', 'close']],
  [
    [24, 88, 58],
    ['store', 'gift', 'food', 'home', 'bell', 'tag'],
  ],
  [
    [42, 90, 54],
    ['star', 'trophy', 'money', 'clock', 'grid'],
  ],
  [
    [150, 42, 47],
    ['leaf', 'health', 'tick', 'shield', 'share', 'phone', 'wallet'],
  ],
  [
    [190, 55, 47],
    ['place', 'truck', 'message', 'drop', 'scan', 'sound'],
  ],
  [
    [262, 48, 62],
    ['wheel', 'camera', 'play', 'bed', 'card', 'settings', 'arrow'],
  ],
  [
    [340, 66, 61],
    ['team', 'bag', 'cart', 'lock'],
  ],
]
const usualEntryColour: Colour = [214, 66, 58]
/** By these people tell how they pay. */
const payColours: Record<string, Colour> = { wechat: [149, 86, 40], alipay: [215, 96, 54] }

export function pickBy<Item>(seed: string, items: readonly Item[]) {
  const sum = [...seed].reduce((total, letter) => (total * 31 + letter.charCodeAt(0)) % 9973, 7)
  return items[sum % items.length]
}

function glyph(name: GlyphName, size: number, colour: string, strokeWidth: number) {
  const scale = size / 24
  return `<g transform="translate(${100 - size / 2} ${100 - size / 2}) scale(${scale})">${line(glyphs[name], colour, strokeWidth)}</g>`
}

const entryColour = (name: GlyphName) =>
  entryColours.find(([, names]) => names.includes(name))?.[0] ?? usualEntryColour

function entryGround(paint: Paint, colour: Colour) {
  return paint.gradient(
    [
      [0, css(colour, 14)],
      [1, css(colour, -3)],
    ],
    'x2="1" y2="1"',
  )
}

/** An entry of a menu: a white drawing on a soft square of colour. */
export function entryIcon(name: GlyphName, colour = entryColour(name)) {
  const paint = new Paint()
  return paint.svg(
    rect(14, 14, 172, 172, 56, entryGround(paint, colour)) +
      path('M14 96Q60 20 150 14H130Q186 14 186 70Q110 60 14 118Z', '#fff', 'opacity=".14"') +
      glyph(name, 96, '#fff', 1.7),
    200,
    200,
  )
}

export const payIcon = (way: string) => entryIcon(glyphFor([way, 'pay']), payColours[way])

/** Goods that can't be photographed, such as a membership or a voucher. */
export function voucherPicture(name: GlyphName) {
  const paint = new Paint()
  return paint.svg(
    rect(0, 0, 200, 200, 0, entryGround(paint, entryColour(name))) +
      path('M0 110Q70 20 200 30V0H0Z', '#fff', 'opacity=".12"') +
      glyph(name, 84, '#fff', 1.5),
    200,
    200,
  )
}

/** The sign of a bank, or of who makes a car: each has a colour of its own. */
export function brandSign(name: string, drawing: GlyphName) {
  const colours = entryColours.map(([colour]) => colour)
  const colour = css(pickBy(name, colours) ?? usualEntryColour, -8)
  const paint = new Paint()
  return paint.svg(ellipse(100, 100, 92, 92, colour) + glyph(drawing, 104, '#fff', 2), 200, 200)
}

/** A line drawing on the coloured head of a page. */
export function headIcon(name: GlyphName) {
  return new Paint().svg(glyph(name, 160, '#fff', 1.6), 200, 200)
}

/** A plain line drawing, as buttons and tab bars use it. */
export function lineIcon(name: GlyphName, isChosen: boolean) {
  const paint = new Paint()
  return paint.svg(glyph(name, 160, css(isChosen ? accent : grey, isChosen ? 0 : -18), 1.6), 200, 200)
}

const statusColours = {
  tick: [146, 46, 46],
  close: accent,
  clock: [32, 86, 56],
} satisfies Partial<Record<GlyphName, Colour>>

/** How something ended: done, failed, or still under way. */
export function statusPicture(name: keyof typeof statusColours) {
  const paint = new Paint()
  const colour: Colour = statusColours[name]
  const confetti = [
    [28, 50],
    [168, 38],
    [180, 120],
    [22, 132],
    [60, 16],
    [142, 182],
  ] as const
  return paint.svg(
    ellipse(100, 100, 82, 82, css(colour, 34)) +
      ellipse(
        100,
        100,
        60,
        60,
        paint.gradient([
          [0, css(colour, 9)],
          [1, css(colour, -3)],
        ]),
      ) +
      confetti
        .map(([x, y], at) =>
          rect(x, y, 9, 5, 2, css(colour, at % 2 ? 14 : 24), `transform="rotate(${at * 50} ${x} ${y})"`),
        )
        .join('') +
      glyph(name, 76, '#fff', 2.4),
    200,
    200,
  )
}

/** Nothing here: an open, empty box. */
export function emptyPicture() {
  const paint = new Paint()
  const card: Colour = [34, 22, 82]
  return paint.svg(
    ellipse(200, 214, 150, 96, '#f3f1ee') +
      ellipse(200, 292, 104, 12, '#d9d3cb', 'opacity=".7"') +
      path('M112 178L200 150L288 178L200 208Z', css(card, -16)) +
      path('M112 178L200 208V294L112 262Z', paint.flat(card)) +
      path('M288 178L200 208V294L288 262Z', css(card, -6)) +
      path('M112 178L200 208L178 232L86 200Z', css(card, 8)) +
      path('M288 178L200 208L222 232L314 200Z', css(card, 5)) +
      line('M200 132Q188 100 208 84T200 44', '#b9c7ae', 3, 'stroke-dasharray="2 9"') +
      path('M198 44Q176 34 178 14Q198 18 198 44ZM202 44Q222 32 222 8Q202 16 202 44Z', '#a9bd9c'),
    400,
    320,
  )
}
