/*
 * Draws a still life with wine, a cellar page, a title, blank labels and loose ornaments.
 * winePicture compares the name with the fixed ones, each with its own canvas size, and then looks
 * among the ornaments. The still life and the cellar share bottleAndBox and place it differently,
 * so a change to its coordinates shows in both. Helpers return strings that are painted in joining
 * order.
 */
import {
  brass,
  css,
  ellipse,
  leaf,
  line,
  Paint,
  paper,
  path,
  rect,
  serif,
  shadow,
  shine,
  wood,
  type Colour,
} from './paint'

const red: Colour = [4, 62, 44]
const walnut: Colour = [24, 40, 30]
const glaze: Colour = [214, 30, 26]

/**
 * y is the baseline here, not the middle, so callers place it below the centre: 囍 at size 190 uses
 * 268 in a disc centred on 200.
 */
const letter = (words: string, x: number, y: number, size: number, colour: string) =>
  `<text x="${x}" y="${y}" ${serif} font-size="${size}" text-anchor="middle" fill="${colour}">${words}</text>`

/** A cup without a handle, as strong liquor is drunk from. */
const cup = (paint: Paint, x: number, y: number) =>
  shadow(paint, x, 26, y) +
  path(
    `M${x - 28} ${y - 44}Q${x - 24} ${y - 4} ${x - 12} ${y}H${x + 12}Q${x + 24} ${y - 4} ${x + 28} ${y - 44}Z`,
    paint.round(paper),
  ) +
  ellipse(x, y - 44, 28, 7, css(paper, 4)) +
  ellipse(x, y - 43, 24, 5, css(brass, 16))

/** A gift box and its bottle, both without labels. */
function bottleAndBox(paint: Paint) {
  const grain = [150, 196, 246, 292].map((x) =>
    line(`M${x} 124Q${x - 8} 380 ${x + 4} 636`, css(walnut, -7), 1.5, 'opacity=".5"'),
  )
  // Box and bottle stand near y 640; the cups at 668 and 690 are lower in the picture, thus
  // nearer, and come last. The inset panel follows the grain and hides it between 170 and 594.
  return (
    shadow(paint, 210, 150, 644) +
    path('M312 118L346 136V622L312 640Z', css(walnut, -9)) +
    rect(70, 118, 242, 522, 6, paint.flat(walnut)) +
    grain.join('') +
    path('M70 118L104 102H346V136L312 118Z', css(walnut, 9)) +
    rect(90, 170, 202, 424, 2, css(walnut, -8)) +
    shadow(paint, 444, 40, 640) +
    path(
      'M430 186V262Q428 284 412 296Q404 304 404 322V620Q404 638 420 638H468Q484 638 484 620V322Q484 304 476 296Q460 284 458 262V186Z',
      paint.round(glaze),
    ) +
    rect(426, 146, 36, 58, 6, paint.round(red)) +
    shine(410, 330, 5, 270, 0.3) +
    cup(paint, 600, 668) +
    cup(paint, 690, 690)
  )
}

function scene(paint: Paint) {
  const wall: Colour = [34, 26, 84]
  const twig = [0, 1, 2, 3, 4, 5, 6].map((at) => {
    // This is a point along the twig, from 940 150 to 664 306. The leaf is set off from it and
    // turned about it, not about its own centre, so the offset swings round with the turn.
    const [x, y] = [940 - at * 46, 150 + at * 26]
    return ellipse(
      x,
      y + (at % 2 ? 18 : -16),
      32,
      9,
      css(leaf, 6),
      `transform="rotate(${at % 2 ? 40 : -62} ${x} ${y})"`,
    )
  })
  // The table starts at y 610, above the box's foot at 640, which is what makes the box stand on
  // it.
  return (
    rect(
      0,
      0,
      1000,
      800,
      0,
      paint.gradient([
        [0, css(wall, 6)],
        [0.76, css(wall, -3)],
        [1, css(wall, -6)],
      ]),
    ) +
    ellipse(720, 300, 190, 190, css(paper, 4, 0.75)) +
    line('M980 130Q820 190 640 320', css(wood, -24), 6) +
    twig.join('') +
    rect(
      0,
      610,
      1000,
      190,
      0,
      paint.gradient([
        [0, css(wood, 8)],
        [1, css(wood, -10)],
      ]),
    ) +
    bottleAndBox(paint)
  )
}

/** Paper with a frame of gold, for somebody's own words. */
function blank(paint: Paint, width: number, height: number) {
  // The inset counts on both sides, hence twice. It comes from the width alone, so the margins are
  // equal all round: a width of 365 gives an outer inset of 14.6 and a line about 3 thick.
  const frame = (inset: number, thick: number) =>
    rect(
      inset,
      inset,
      width - inset * 2,
      height - inset * 2,
      3,
      'none',
      `stroke="${css(brass)}" stroke-width="${thick}"`,
    )
  return (
    rect(0, 0, width, height, 0, paint.flat(paper, 0.5)) +
    frame(width * 0.04, width / 120) +
    frame(width * 0.06, width / 300)
  )
}

/** A cellar in the evening, with room for words. */
const cellar = (paint: Paint) =>
  rect(
    0,
    0,
    750,
    1624,
    0,
    paint.gradient([
      [0, css(walnut, -20)],
      [0.5, css(red, -22)],
      [1, css(walnut, -24)],
    ]),
  ) +
  ellipse(375, 760, 300, 300, css(brass, 10, 0.16)) +
  `<g transform="translate(70 430) scale(.78)" clip-path="${paint.clip(rect(0, 90, 800, 620, 0, '#000'))}">${bottleAndBox(paint)}</g>`

