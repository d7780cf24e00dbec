/*
 * Composes shop pictures as SVG strings: a drawing is looked up by shape, painted in its tone and
 * set before a wall derived from that tone. One Paint is made per picture and handed to wall,
 * props and goods, and its svg() wraps the joined markup last. Parts joined later lie on top, so
 * the backdrop has to come first.
 */
import { tones, type ShapeName, type ToneName } from './names'
import { css, ellipse, line, Paint, rect, type Colour } from './paint'
import { shapes } from './shapes'

/** The wall behind a goods: pale, and a little warmer or cooler than the goods itself. */
function wallFor([hue, saturation, lightness]: Colour): Colour {
  // [30, 40, 85] gives about [30, 22, 83]: the hue stays, and light goods get a darker wall to
  // stand out from. Saturation meets its cap of 26 from about 47 upwards.
  return [hue, Math.min(26, saturation * 0.55), lightness > 80 ? 83 : 90]
}

function room(paint: Paint, wall: Colour) {
  const beam = paint.blur(7)
  return (
    rect(
      0,
      0,
      400,
      400,
      0,
      paint.gradient([
        [0, css(wall, 3)],
        [0.62, css(wall, -2)],
        [0.68, css(wall, 1)],
        [1, css(wall, -7)],
      ]),
    ) +
    `<g fill="#fff" opacity=".34" filter="${beam}"><path d="M30 -20L150 -20L330 270L210 270Z"/><path d="M176 -20L232 -20L412 270L356 270Z"/></g>`
  )
}

/** The shadow of a branch on the wall. */
function branch(paint: Paint) {
  const leaves = [0, 1, 2, 3, 4, 5, 6].map((at) => {
    const x = 300 + at * 14
    const y = 22 + at * 20
    // The offset centre is repeated in the rotation so that a leaf turns about itself and does not
    // swing away from the branch.
    return ellipse(
      x + (at % 2 ? 26 : -24),
      y + 8,
      25,
      9,
      '#4c4a40',
      `transform="rotate(${at % 2 ? 24 : 118} ${x + (at % 2 ? 26 : -24)} ${y + 8})"`,
    )
  })
  return `<g opacity=".13" filter="${paint.blur(5)}">${line('M290 0Q330 70 400 150', '#4c4a40', 5)}${leaves.join('')}</g>`
}

export const views = ['', 'scene', 'close'] as const
export type View = (typeof views)[number]

/** A goods in the shop's studio: as its cover, on a wooden table, or from near. */
export function goodsPicture(shape: ShapeName, tone: ToneName, view: View) {
  const paint = new Paint()
  const colour = tones[tone]
  const wall = wallFor(colour)
  // The scaling keeps the middle in place, as 1.15 * 200 - 30 = 200, and brings a foot at y 310 to
  // 318.5.
  const goods = `<g transform="translate(-30 -38) scale(1.15)">${shapes[shape](paint, colour)}</g>`
  if (view === 'close') {
    return paint.svg(room(paint, wall) + `<g transform="translate(-150 -110) scale(1.75)">${goods}</g>`)
  }
  if (view === 'scene') {
    // The table begins at y 292. In this view a foot at 318.5 moves to .86 * 318.5 + 62, about
    // 336, so the goods stands on the boards.
    const table: Colour = [30, 32, 70]
    const boards = [318, 346, 378].map((y) => line(`M0 ${y}H400`, css(table, -12), 1.4, 'opacity=".5"'))
    return paint.svg(
      room(paint, [wall[0], wall[1], 84]) +
        branch(paint) +
        rect(
          0,
          292,
          400,
          108,
          0,
          paint.gradient([
            [0, css(table, 6)],
            [1, css(table, -8)],
          ]),
        ) +
        boards.join('') +
        `<g transform="translate(-6 62) scale(.86)">${goods}</g>`,
    )
  }
  return paint.svg(room(paint, wall) + goods)
}

/** The same goods cut out, on a round patch of colour. */
export function categoryPicture(shape: ShapeName, tone: ToneName) {
  const paint = new Paint()
  const colour = tones[tone]
  const wall = wallFor(colour)
  return paint.svg(
    ellipse(
      200,
      200,
      196,
      196,
      paint.gradient([
        [0, css(wall, 4)],
        [1, css(wall, -3)],
      ]),
    ) + `<g transform="translate(-16 -20) scale(1.08)">${shapes[shape](paint, colour)}</g>`,
  )
}
