import type { ShapeName } from './names'
import {
  css,
  ellipse,
  label,
  leaf,
  line,
  paper,
  path,
  rect,
  shadow,
  wood,
  type Colour,
  type Draw,
  type Paint,
} from './paint'

function fruit(paint: Paint, x: number, y: number, radius: number, colour: Colour) {
  return (
    ellipse(x, y, radius, radius * 0.96, paint.ball(colour)) +
    line(`M${x} ${y - radius * 0.84}q2 -8 7 -10`, css(wood, -28), 3) +
    path(`M${x + 3} ${y - radius * 0.86}q14 -16 26 -8q-8 14 -26 8Z`, css(leaf, 6)) +
    ellipse(
      x - radius * 0.36,
      y - radius * 0.42,
      radius * 0.17,
      radius * 0.1,
      '#fff',
      'opacity=".5" transform="rotate(0)"',
    )
  )
}

/** What is eaten, as far as it doesn't come in a jar. */
export const food = {
  pouch: (paint, colour) =>
    shadow(paint, 200, 84) +
    path('M112 92H288L296 288Q296 310 272 310H128Q104 310 104 288Z', paint.round(colour)) +
    rect(110, 84, 180, 22, 3, css(colour, -6)) +
    Array.from({ length: 22 }, (_, at) =>
      line(`M${116 + at * 8} 87v16`, css(colour, -18), 1, 'opacity=".4"'),
    ).join('') +
    path(
      'M118 110Q130 200 120 300Q110 296 108 286ZM280 110Q270 200 286 300Q292 294 292 286Z',
      '#fff',
      'opacity=".2"',
    ) +
    ellipse(200, 190, 56, 56, paint.round(paper, 0.5)) +
    ellipse(200, 190, 50, 50, 'none', `stroke="${css(colour, -12)}" stroke-width="1.2"`) +
    path('M200 216Q172 204 174 172Q198 176 200 216Z', css(leaf, 8)) +
    path('M200 216Q228 202 228 168Q202 174 200 216Z', css(leaf, -2)) +
    line('M200 222V186', css(leaf, -12), 2) +
    `<text x="200" y="278" font-size="18" text-anchor="middle" letter-spacing="6" font-family="serif" fill="${colour[2] > 58 ? '#4f443a' : '#fffaf0'}">青禾好物</text>`,

  cake: (paint, colour) => {
    const cream = css(paper, 5)
    const drops = [0, 1, 2, 3, 4, 5, 6, 7].map((at) =>
      rect(98 + at * 26, 186, 24, 26 + ((at * 13) % 30), 12, cream),
    )
    const berries = [-66, -34, 0, 34, 66].map((x) =>
      ellipse(200 + x, 168 - Math.cos(x / 50) * 8, 17, 17, paint.ball([352, 68, 50])),
    )
    return (
      shadow(paint, 200, 130) +
      ellipse(200, 302, 146, 22, css(paper, 2)) +
      ellipse(200, 298, 146, 20, css(paper, -6)) +
      path('M94 196V284Q94 306 200 306Q306 306 306 284V196Z', paint.round(colour)) +
      path('M94 244Q200 270 306 244V256Q200 282 94 256Z', css(colour, 16)) +
      drops.join('') +
      ellipse(200, 194, 106, 30, cream) +
      ellipse(200, 190, 96, 24, css(paper, 1)) +
      berries.join('') +
      line('M200 152V104', css(colour, -18), 7) +
      path('M200 76Q214 94 200 104Q186 94 200 76Z', css([38, 92, 62]))
    )
  },

  rice: (paint, colour) =>
    shadow(paint, 200, 88) +
    path(
      'M110 132Q200 116 290 132Q304 220 294 292Q290 310 270 310H130Q110 310 106 292Q96 220 110 132Z',
      paint.flat(colour),
    ) +
    path('M124 132Q150 88 178 82H222Q250 88 276 132Q200 118 124 132Z', css(colour, -4)) +
    line('M154 108Q200 118 246 108', '#8c6a45', 6) +
    line('M240 110q20 10 22 32M236 112q4 18 -2 34', '#8c6a45', 3.4) +
    line(
      'M124 150Q134 230 122 300M276 150Q266 230 280 300M150 134Q156 150 150 168M246 134Q240 152 250 170',
      css(colour, -17),
      2,
      'opacity=".4"',
    ) +
    label(paint, 162, 158, 76, 122, '新米'),

  noodles: (paint, colour) =>
    shadow(paint, 200, 118) +
    [262, 218]
      .map(
        (y, row) =>
          rect(
            82,
            y,
            236,
            46,
            14,
            paint.gradient([
              [0, css([44, 60, 89])],
              [1, css([38, 48, 70])],
            ]),
          ) +
          Array.from({ length: 9 }, (_, at) =>
            line(`M90 ${y + 5 + at * 4.6}H310`, css([36, 40, 60]), 0.9, 'opacity=".5"'),
          ).join('') +
          rect(150 - row * 8, y - 1, 100, 48, 1, paint.flat(row ? colour : paper)) +
          `<text x="${200 - row * 8}" y="${y + 30}" font-size="19" text-anchor="middle" letter-spacing="7" font-family="serif" fill="#54473b">${row ? '手工挂面' : '老面发酵'}</text>`,
      )
      .join('') +
    line('M146 214Q200 204 246 214L240 222Q200 212 150 222Z', css([0, 40, 50]), 1.4) +
    path('M96 214Q84 176 100 132M108 214Q108 168 124 128', 'none', 'stroke="#c9a45a" stroke-width="2.4"') +
    [132, 144, 156, 168]
      .map((y, at) =>
        ellipse(98 + (at % 2) * 8, y, 4, 8, '#d9b467', `transform="rotate(${at % 2 ? 30 : -24} 98 ${y})"`),
      )
      .join(''),

  fruit: (paint, colour) =>
    shadow(paint, 200, 118) +
    [
      [118, 196, 34],
      [182, 186, 37],
      [248, 190, 36],
      [298, 204, 28],
      [150, 158, 33],
      [216, 150, 35],
      [270, 168, 28],
    ]
      .map(([x = 0, y = 0, r = 0]) => fruit(paint, x, y, r, colour))
      .join('') +
    [0, 1, 2]
      .map(
        (at) =>
          rect(76, 208 + at * 35, 248, 30, 3, paint.flat([wood[0], wood[1], wood[2] + 8 - at * 3])) +
          line(
            `M90 ${218 + at * 35}Q180 ${214 + at * 35} 306 ${221 + at * 35}`,
            css(wood, -10),
            1.3,
            'opacity=".5"',
          ),
      )
      .join('') +
    [86, 298]
      .map(
        (x) =>
          rect(x, 204, 18, 108, 2, paint.flat(wood)) +
          [222, 258, 292].map((y) => ellipse(x + 9, y, 2, 2, css(wood, -32))).join(''),
      )
      .join('') +
    label(paint, 172, 218, 56, 76, '鲜果'),

  basket: (paint, colour) => {
    const body = 'M82 196H318L304 292Q302 310 284 310H116Q98 310 96 292Z'
    const weave = Array.from({ length: 66 }, (_, at) => {
      const row = Math.floor(at / 11)
      return rect(
        80 + (at % 11) * 23 + (row % 2) * 11,
        200 + row * 18,
        20,
        13,
        5,
        css(colour, (at + row) % 2 ? 22 : 15),
      )
    })
    return (
      line('M104 200Q108 74 200 72Q292 74 296 200', css(colour, 6), 12) +
      line('M104 200Q108 70 200 68Q292 70 296 200', css(colour, 24), 3, 'opacity=".7"') +
      shadow(paint, 200, 106) +
      path(body, css(colour, 2)) +
      `<g clip-path="${paint.clip(path(body, '#000'))}">${weave.join('')}</g>` +
      path(
        body,
        paint.gradient(
          [
            [0, 'rgb(255 255 255 / .12)'],
            [0.5, 'rgb(0 0 0 / 0)'],
            [1, 'rgb(40 20 0 / .3)'],
          ],
          'x2="1" y2="0"',
        ),
      ) +
      path(
        'M74 186Q200 170 326 186L330 206Q316 230 296 210Q272 236 246 212Q222 238 198 212Q174 238 150 212Q126 234 104 210Q84 230 70 206Z',
        '#f7efe2',
      ) +
      Array.from({ length: 12 }, (_, at) =>
        rect(80 + at * 21, 183, 6, 32, 0, '#b8453c', 'opacity=".38"'),
      ).join('') +
      line('M76 192Q200 178 326 192M74 204Q200 190 328 204', '#b8453c', 5, 'opacity=".38"')
    )
  },
} satisfies Partial<Record<ShapeName, Draw>>