/**
 * Draws half an ear: side 1 puts six grains 16 to the right, turned by -52 degrees, and -1 mirrors
 * them. At steps of 34 they reach from y to y + 170.
 */
const spikes = (x: number, y: number, side: 1 | -1) =>
  [0, 1, 2, 3, 4, 5]
    .map((at) =>
      ellipse(
        x + side * 16,
        y + at * 34,
        22,
        9,
        css(brass, 2),
        `transform="rotate(${side * -52} ${x + side * 16} ${y + at * 34})"`,
      ),
    )
    .join('')

/** Ornaments on nothing, to lay onto a label. */
const ornaments: Record<string, (paint: Paint) => string> = {
  seal: () =>
    rect(90, 90, 220, 220, 22, css(red)) +
    rect(104, 104, 192, 192, 12, 'none', 'stroke="#fff" stroke-width="4"') +
    letter('佳', 152, 190, 84, '#fff') +
    letter('酿', 248, 190, 84, '#fff') +
    letter('天', 152, 280, 84, '#fff') +
    letter('成', 248, 280, 84, '#fff'),
  joy: () =>
    ellipse(200, 200, 150, 150, css(red)) +
    ellipse(200, 200, 136, 136, 'none', `stroke="${css(brass, 12)}" stroke-width="4"`) +
    letter('囍', 200, 268, 190, css(brass, 22)),
  grain: () =>
    [120, 200, 280]
      .map(
        (x) => line(`M200 370Q${x} 260 ${x} 90`, css(brass, -8), 5) + spikes(x, 100, 1) + spikes(x, 100, -1),
      )
      .join(''),
  // Subtracting (count - 1) / 2 centres each row on x 200: the first runs from 100 to 300, the
  // last is one berry at 200, 326. A radius of 27 at steps of 50 makes neighbours overlap
  // slightly.
  grapes: (paint) =>
    line('M200 60Q210 90 200 130', css(wood, -16), 8) +
    path('M206 84Q260 30 320 72Q300 130 214 118Z', css(leaf)) +
    [5, 4, 3, 2, 1]
      .flatMap((count, row) =>
        Array.from({ length: count }, (_, at) =>
          ellipse(200 + (at - (count - 1) / 2) * 50, 150 + row * 44, 27, 27, paint.ball([300, 34, 36])),
        ),
      )
      .join(''),
  mountain: () =>
    ellipse(276, 130, 36, 36, css(red, 8)) +
    path('M20 300L130 130L190 220L240 160L380 300Z', css([200, 18, 46], 0, 0.85)) +
    path('M60 300L180 210L260 266L320 236L390 300Z', css([200, 16, 60], 0, 0.9)) +
    line('M30 322H370M80 340H320', css([200, 16, 60]), 4),
  crane: () =>
    path(
      'M60 210Q150 130 230 196Q300 100 372 96Q330 200 244 236Q190 270 120 250Q96 236 60 210Z',
      '#fbfaf6',
      `stroke="${css(glaze, 20)}" stroke-width="3"`,
    ) +
    line('M120 246Q70 250 40 200Q30 176 52 160', css(glaze, 20), 9) +
    ellipse(56, 156, 14, 11, css(red)) +
    line('M46 160L14 172M170 250L150 330M196 246L186 326', css(glaze, 20), 5),
  // The studs sit on the corners of the outer rectangle, at 30 and 30 + 340 = 370.
  frame: () =>
    rect(30, 30, 340, 340, 0, 'none', `stroke="${css(brass)}" stroke-width="8"`) +
    rect(48, 48, 304, 304, 0, 'none', `stroke="${css(brass)}" stroke-width="2"`) +
    [
      [30, 30],
      [370, 30],
      [30, 370],
      [370, 370],
    ]
      .map(([x = 0, y = 0]) => ellipse(x, y, 18, 18, css(brass)))
      .join(''),
  // The tails come first so that the band covers their inner ends.
  ribbon: (paint) =>
    path('M20 170H92V270H20L48 220ZM380 170H308V270H380L352 220Z', css(red, -10)) +
    rect(64, 146, 272, 100, 6, paint.flat(red)) +
    letter('纪念珍藏', 200, 213, 50, css(brass, 26)),
}

/** The pictures of wine with labels of one's own. */
export function winePicture(name: string) {
  const paint = new Paint()
  if (name === 'scene') return paint.svg(scene(paint), 1000, 800)
  // The cellar scales the shared group by .78 and moves it down by 430, so the box's foot at 640
  // lands near y 929.
  if (name === 'index_bg') return paint.svg(cellar(paint), 750, 1624)
  if (name === 'index_title')
    return paint.svg(
      letter('一瓶一心意', 300, 96, 92, css(brass, 26)) +
        letter('盒与酒标，由您亲手设计', 300, 160, 34, css(paper)),
      600,
      190,
    )
  if (name === 'box_label') return paint.svg(blank(paint, 365, 810), 365, 810)
  if (name === 'bottle_label') return paint.svg(blank(paint, 294, 652), 294, 652)
  // The table holds functions, so just the chosen ornament is drawn. An unknown name skips the
  // call, and the caller gets undefined instead of a picture.
  const ornament = ornaments[name]?.(paint)
  return ornament && paint.svg(ornament)
}
