import type { ShapeName } from './names'
import {
  css,
  cylinder,
  ellipse,
  label,
  line,
  path,
  rect,
  shadow,
  shine,
  steel,
  type Colour,
  type Draw,
  type Paint,
} from './paint'

function tube(paint: Paint, x: number, top: number, colour: Colour, words: string) {
  return (
    shadow(paint, x, 34) +
    path(`M${x - 42} ${top}H${x + 42}L${x + 33} 276H${x - 33}Z`, paint.round(colour)) +
    rect(x - 43, top - 4, 86, 18, 2, css(colour, -5)) +
    Array.from({ length: 13 }, (_, at) =>
      line(`M${x - 38 + at * 6.3} ${top - 1}v12`, css(colour, -15), 1, 'opacity=".6"'),
    ).join('') +
    rect(x - 32, 274, 64, 36, 5, paint.round([40, 14, 92])) +
    `<text x="${x}" y="${top + 76}" font-size="17" text-anchor="middle" letter-spacing="3" font-family="serif" fill="#57493f">${words}</text>` +
    line(`M${x - 16} ${top + 90}h32`, '#b5533f', 1.4) +
    [104, 111, 118].map((y) => line(`M${x - 20} ${top + y}h40`, '#57493f', 1, 'opacity=".4"')).join('') +
    shine(x - 30, top + 22, 6, 110, 0.5)
  )
}

/** Skin care. */
export const care = {
  serum: (paint, colour) =>
    shadow(paint, 200, 50) +
    rect(
      148,
      178,
      104,
      132,
      16,
      paint.gradient(
        [
          [0, css(colour, -14)],
          [0.26, css(colour, 14)],
          [0.6, css(colour, -6)],
          [1, css(colour, -24)],
        ],
        'x2="1" y2="0"',
      ),
    ) +
    rect(172, 150, 56, 32, 4, css(colour, -16)) +
    rect(166, 122, 68, 36, 4, paint.round([40, 12, 95])) +
    path('M184 122V94Q184 72 200 72Q216 72 216 94V122Z', paint.round([30, 8, 26])) +
    label(paint, 166, 206, 68, 84, '精华') +
    shine(155, 192, 6, 104, 0.5),

  cream: (paint, colour) =>
    shadow(paint, 200, 88) +
    path('M106 226H294V282Q294 310 262 310H138Q106 310 106 282Z', paint.round(colour)) +
    cylinder(200, 178, 226, 98, paint.round([36, 20, 92]), css([36, 20, 97]), 19) +
    ellipse(200, 178, 80, 14, 'none', 'stroke="#d8cdbd" stroke-width="1.4"') +
    `<text x="200" y="183" font-size="13" text-anchor="middle" letter-spacing="4" font-family="serif" fill="#6b5c50">青禾</text>` +
    `<text x="200" y="272" font-size="17" text-anchor="middle" letter-spacing="4" font-family="serif" fill="#57493f">修护面霜</text>` +
    line('M180 284h40', '#b5533f', 1.4) +
    shine(118, 240, 7, 52, 0.5),

  tube: (paint, colour) =>
    tube(paint, 138, 128, [colour[0] + 22, colour[1], colour[2] + 4], '清润') +
    tube(paint, 246, 96, colour, '柔护'),

  pump: (paint, colour) =>
    shadow(paint, 200, 60) +
    path(
      'M136 176Q136 152 166 148H234Q264 152 264 176V290Q264 310 244 310H156Q136 310 136 290Z',
      paint.round(colour),
    ) +
    rect(176, 118, 48, 32, 4, paint.round([30, 6, 24])) +
    rect(194, 84, 12, 38, 2, paint.round(steel)) +
    path('M160 68H216Q226 68 226 78V90H190V82L150 84Q146 72 160 68Z', paint.flat([30, 6, 26])) +
    label(paint, 164, 184, 72, 100, '沐光') +
    shine(146, 178, 7, 112, 0.45),
} satisfies Partial<Record<ShapeName, Draw>>
