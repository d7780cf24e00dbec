import type { ShapeName } from './names'
import {
  css,
  cylinder,
  ellipse,
  label,
  leaf,
  line,
  paper,
  path,
  rect,
  scaled,
  shadow,
  shine,
  wood,
  type Colour,
  type Draw,
  type Paint,
} from './paint'

function towel(paint: Paint, y: number, colour: Colour) {
  const height = 46
  const ribs = Array.from({ length: 14 }, (_, at) =>
    line(`M${104 + at * 14} ${y + 6}v${height - 12}`, css(colour, -10), 1.2, 'opacity=".3"'),
  )
  return (
    rect(
      88,
      y,
      222,
      height,
      20,
      paint.gradient([
        [0, css(colour, 8)],
        [0.5, css(colour)],
        [1, css(colour, -13)],
      ]),
    ) +
    ribs.join('') +
    path(
      `M288 ${y + 2}Q310 ${y + 4} 310 ${y + 23}Q310 ${y + 42} 288 ${y + height - 2}Q300 ${y + 23} 288 ${y + 2}Z`,
      css(colour, -9),
    ) +
    line(`M292 ${y + 10}Q300 ${y + 23} 292 ${y + 36}`, css(colour, -20), 1.4, 'opacity=".7"') +
    line(`M250 ${y + 1}v${height - 2}M242 ${y + 1}v${height - 2}`, css(colour, 14), 2.2, 'opacity=".6"')
  )
}

function bigLeaf(x: number, y: number, size: number, angle: number, lighter: number) {
  const green = css(leaf, lighter)
  const veins = [-2, -1, 1, 2].map((at) =>
    line(
      `M0 ${-30 + at * 4}L${at * 19} ${-52 + Math.abs(at) * 6}`,
      css(leaf, lighter + 15),
      1.3,
      'opacity=".6"',
    ),
  )
  return `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${size})">${path('M0 0Q-50 -14 -48 -56L-30 -50L-42 -72Q-34 -88 -20 -92L-14 -74L-10 -98Q0 -108 8 -100L14 -74L22 -92Q38 -86 42 -68L28 -50L48 -54Q48 -14 0 0Z', green)}${line('M0 0V-92', css(leaf, lighter + 15), 1.8, 'opacity=".7"')}${veins.join('')}</g>`
}

function cloth(colour: Colour, y: number, height: number, paint: Paint) {
  return (
    rect(
      78,
      y,
      244,
      height,
      22,
      paint.gradient([
        [0, css(colour, 7)],
        [0.6, css(colour, -1)],
        [1, css(colour, -13)],
      ]),
    ) +
    line(
      `M92 ${y + height * 0.52}Q200 ${y + height * 0.66} 306 ${y + height * 0.5}`,
      css(colour, -15),
      1.8,
      'opacity=".5"',
    ) +
    line(`M120 ${y + 12}q30 8 62 2M222 ${y + height - 12}q30 -6 56 0`, css(colour, 12), 2, 'opacity=".6"')
  )
}

