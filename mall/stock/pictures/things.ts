/*
 * Draws desk goods and devices as SVG markup, one function per shape name, each given the
 * picture's Paint and a colour. The strings are joined in painting order, so a part that lies
 * behind another must come first. The closing type check keeps the exact keys, which lets the
 * merged table notice a shape that is drawn nowhere.
 */
import type { ShapeName } from './names'
import { brass, css, ellipse, line, paper, path, rect, shadow, shine, steel, type Draw } from './paint'

/** Desk and devices. */
export const things = {
  // The page block is shifted by 9 and ends at x 305, while the cover ends at 294, so the pages
  // show beside it. The lines at 298, 300.4 and 302.8 fall in that strip and have to move with it.
  notebook: (paint, colour) =>
    shadow(paint, 204, 94) +
    path(
      'M122 92H286Q296 92 296 102V300Q296 310 286 310H122Z',
      css(paper, -5),
      'transform="translate(9 3)"',
    ) +
    [0, 1, 2].map((at) => line(`M${298 + at * 2.4} 104V306`, css(paper, -22), 0.9)).join('') +
    rect(108, 84, 186, 226, 8, paint.flat(colour)) +
    rect(108, 84, 22, 226, 8, css(colour, -9)) +
    line('M130 86V308', css(colour, -20), 1.4, 'opacity=".7"') +
    rect(270, 84, 8, 226, 0, css(colour, -17)) +
    rect(158, 136, 86, 48, 2, css(paper)) +
    `<text x="201" y="166" font-size="17" text-anchor="middle" letter-spacing="5" font-family="serif" fill="#57493f">日日记</text>` +
    path('M176 308H188V336L182 328L176 336Z', '#b5533f') +
    path('M114 90H200Q150 160 136 300H114Z', '#fff', 'opacity=".07"'),

  // Shadow, nib, barrel and cap are laid out flat and turned together by -34 degrees. The ink
  // stroke stands outside that group and so stays level.
  pen: (paint, colour) =>
    `<g transform="rotate(-34 200 220)">${rect(58, 226, 290, 12, 6, '#3b2f2a', `opacity=".32" filter="${paint.blur(6)}"`)}${path('M62 212L104 202V224L62 214Z', css(steel, 6))}${line('M64 213H98', css(steel, -28), 1.2)}${rect(
      100,
      199,
      118,
      28,
      4,
      paint.gradient([
        [0, css(colour, 22)],
        [0.34, css(colour, 6)],
        [1, css(colour, -22)],
      ]),
    )}${rect(
      214,
      195,
      134,
      36,
      8,
      paint.gradient([
        [0, css(colour, 26)],
        [0.34, css(colour, 3)],
        [1, css(colour, -24)],
      ]),
    )}${rect(214, 195, 8, 36, 0, css(brass, 24))}${rect(262, 190, 78, 7, 3, css(brass, 16))}</g>` +
    line('M64 330Q92 308 110 326T158 322T196 330', '#3c4a66', 3),

  headphones: (paint, colour) =>
    shadow(paint, 200, 118) +
    line('M100 226Q92 76 200 74Q308 76 300 226', css(colour, -9), 19) +
    line('M102 210Q100 82 200 78Q300 82 298 210', css(colour, 7), 8) +
    line('M152 84Q200 68 248 84', css([28, 26, 34]), 12, 'opacity=".8"') +
    [0, 1]
      .map((side) => {
        const x = side ? 300 : 100
        // The cushion is pushed 22 towards the head: x 105 to 139 on the left, 261 to 295 on the
        // right. The shell comes next and covers its outer part.
        const inner = side ? -22 : 22
        return (
          rect(x + inner - 17, 204, 34, 98, 16, css([28, 16, 30])) +
          rect(x - 26, 196, 52, 114, 25, paint.round(colour)) +
          rect(
            x - 17,
            214,
            34,
            78,
            17,
            'none',
            `stroke="${css(colour, -13)}" stroke-width="1.5" opacity=".7"`,
          ) +
          shine(x - 19, 222, 6, 52, 0.4)
        )
      })
      .join(''),

  // The 88 dots make 11 columns and 8 rows: the remainder gives the column, the quotient the row.
  // Index 12 sits at 125.8, 195.4 and the last at 241, 281.8, still inside the panel, which ends
  // at 252, 292.
  speaker: (paint, colour) =>
    shadow(paint, 200, 112) +
    rect(84, 152, 232, 158, 20, paint.flat([colour[0], colour[1], colour[2] + 8])) +
    [168, 184, 278, 294]
      .map((y) => line(`M92 ${y}Q200 ${y - 6} 308 ${y + 3}`, css(colour, -8), 1.6, 'opacity=".5"'))
      .join('') +
    rect(102, 170, 150, 122, 12, css([36, 16, 80])) +
    Array.from({ length: 88 }, (_, at) =>
      ellipse(113 + (at % 11) * 12.8, 181 + Math.floor(at / 11) * 14.4, 2.2, 2.2, css([30, 12, 52])),
    ).join('') +
    ellipse(284, 206, 17, 17, paint.ball(brass)) +
    line('M284 206V194', css(brass, -30), 2.4) +
    ellipse(284, 260, 5, 5, '#7fae7d') +
    line('M232 152Q230 92 262 74', css(steel, -8), 3.4) +
    ellipse(263, 72, 4, 4, css(steel, 8)),

  // The cable comes first because it starts inside the body's outline and the body has to hide
  // that end.
  charger: (paint, colour) =>
    line('M216 296Q224 352 284 330Q330 310 338 262', css(paper, -14), 6) +
    shadow(paint, 200, 70) +
    rect(130, 96, 140, 214, 24, css(colour, -15), 'transform="translate(5 2)"') +
    rect(130, 96, 140, 214, 24, paint.flat(colour)) +
    ellipse(200, 182, 45, 45, 'none', `stroke="${css(colour, 11)}" stroke-width="9"`) +
    line('M200 236v30', css(colour, 11), 9) +
    [0, 1, 2, 3]
      .map((at) => ellipse(178 + at * 15, 290, 2.8, 2.8, at < 3 ? '#fff' : css(colour, -13)))
      .join('') +
    path('M136 112Q140 102 156 102H206Q160 130 148 250L136 270Z', '#fff', 'opacity=".22"'),

  // Two see-through layers make the water: the second starts at y 254, inside the first, so the
  // lower part looks deeper. Both end at 294, the floor of the recess (180 + 114).
  purifier: (paint, colour) =>
    shadow(paint, 200, 108) +
    rect(116, 84, 168, 226, 26, paint.round(colour)) +
    rect(136, 104, 128, 62, 14, css([214, 24, 20])) +
    ellipse(200, 135, 17, 17, 'none', 'stroke="#6fb1ff" stroke-width="4"') +
    rect(136, 180, 128, 114, 12, css(colour, -14)) +
    rect(186, 176, 28, 22, 5, css(steel)) +
    path('M172 232H228L220 294H180Z', '#eaf6ff', 'opacity=".72"') +
    path('M175 254H225L220 294H180Z', '#8cc8f5', 'opacity=".8"') +
    shine(126, 104, 7, 170, 0.5),
} satisfies Partial<Record<ShapeName, Draw>>
