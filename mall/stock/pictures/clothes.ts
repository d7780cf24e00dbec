import type { ShapeName } from './names'
import {
  brass,
  css,
  ellipse,
  line,
  path,
  rect,
  shadow,
  wood,
  type Colour,
  type Draw,
  type Paint,
} from './paint'

function hanger(paint: Paint) {
  return (
    line('M200 74Q200 60 210 56Q220 50 214 42Q206 34 198 42', '#8d8378', 3.4) +
    path('M200 70L306 112Q310 120 300 118L200 86L100 118Q90 120 94 112Z', paint.flat(wood))
  )
}

/** The soft shadow that hanging clothes throw on the wall. */
function wallShadow(paint: Paint, outline: string) {
  return path(outline, '#4a3f38', `opacity=".24" transform="translate(12 11)" filter="${paint.blur(8)}"`)
}

function folds(colour: Colour, lines: string) {
  return line(lines, css(colour, -17), 2.4, 'opacity=".3"')
}

/** What is worn and carried. */
export const clothes = {
  shirt: (paint, colour) => {
    const outline =
      'M164 88L112 104Q84 114 74 160L54 262L94 274L116 190V322Q200 334 284 322V190L306 274L346 262L326 160Q316 114 288 104L236 88Q200 108 164 88Z'
    return (
      hanger(paint) +
      wallShadow(paint, outline) +
      path(outline, paint.flat(colour)) +
      path(
        'M116 190L94 274L54 262L74 160Q84 128 100 112Q116 150 116 190ZM284 190L306 274L346 262L326 160Q316 128 300 112Q284 150 284 190Z',
        css(colour, -7),
        'opacity=".75"',
      ) +
      folds(
        colour,
        'M132 150Q142 220 134 310M264 140Q256 200 270 306M160 210Q168 260 162 318M240 226Q234 270 242 318',
      ) +
      rect(192, 104, 16, 222, 0, css(colour, 4)) +
      line('M192 104V326M208 104V326', css(colour, -14), 1, 'opacity=".6"') +
      [130, 166, 202, 238, 274, 306].map((y) => ellipse(200, y, 3.6, 3.6, css(wood, -6))).join('') +
      path(
        'M164 88Q166 112 196 122L200 104ZM236 88Q234 112 204 122L200 104Z',
        css(colour, 7),
        `stroke="${css(colour, -15)}" stroke-width="1"`,
      ) +
      path('M164 88Q200 104 236 88Q200 80 164 88Z', css(colour, -19)) +
      path(
        'M230 166H268V202Q249 212 230 202Z',
        css(colour, 2),
        `stroke="${css(colour, -14)}" stroke-width="1.2"`,
      )
    )
  },

  tee: (paint, colour) => {
    const outline =
      'M158 94L104 112Q84 120 74 148L54 200L106 222L116 196V318Q200 328 284 318V196L294 222L346 200L326 148Q316 120 296 112L242 94Q200 128 158 94Z'
    return (
      hanger(paint) +
      wallShadow(paint, outline) +
      path(outline, paint.flat(colour)) +
      path(
        'M116 196L106 222L54 200L74 148Q80 132 92 120Q112 152 116 196ZM284 196L294 222L346 200L326 148Q320 132 308 120Q288 152 284 196Z',
        css(colour, -7),
        'opacity=".7"',
      ) +
      folds(colour, 'M140 180Q152 250 140 312M262 170Q250 240 264 312M196 250Q206 286 198 320') +
      line('M158 94Q200 130 242 94', css(colour, -12), 8) +
      line('M158 94Q200 128 242 94', css(colour, 7), 4) +
      line(
        'M116 310Q200 320 284 310M62 192L108 212M338 192L292 212',
        css(colour, -15),
        1.3,
        'stroke-dasharray="4 3" opacity=".7"',
      ) +
      `<text x="200" y="186" font-size="17" letter-spacing="4" text-anchor="middle" font-family="Georgia,serif" fill="${colour[2] > 60 ? '#6d7f66' : '#e9e4d8'}">qing he</text>`
    )
  },

  trousers: (paint, colour) => {
    const outline =
      'M138 72H262Q272 130 284 200L304 326Q262 336 224 328L202 176L178 328Q138 336 96 326L116 200Q128 130 138 72Z'
    return (
      wallShadow(paint, outline) +
      path(outline, paint.flat(colour)) +
      path(
        'M202 176L178 328Q168 330 156 331Q180 240 186 150ZM202 176L224 328Q234 330 246 331Q222 240 214 150Z',
        css(colour, -10),
        'opacity=".6"',
      ) +
      folds(
        colour,
        'M148 130Q138 220 124 322M254 130Q264 220 278 322M160 170Q156 250 144 324M242 170Q246 250 258 324',
      ) +
      rect(136, 66, 128, 20, 4, css(colour, -5)) +
      line(
        'M200 86V168M148 92Q152 116 136 128M252 92Q248 116 264 128',
        css(colour, -19),
        1.7,
        'opacity=".7"',
      ) +
      line('M194 86Q206 94 216 132M206 86Q194 98 184 128', css(colour, 14), 3.6) +
      line('M160 66v20M240 66v20', css(colour, -16), 5, 'opacity=".7"')
    )
  },

  sneaker: (paint, colour) => {
    const upper = 'M60 262Q56 200 78 182Q108 170 138 186Q158 198 184 188Q222 214 268 232Q332 244 338 276H62Z'
    return (
      shadow(paint, 200, 140, 306) +
      path(
        'M56 268H340Q348 300 330 304H72Q54 304 56 268Z',
        paint.gradient([
          [0, '#fdfaf3'],
          [1, '#d9d0c0'],
        ]),
      ) +
      line('M60 290H338', '#b9ad9a', 2, 'opacity=".7"') +
      path(upper, paint.flat(colour)) +
      path('M290 236Q336 248 338 276H262Q264 246 290 236Z', css(colour, 7)) +
      path('M60 262Q56 206 76 184Q100 174 112 180Q96 224 104 276H62Z', css(colour, -12)) +
      path('M74 186Q108 164 142 186Q124 204 84 200Z', css(colour, -27)) +
      path('M150 182Q170 160 188 176L194 192Q170 204 156 196Z', css(colour, 6)) +
      [0, 1, 2, 3, 4]
        .map((at) => line(`M${168 + at * 19} ${196 + at * 10}l17 -15`, '#fffdf8', 5.4))
        .join('') +
      [0, 1, 2, 3, 4].map((at) => ellipse(166 + at * 19, 198 + at * 10, 2.3, 2.3, '#a59a89')).join('') +
      line(
        'M118 268Q138 228 206 244Q240 252 262 274',
        css(colour, -18),
        2,
        'stroke-dasharray="5 3" opacity=".7"',
      ) +
      path('M124 262Q156 236 214 250Q170 246 136 266Z', css([128, 22, 52])) +
      line('M76 190v-14', css(colour, -16), 6)
    )
  },

  backpack: (paint, colour) =>
    line('M170 92Q170 54 200 54Q230 54 230 92', css(colour, -8), 9) +
    shadow(paint, 200, 92) +
    line('M112 150Q84 210 104 286M288 150Q316 210 296 286', css(colour, -11), 13) +
    path(
      'M106 164Q108 82 200 80Q292 82 294 164V284Q294 310 266 310H134Q106 310 106 284Z',
      paint.round(colour),
    ) +
    path('M108 168Q112 84 200 82Q288 84 292 168Q200 196 108 168Z', css(colour, 6)) +
    line('M112 172Q200 200 288 172', css(colour, -19), 3) +
    rect(128, 214, 144, 82, 12, paint.round([colour[0], colour[1], colour[2] + 3])) +
    line('M130 232H270', css(brass), 2.4) +
    rect(250, 230, 5, 18, 2, css(brass, 6)) +
    [152, 248]
      .map((x) => rect(x - 6, 150, 12, 62, 2, css([28, 46, 40])) + rect(x - 8, 188, 16, 12, 2, css(brass)))
      .join('') +
    rect(184, 118, 32, 22, 3, css([28, 46, 40])) +
    path('M122 150Q128 104 168 94Q140 118 138 156Z', '#fff', 'opacity=".2"'),

  tote: (paint, colour) =>
    line('M150 168Q146 62 200 60Q254 62 250 168', css(colour, -15), 11) +
    shadow(paint, 200, 96) +
    path('M96 152H304L314 292Q316 310 298 310H102Q84 310 86 292Z', paint.flat(colour)) +
    line('M150 168Q146 70 200 68Q254 70 250 168', css(colour, 3), 10) +
    line('M96 164H304', css(colour, -15), 1.3, 'stroke-dasharray="4 3"') +
    [150, 250]
      .map((x) =>
        rect(x - 9, 160, 18, 20, 1, css(colour, -5), `stroke="${css(colour, -20)}" stroke-width="1"`),
      )
      .join('') +
    folds(colour, 'M122 190Q130 250 112 304M284 196Q276 250 292 304') +
    line(
      'M200 276V222M200 254Q182 250 178 232Q196 232 200 254ZM200 242Q218 238 222 218Q204 220 200 242Z',
      css([118, 26, colour[2] > 60 ? 38 : 78]),
      3,
    ) +
    `<text x="200" y="296" font-size="12" letter-spacing="5" text-anchor="middle" font-family="serif" fill="${colour[2] > 60 ? '#5f6d58' : '#f1ecdf'}">青禾生活馆</text>`,

  umbrella: (paint, colour) => {
    const ribs = [64, 118, 172, 228, 282, 336]
    const hem = ribs
      .slice(1)
      .map((x, at) => `Q${((ribs[at] ?? 0) + x) / 2} 186 ${x} 204`)
      .join('')
    return (
      shadow(paint, 206, 40) +
      line('M200 92V284Q200 308 220 308Q240 308 240 288', css(wood, -16), 8) +
      path(`M64 204Q74 78 200 70Q326 78 336 204${hem.replace(/Q[^Q]*$/, '')}Z`, 'none') +
      path(`M64 204${hem}Q326 80 200 70Q74 80 64 204Z`, paint.ball(colour)) +
      ribs
        .map((x, at) =>
          line(
            `M200 70Q${x + (200 - x) * 0.24} 104 ${x} 204`,
            css(colour, at < 3 ? 12 : -12),
            1.8,
            'opacity=".6"',
          ),
        )
        .join('') +
      line('M200 70V56', css(brass), 6) +
      path('M92 168Q110 104 168 88Q130 116 122 178Z', '#fff', 'opacity=".22"')
    )
  },
} satisfies Partial<Record<ShapeName, Draw>>