/** What makes a home. */
export const home = {
  towels: (paint, colour) =>
    shadow(paint, 200, 110) +
    towel(paint, 264, [colour[0], colour[1], colour[2] - 8]) +
    towel(paint, 222, colour) +
    towel(paint, 180, [colour[0], colour[1] * 0.8, Math.min(92, colour[2] + 11)]) +
    `<g transform="rotate(-5 150 226)">${rect(146, 178, 12, 132, 1, css(paper, -6))}</g>` +
    label(paint, 128, 202, 46, 62),

  cushion: (paint, colour) => {
    const outline =
      'M78 102Q88 96 100 104Q200 122 300 104Q312 96 322 102Q330 110 322 122Q304 206 322 292Q328 306 318 312Q306 316 298 308Q200 294 102 308Q94 316 82 312Q72 306 78 292Q96 206 78 122Q70 110 78 102Z'
    const ribs = Array.from({ length: 25 }, (_, at) =>
      line(
        `M${80 + at * 10} 100Q${80 + at * 10 + (at - 12) * 0.9} 210 ${80 + at * 10} 320`,
        css(colour, at % 2 ? -12 : 9),
        2.6,
        'opacity=".36"',
      ),
    )
    return (
      shadow(paint, 200, 108) +
      path(outline, paint.ball(colour)) +
      `<g clip-path="${paint.clip(path(outline, '#000'))}">${ribs.join('')}${path('M84 108Q150 180 100 306L70 316L70 100Z', '#000', 'opacity=".07"')}</g>` +
      line(outline, css(colour, -17), 2.2, 'opacity=".55"')
    )
  },

  bedding: (paint, colour) =>
    shadow(paint, 200, 118) +
    cloth(colour, 246, 64, paint) +
    cloth([colour[0], colour[1] * 0.6, Math.min(94, colour[2] + 15)], 196, 58, paint) +
    path(
      'M96 150Q200 128 304 150Q322 172 306 198Q200 212 94 198Q78 172 96 150Z',
      paint.ball([colour[0], colour[1] * 0.5, Math.min(95, colour[2] + 18)]),
    ) +
    line('M100 188Q200 202 300 188', css(colour, -2), 1.6, 'opacity=".7"') +
    rect(186, 136, 28, 176, 0, css(paper, -10), 'opacity=".9"') +
    path('M200 174Q168 150 160 168Q158 186 200 178Q242 186 240 168Q232 150 200 174Z', css(paper, -16)) +
    ellipse(200, 174, 8, 7, css(paper, -24)),

  candle: (paint, colour) =>
    ellipse(200, 138, 110, 110, paint.glow([42, 96, 72], 0.55)) +
    shadow(paint, 200, 66) +
    rect(136, 170, 128, 140, 14, paint.round(colour)) +
    rect(136, 170, 128, 34, 10, '#fff', 'opacity=".34"') +
    ellipse(200, 174, 60, 10, css([44, 60, 90])) +
    line('M200 176V156', '#4b3a2f', 3) +
    path(
      'M200 118Q218 144 200 162Q182 144 200 118Z',
      paint.gradient([
        [0, '#ffe9a8'],
        [0.6, '#ffb545'],
        [1, '#f08a2c'],
      ]),
    ) +
    path('M200 138Q208 150 200 160Q192 150 200 138Z', '#fff8df') +
    label(paint, 170, 208, 60, 80, '雪松') +
    shine(146, 186, 7, 110, 0.55),

  diffuser: (paint, colour) =>
    [-24, -13, -4, 7, 18, 27]
      .map((lean) =>
        line(
          `M${200 + lean * 0.25} 200L${200 + lean * 2.4} ${70 + Math.abs(lean) * 0.7}`,
          css(wood, lean % 2 ? -4 : -16),
          3.4,
        ),
      )
      .join('') +
    shadow(paint, 200, 58) +
    rect(146, 204, 108, 106, 14, '#fff', 'opacity=".5"') +
    path(
      'M150 236H250V296Q250 306 238 306H162Q150 306 150 296Z',
      paint.gradient(
        [
          [0, css(colour, 20)],
          [1, css(colour, 2)],
        ],
        'x2="1" y2="0"',
      ),
    ) +
    rect(146, 204, 108, 106, 14, 'none', 'stroke="#fff" stroke-width="3" opacity=".85"') +
    rect(182, 178, 36, 30, 4, paint.round([30, 22, 34])) +
    label(paint, 174, 226, 52, 66) +
    shine(154, 216, 6, 82, 0.6),

  lamp: (paint, colour) =>
    ellipse(200, 190, 176, 150, paint.glow([42, 100, 78], 0.6)) +
    shadow(paint, 200, 62) +
    cylinder(200, 292, 306, 58, paint.round(colour), css(colour, 7), 9) +
    path(
      'M180 190H220L226 292H174Z',
      paint.gradient([
        [0, '#fff3d2'],
        [1, css(colour, -4)],
      ]),
    ) +
    path(
      'M84 200Q88 96 200 94Q312 96 316 200Q200 226 84 200Z',
      paint.gradient([
        [0, css(colour, 6)],
        [0.7, css([40, 88, 82])],
        [1, '#fff0c9'],
      ]),
    ) +
    ellipse(200, 200, 115, 13, '#fff6dc') +
    path('M110 176Q122 120 176 110Q136 134 130 180Z', '#fff', 'opacity=".5"'),

  plant: (paint, colour) =>
    shadow(paint, 200, 54) +
    [-34, -18, 0, 16, 34]
      .map((lean) => line(`M200 232Q${200 + lean * 0.6} 190 ${200 + lean * 2} 150`, css(leaf, -4), 3.4))
      .join('') +
    bigLeaf(144, 168, 0.86, -62, -7) +
    bigLeaf(262, 170, 0.86, 60, -9) +
    bigLeaf(166, 156, 0.94, -26, 1) +
    bigLeaf(238, 158, 0.92, 28, -3) +
    bigLeaf(200, 176, 1.08, 2, 6) +
    path('M142 228H258L246 302Q244 310 234 310H166Q156 310 154 302Z', paint.round(colour)) +
    rect(136, 216, 128, 24, 5, paint.round(colour)) +
    rect(136, 238, 128, 3, 0, css(colour, -22), 'opacity=".4"') +
    shine(152, 246, 6, 50, 0.3),

  vase: (paint, colour) => {
    const blossoms = [
      [118, 92, 9],
      [136, 66, 11],
      [166, 104, 8],
      [178, 58, 10],
      [236, 84, 9],
      [262, 54, 12],
      [284, 92, 9],
      [246, 118, 7],
      [212, 38, 9],
    ] as const
    return scaled(
      0.88,
      line(
        'M198 190Q186 130 136 70M196 170Q206 110 212 44M200 180Q226 120 262 58M172 118L118 94M226 124L284 94M200 96L178 60',
        '#6b4f3c',
        3.4,
      ) +
        blossoms
          .map(
            ([x, y, r]) =>
              [0, 72, 144, 216, 288]
                .map((angle) =>
                  ellipse(
                    x,
                    y - r * 0.75,
                    r * 0.55,
                    r * 0.75,
                    angle % 144 ? '#f3b9bd' : '#f9d4d3',
                    `transform="rotate(${angle} ${x} ${y})"`,
                  ),
                )
                .join('') + ellipse(x, y, r * 0.28, r * 0.28, '#c7696a'),
          )
          .join('') +
        shadow(paint, 200, 46) +
        path(
          'M184 184Q190 204 168 220Q130 246 140 284Q146 310 172 310H228Q254 310 260 284Q270 246 232 220Q210 204 216 184Z',
          paint.round(colour),
        ) +
        ellipse(200, 184, 16, 4.5, css(colour, -26)) +
        [228, 246, 264, 282]
          .map((y) =>
            line(
              `M${150 - (y - 228) * 0.1} ${y}Q200 ${y + 12} ${250 + (y - 228) * 0.1} ${y}`,
              css(colour, -15),
              1.2,
              'opacity=".35"',
            ),
          )
          .join('') +
        path('M156 240Q146 266 156 288Q144 270 148 250Z', '#fff', 'opacity=".6"'),
    )
  },
} satisfies Partial<Record<ShapeName, Draw>>
