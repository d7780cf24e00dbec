/*
 * Draws vessels, boxes and cookware as SVG markup, one function per shape name. Each gets the
 * picture's Paint and a colour triple and returns strings joined from back to front, beginning
 * with the ground shadow. Shades are made by shifting the lightness of the given colour, so a
 * shape works in different tones. Parts are fitted to each other by absolute coordinates, so
 * moving one means checking its neighbours.
 */
import type { ShapeName } from './names'
import {
  brass,
  css,
  cylinder,
  ellipse,
  label,
  line,
  paper,
  path,
  rect,
  scaled,
  shadow,
  shine,
  steel,
  wood,
  type Colour,
  type Draw,
  type Paint,
} from './paint'

/**
 * Built around x: 46 to each side at the rim, 22 at the foot, from y 244 down to 308. Rim, drink
 * and glint are ellipses of shrinking size at nearly the same height, so a changed order would
 * hide the smaller ones.
 */
function cup(paint: Paint, x: number, colour: Colour) {
  const wall = `M${x - 46} 244Q${x - 44} 300 ${x - 22} 308H${x + 22}Q${x + 44} 300 ${x + 46} 244Z`
  return (
    shadow(paint, x, 34) +
    path(wall, paint.round(colour)) +
    path(`M${x - 44} 262Q${x} 280 ${x + 44} 262L${x + 46} 244H${x - 46}Z`, css(colour, -16, 0.28)) +
    ellipse(x, 244, 46, 12, css(colour, 6)) +
    ellipse(x, 246, 40, 9, css([28, 62, 44])) +
    ellipse(x - 8, 244, 20, 3, '#fff', 'opacity=".35"')
  )
}

/** What holds food and drink. */
export const vessels = {
  // The lid's radius is 68 against the body's 66, so it overhangs by 2 on each side. The dark line
  // from 132 to 268 follows the lid's full width and has to change with that radius.
  tin: (paint, colour) =>
    shadow(paint, 200, 66) +
    cylinder(200, 146, 306, 66, paint.round(colour)) +
    label(paint, 172, 176, 56, 100) +
    cylinder(200, 108, 146, 68, paint.round(colour), css(colour, 9)) +
    ellipse(200, 108, 56, 8, 'none', `stroke="${css(colour, -8)}" stroke-width="1.5"`) +
    line('M132 148Q200 170 268 148', css(colour, -24), 1.6, 'opacity=".6"') +
    shine(148, 168, 7, 120),

  // Handle and spout come before the belly because their ends lie inside its outline, x 118 to
  // 274, which hides the joints.
  teapot: (paint, colour) =>
    shadow(paint, 196, 82) +
    line('M262 196Q318 190 312 236Q306 274 258 274', css(colour, -6), 13) +
    path('M126 238Q96 232 86 196Q84 186 74 186L96 182Q104 208 138 218Z', paint.round(colour)) +
    path('M118 242Q118 182 196 182Q274 182 274 242Q274 306 196 308Q118 306 118 242Z', paint.ball(colour)) +
    path('M148 190Q196 166 244 190Q196 206 148 190Z', css(colour, 8)) +
    path('M152 188Q196 150 240 188Q196 200 152 188Z', paint.round(colour)) +
    ellipse(196, 160, 12, 10, paint.ball(colour)) +
    path('M140 226Q146 200 170 194Q152 214 148 246Z', '#fff', 'opacity=".35"'),

  // Cups at 146 and 254 span 100 to 192 and 208 to 300, which leaves a gap of 16 around x 200. The
  // second is 5 darker.
  teacup: (paint, colour) =>
    scaled(1.25, cup(paint, 146, colour) + cup(paint, 254, [colour[0], colour[1], colour[2] - 5])),

  // The ellipses of 72, 64 and 56 are rim, inner wall and drink, and show as rings because each is
  // painted inside the last.
  mug: (paint, colour) =>
    shadow(paint, 190, 68) +
    line('M254 186Q316 180 312 226Q308 272 250 270', css(colour, -5), 17) +
    line('M254 182Q310 176 306 222', css(colour, 8), 4, 'opacity=".7"') +
    path('M118 152Q120 280 132 304Q190 318 248 304Q260 280 262 152Z', paint.round(colour)) +
    path('M128 288Q190 302 252 288L248 304Q190 318 132 304Z', css(wood, 14, 0.85)) +
    [176, 200, 224, 248]
      .map((y) => line(`M122 ${y}Q190 ${y + 16} 258 ${y}`, css(colour, -12), 1, 'opacity=".35"'))
      .join('') +
    ellipse(190, 152, 72, 15, css(colour, 8)) +
    ellipse(190, 154, 64, 11, css(colour, -18)) +
    ellipse(190, 158, 56, 7, css([24, 50, 28])) +
    shine(136, 172, 8, 92, 0.38),

  bowl: (paint, colour) => {
    const bowl = (y: number) =>
      path(`M96 ${y}Q104 ${y + 84} 168 ${y + 92}H232Q296 ${y + 84} 304 ${y}Z`, paint.round(colour)) +
      line(`M100 ${y + 16}Q200 ${y + 40} 300 ${y + 16}`, css(colour, -20), 2, 'opacity=".4"')
    // Stacked from the lowest up with feet at 308, 284 and 260, so that each bowl leaves just the
    // lower edge of the one beneath in sight. The opening is drawn once, for the top bowl.
    return (
      shadow(paint, 200, 62) +
      bowl(216) +
      bowl(192) +
      bowl(168) +
      ellipse(200, 168, 104, 24, css(colour, 8)) +
      ellipse(
        200,
        171,
        95,
        19,
        paint.gradient([
          [0, css(colour, -20)],
          [1, css(colour, -2)],
        ]),
      ) +
      path('M112 196Q120 240 152 256Q126 230 122 198Z', '#fff', 'opacity=".3"')
    )
  },

  plate: (paint, colour) => {
    // The rim belongs to each plate because its front stays visible in the stack: the lowest
    // reaches 262 + 34 = 296, below the next plate's foot at 246 + 42 = 288.
    const plate = (y: number) =>
      path(`M72 ${y}Q100 ${y + 38} 160 ${y + 42}H240Q300 ${y + 38} 328 ${y}Z`, paint.round(colour)) +
      ellipse(200, y, 128, 34, css(colour, 4))
    // The lowest foot is at 262 + 42 = 304, higher than in other shapes, so the shadow is given
    // its own height here.
    return (
      shadow(paint, 200, 92, 306) +
      plate(262) +
      plate(246) +
      plate(230) +
      ellipse(200, 230, 120, 30, 'none', `stroke="${css([207, 40, 56])}" stroke-width="2" opacity=".7"`) +
      ellipse(
        200,
        233,
        88,
        21,
        paint.gradient([
          [0, css(colour, -13)],
          [1, css(colour, 3)],
        ]),
      ) +
      path('M176 232Q196 196 250 190Q236 222 196 236Z', css([118, 28, 44])) +
      line('M182 232Q208 212 240 196', css([118, 28, 62]), 1.6)
    )
  },

  // The neck opens at y 96 and the cap spans 72 to 112, so the cap must follow the body to close
  // it.
  flagon: (paint, colour) =>
    shadow(paint, 200, 44) +
    path(
      'M186 96V146Q184 162 166 172Q150 182 150 204V296Q150 310 166 310H234Q250 310 250 296V204Q250 182 234 172Q216 162 214 146V96Z',
      paint.round(colour),
    ) +
    rect(180, 72, 40, 40, 6, paint.round(brass)) +
    label(paint, 164, 204, 72, 84) +
    shine(158, 190, 6, 104),

  // A side 14 darker and a top 8 lighter than the front give the box its depth. The three faces
  // meet at 262 96, so that corner has to move in all of them.
  giftbox: (paint, colour) =>
    shadow(paint, 204, 74) +
    path('M262 96L290 110V298L262 310Z', css(colour, -14)) +
    rect(138, 96, 124, 214, 4, paint.flat(colour)) +
    path('M138 96L166 84H290V110L262 96Z', css(colour, 8)) +
    rect(146, 104, 108, 198, 2, 'none', `stroke="${css(brass)}" stroke-width="1.5"`) +
    label(paint, 168, 140, 64, 120),

  // The grips reach 16 under the pot's outline on both sides, so no gap shows. Lid and pot have
  // the same kind of fill; the dark band below the lid is what separates them.
  casserole: (paint, colour) =>
    shadow(paint, 200, 104) +
    rect(64, 206, 40, 18, 9, paint.flat(colour)) +
    rect(296, 206, 40, 18, 9, paint.flat(colour)) +
    path('M88 198V270Q90 304 130 308H270Q310 304 312 270V198Z', paint.round(colour)) +
    path('M82 196Q88 148 200 144Q312 148 318 196Q200 214 82 196Z', paint.round(colour)) +
    path('M82 194Q200 214 318 194V203Q200 222 82 203Z', css(colour, -16)) +
    ellipse(200, 138, 20, 9, paint.ball(brass)) +
    rect(193, 138, 14, 12, 2, css(brass, -12)) +
    path('M112 182Q130 158 178 154Q138 166 128 186Z', '#fff', 'opacity=".42"') +
    shine(106, 222, 8, 56, 0.3),

  // The body is centred on 172 instead of 200 to leave room for the handle, which runs out to
  // about x 376. Handle, steel joint and body follow in that order, each hiding the end of the one
  // before.
  pan: (paint, colour) =>
    scaled(
      0.88,
      shadow(paint, 172, 84) +
        path('M264 210L352 152Q368 144 374 154Q378 164 364 172L276 228Z', paint.flat(wood)) +
        path('M256 212L290 190L300 206L266 230Z', css(steel, -20)) +
        path('M54 216Q70 300 140 308H206Q276 300 290 216Z', paint.round(colour)) +
        ellipse(172, 216, 118, 32, css(colour, 18)) +
        ellipse(
          172,
          219,
          110,
          27,
          paint.gradient([
            [0, css(colour, -8)],
            [1, css(colour, 14)],
          ]),
        ) +
        path('M86 214Q120 232 172 232Q120 240 84 222Z', '#fff', 'opacity=".18"'),
    ),

  // The grains are scattered by arithmetic, not chance, so the picture comes out the same each
  // time. The steps 37 and 53 share no factor with their ranges 110 and 98, so none of the 70
  // grains repeats a position: index 3 gets x 146 + 111 % 110 = 147 and y 198 + 159 % 98 = 259.
  // The rotation repeats both sums to turn a grain about its own centre. The glass outline and its
  // sideways gradient follow the contents, which makes these look enclosed.
  jar: (paint, colour) =>
    shadow(paint, 200, 70) +
    rect(130, 138, 140, 170, 20, '#fff', 'opacity=".38"') +
    path(
      'M136 188Q168 178 200 186Q236 194 264 184V290Q264 302 250 302H150Q136 302 136 290Z',
      paint.round(colour),
    ) +
    Array.from({ length: 70 }, (_, at) =>
      ellipse(
        146 + ((at * 37) % 110),
        198 + ((at * 53) % 98),
        5,
        3.4,
        css(colour, at % 3 ? 9 : -13, 0.75),
        `transform="rotate(${at * 47} ${146 + ((at * 37) % 110)} ${198 + ((at * 53) % 98)})"`,
      ),
    ).join('') +
    rect(130, 138, 140, 170, 20, 'none', `stroke="#fff" stroke-width="3" opacity=".75"`) +
    rect(
      130,
      138,
      140,
      170,
      20,
      paint.gradient(
        [
          [0, 'rgb(255 255 255 / .45)'],
          [0.25, 'rgb(255 255 255 / 0)'],
          [0.8, 'rgb(60 60 70 / 0)'],
          [1, 'rgb(60 60 70 / .22)'],
        ],
        'x2="1" y2="0"',
      ),
    ) +
    cylinder(200, 112, 140, 66, paint.round(wood), css(wood, 12), 9) +
    line('M136 144Q200 158 264 144', '#fff', 4, 'opacity=".6"') +
    shine(144, 162, 8, 122, 0.6),

  board: (paint, colour) => {
    // The index sets the look: even lines bend left, odd ones right, and 118, 186 and 262 (indices
    // 0, 3 and 6) are 4 thick instead of 1.6.
    const grain = [118, 142, 160, 186, 214, 236, 262, 280]
    const outline =
      'M116 108Q116 92 132 92H180Q184 64 200 64Q216 64 220 92H268Q284 92 284 108V292Q284 308 268 308H132Q116 308 116 292Z'
    // The outline serves three times: shifted as the edge, plain as the face, and as the clip for
    // the grain. Without the clip the grain, which runs down to y 320, would stick out below the
    // board's foot at 308.
    return (
      shadow(paint, 200, 84) +
      path(outline, css(colour, -16), 'transform="translate(7 2)"') +
      path(outline, paint.flat([colour[0], colour[1] + 4, colour[2] + 16])) +
      `<g clip-path="${paint.clip(path(outline, '#000'))}">${grain
        .map((x, at) =>
          line(
            `M${x} 60Q${x + (at % 2 ? 20 : -16)} 180 ${x + 4} 320`,
            css(colour, 2),
            at % 3 ? 1.6 : 4,
            'opacity=".4"',
          ),
        )
        .join(
          '',
        )}${ellipse(236, 210, 9, 24, 'none', `stroke="${css(colour)}" stroke-width="2" opacity=".5"`)}</g>` +
      ellipse(200, 84, 7, 7, css(colour, -14))
    )
  },

  // The lettering is dark above a lightness of 60 and white otherwise, 60 included, so that it
  // contrasts with the body.
  thermos: (paint, colour) =>
    shadow(paint, 200, 46) +
    path(
      'M154 150Q154 136 166 132H234Q246 136 246 150V298Q246 310 232 310H168Q154 310 154 298Z',
      paint.round(colour),
    ) +
    rect(160, 112, 80, 24, 4, paint.round(steel)) +
    path(
      'M158 114V84Q158 66 176 66H224Q242 66 242 84V114Z',
      paint.round([colour[0], colour[1], colour[2] - 7]),
    ) +
    line('M242 82Q272 84 266 118Q262 138 246 140', css(colour, -14), 6) +
    rect(154, 292, 92, 6, 0, css(steel, 6)) +
    `<text x="200" y="226" font-size="20" text-anchor="middle" letter-spacing="5" fill="${colour[2] > 60 ? '#5a524a' : '#fff'}" opacity=".75" font-family="serif">青禾</text>` +
    shine(166, 146, 8, 138, 0.42) +
    shine(168, 76, 6, 30, 0.4),

  // The dipper comes first so that the jar covers its lower end. The pleats of the cloth fan out
  // from x 190: their lean is (140 - 190) / 8 = -6.25 at the left, 0.25 at 192 and 6.75 at 244.
  honey: (paint, colour) =>
    shadow(paint, 190, 70) +
    line('M262 300L332 206', css(wood, -8), 8) +
    [0, 1, 2, 3]
      .map((at) => line(`M${250 + at * 8} ${290 - at * 10}l16 13`, css(wood, at % 2 ? 4 : -10), 8))
      .join('') +
    path(
      'M126 176Q126 156 146 154H234Q254 156 254 176V288Q254 308 234 308H146Q126 308 126 288Z',
      paint.gradient(
        [
          [0, css(colour, 12)],
          [0.35, css(colour, 20)],
          [0.7, css(colour)],
          [1, css(colour, -14)],
        ],
        'x2="1" y2="0"',
      ),
    ) +
    label(paint, 152, 192, 76, 84, '野蜜') +
    path(
      'M124 146Q190 122 256 146L268 172Q254 164 244 176Q230 164 216 178Q202 166 188 180Q174 166 162 178Q148 164 136 176Q126 164 114 172Z',
      paint.flat(paper),
    ) +
    [140, 166, 192, 218, 244]
      .map((x) => line(`M${x} 140l${(x - 190) / 8} 28`, '#b5533f', 2, 'opacity=".45"'))
      .join('') +
    ellipse(190, 140, 62, 13, css(paper, -2)) +
    line('M128 150Q190 168 252 150', '#8a6a48', 3.5) +
    shine(136, 186, 7, 98, 0.55),

  // The gradient runs from left to right with its lightest stop at 0.3, which makes the flat
  // outline look round. The stopper reaches down to y 100, over the mouth at 96, and so follows
  // the glass.
  oil: (paint, colour) =>
    shadow(paint, 200, 46) +
    path(
      'M180 118V96H220V118Q222 142 238 156Q248 166 248 184V296Q248 310 234 310H166Q152 310 152 296V184Q152 166 162 156Q178 142 180 118Z',
      paint.gradient(
        [
          [0, css(colour, -6)],
          [0.3, css(colour, 22)],
          [0.65, css(colour, 4)],
          [1, css(colour, -16)],
        ],
        'x2="1" y2="0"',
      ),
    ) +
    path('M180 118V96H220V118Q222 138 232 150H168Q178 138 180 118Z', '#fff', 'opacity=".35"') +
    label(paint, 166, 200, 68, 88, '山茶') +
    rect(176, 68, 48, 32, 5, paint.round([28, 30, 30])) +
    rect(176, 92, 48, 5, 0, css(brass)) +
    shine(160, 178, 6, 120, 0.5),
} satisfies Partial<Record<ShapeName, Draw>>
