import { glyphs, type GlyphName } from './glyphs'
import { css, ellipse, line, Paint, path, rect, sans, type Colour } from './paint'
import { person } from './portraits'

const pink: Colour = [342, 100, 67]
const grey: Colour = [212, 8, 52]

/** Where photos were taken: drawn behind whoever stands in them, on a field of 600 by 800. */
const places: ((paint: Paint) => string)[] = [
  // The sea in the evening.
  (paint) =>
    rect(
      0,
      0,
      600,
      800,
      0,
      paint.gradient([
        [0, '#f7c9a4'],
        [0.55, '#f9e3c4'],
        [1, '#f6efe0'],
      ]),
    ) +
    ellipse(430, 300, 56, 56, '#fff3d6') +
    rect(
      0,
      400,
      600,
      400,
      0,
      paint.gradient([
        [0, '#86b7c6'],
        [1, '#4f8ea6'],
      ]),
    ) +
    line('M40 460H220M300 500H520M80 560H260', '#ffffff', 5, 'opacity=".35"'),
  // Mountains.
  (paint) =>
    rect(
      0,
      0,
      600,
      800,
      0,
      paint.gradient([
        [0, '#a9d0e8'],
        [1, '#eaf4f5'],
      ]),
    ) +
    path('M0 480L150 240L270 420L400 200L600 470V800H0Z', '#8fb0a4') +
    path('M0 560Q170 420 340 540T600 500V800H0Z', '#5f8f6e') +
    path('M0 660Q220 560 600 640V800H0Z', '#4b7a58'),
  // A café.
  (paint) =>
    rect(
      0,
      0,
      600,
      800,
      0,
      paint.gradient([
        [0, '#e9d6bf'],
        [1, '#d8bd9d'],
      ]),
    ) +
    rect(60, 90, 220, 300, 12, '#fdf6e6') +
    line('M170 90V390M60 240H280', '#b08a62', 8) +
    line('M440 0V130', '#6b4d36', 5) +
    path('M380 200Q386 130 440 130Q494 130 500 200Z', '#c8694a') +
    ellipse(440, 206, 90, 60, paint.glow([44, 100, 82])) +
    rect(0, 610, 600, 190, 0, '#9a6b45'),
  // A park in spring.
  (paint) =>
    rect(
      0,
      0,
      600,
      800,
      0,
      paint.gradient([
        [0, '#cfe8f3'],
        [1, '#f5f8ea'],
      ]),
    ) +
    rect(110, 260, 26, 300, 8, '#8b6a50') +
    rect(470, 300, 22, 260, 8, '#8b6a50') +
    ellipse(122, 210, 130, 120, '#f3b6c6') +
    ellipse(60, 270, 90, 80, '#f7cbd6') +
    ellipse(482, 250, 110, 110, '#f0a9bd') +
    path('M0 540Q300 480 600 540V800H0Z', '#8dbb79'),
]

/** "photo-201-2": the member 201 at the second place. */
function photo(seed: number, place: number) {
  const paint = new Paint()
  const behind = places[place % places.length]?.(paint) ?? ''
  const { face } = person(paint, seed)
  return paint.svg(`${behind}<g transform="translate(10 190) scale(2.9)">${face}</g>`, 600, 800)
}

/** "meeting-201-2": the member 201 and the one after them at the second place. */
function meeting(seed: number, place: number) {
  const paint = new Paint()
  const behind = places[place % places.length]?.(paint) ?? ''
  const stand = (who: number, x: number) =>
    `<g transform="translate(${x} 66) scale(1.7)">${person(paint, who).face}</g>`
  return paint.svg(
    `<g transform="translate(0 -230)">${behind}</g>${stand(seed, 30)}${stand(seed + 1, 230)}`,
    600,
    400,
  )
}

function banner() {
  const paint = new Paint()
  const ground = paint.gradient(
    [
      [0, '#ffd9e4'],
      [1, '#ffb3c8'],
    ],
    'x2="1" y2="1"',
  )
  const words = (y: number, size: number, text: string, weight = 400) =>
    `<text x="52" y="${y}" ${sans} font-size="${size}" font-weight="${weight}" fill="#8f2148">${text}</text>`
  const stand = (seed: number, x: number) =>
    `<g transform="translate(${x} 96) scale(1.18)">${person(paint, seed).face}</g>`
  return paint.svg(
    rect(0, 0, 750, 340, 0, ground) +
      ellipse(560, 190, 190, 190, '#fff', 'opacity=".28"') +
      heart(556, 70, 3, css(pink)) +
      stand(204, 360) +
      stand(205, 530) +
      words(140, 44, '周末见个面', 700) +
      words(192, 24, '线下活动报名中'),
    750,
    340,
  )
}

const heart = (x: number, y: number, size: number, colour: string) =>
  path(
    'M0 8C-14 -2 -10 -12 -4 -12Q-1 -12 0 -8Q1 -12 4 -12C10 -12 14 -2 0 8Z',
    colour,
    `transform="translate(${x} ${y}) scale(${size})"`,
  )

/** Around the avatars of a level. */
function frame(colour: Colour) {
  const paint = new Paint()
  const ring = paint.gradient(
    [
      [0, css(colour, 22)],
      [0.5, css(colour)],
      [1, css(colour, 14)],
    ],
    'x2="1" y2="1"',
  )
  return paint.svg(
    `<circle cx="100" cy="100" r="83" fill="none" stroke="${ring}" stroke-width="12"/>` +
      `<circle cx="100" cy="100" r="91" fill="none" stroke="${css(colour, 26)}" stroke-width="2"/>` +
      heart(100, 20, 1.7, css(colour, -6)) +
      heart(44, 164, 1.1, css(colour, 4)) +
      heart(156, 164, 1.1, css(colour, 4)),
    200,
    200,
  )
}

const glyph = (name: GlyphName, size: number, colour: string, strokeWidth: number) =>
  `<g transform="translate(${100 - size / 2} ${100 - size / 2}) scale(${size / 24})">${line(glyphs[name], colour, strokeWidth)}</g>`

function entry(name: GlyphName, colour: Colour) {
  const paint = new Paint()
  const ground = paint.gradient(
    [
      [0, css(colour, 12)],
      [1, css(colour, -4)],
    ],
    'x2="1" y2="1"',
  )
  return paint.svg(ellipse(100, 100, 96, 96, ground) + glyph(name, 96, '#fff', 1.7), 200, 200)
}

function tab(name: GlyphName, isChosen: boolean) {
  return new Paint().svg(glyph(name, 160, css(isChosen ? pink : grey), 1.6), 200, 200)
}

const tabGlyphs: Record<string, GlyphName> = { home: 'home', speed: 'heart', dynmics: 'bell', user: 'user' }

const pictures: Record<string, () => string> = {
  sarvelle_speed: () => entry('book', [28, 92, 64]),
  sarvelle_active: () => entry('calendar', [262, 66, 70]),
  sarvelle_dunmics: () => entry('camera', [204, 78, 62]),
  sarvelle_wall: () => entry('heart', pink),
  sarvelle_title: () =>
    new Paint().svg(
      heart(18, 25, 1.1, css(pink)) +
        `<text x="38" y="32" ${sans} font-size="24" font-weight="700" fill="${css(pink, -8)}">遇见良缘</text>`,
      140,
      44,
    ),
  sarvelle_tab: () => new Paint().svg(line('M6 8Q40 20 74 6', css(pink), 6), 80, 20),
  membership_icon: () =>
    new Paint().svg(
      path('M5 17L2.6 6.4L8 10L12 3.6L16 10L21.4 6.4L19 17ZM5 18.6H19V21H5Z', '#d08a1d'),
      24,
      24,
    ),
  banner,
  membership_card_background: () => {
    const paint = new Paint()
    const ground = paint.gradient(
      [
        [0, '#4b2437'],
        [1, '#8f2f55'],
      ],
      'x2="1" y2="1"',
    )
    const hearts = heart(610, 96, 6, css(pink)) + heart(660, 40, 2.4, css(pink, 14))
    return paint.svg(rect(0, 0, 702, 160, 0, ground) + `<g opacity=".35">${hearts}</g>`, 702, 160)
  },
  gift_pack_background: () => {
    const paint = new Paint()
    const ground = paint.gradient([
      [0, '#fff3ec'],
      [1, '#ffe0e8'],
    ])
    return paint.svg(
      rect(0, 0, 320, 400, 0, ground) + ellipse(290, 20, 90, 90, '#fff', 'opacity=".6"'),
      320,
      400,
    )
  },
  speech_bubble: () =>
    new Paint().svg(
      path('M22 2H178Q198 2 198 22V34Q198 54 178 54H60L44 68L40 54H22Q2 54 2 34V22Q2 2 22 2Z', '#ffe3bd'),
      200,
      70,
    ),
  customer_service: () => {
    const paint = new Paint()
    const ground = paint.gradient([
      [0, css(pink, 12)],
      [1, css(pink, -4)],
    ])
    const words = `<text x="100" y="150" ${sans} font-size="34" font-weight="600" text-anchor="middle" fill="#fff">客服</text>`
    const sign = `<g transform="translate(58 30) scale(3.5)">${line(glyphs.message, '#fff', 1.8)}</g>`
    return paint.svg(ellipse(100, 100, 96, 96, ground) + sign + words, 200, 200)
  },
  'frame-2': () => frame([26, 92, 62]),
  'frame-3': () => frame(pink),
}

/** The dating community's own pictures; the rest is drawn as everywhere. */
export function datingPicture(name: string) {
  const [, seed, place] = /^photo-(\d+)-(\d+)$/.exec(name) ?? []
  if (seed) return photo(Number(seed), Number(place))
  const [, who, where] = /^meeting-(\d+)-(\d+)$/.exec(name) ?? []
  if (who) return meeting(Number(who), Number(where))
  const [, right = ''] = /^right-(\w+)$/.exec(name) ?? []
  if (right in glyphs) return entry(right as GlyphName, [26, 78, 62])
  const [, tabName = '', state] = /^sarvelle_tab_(\w+)_(nor|sel)$/.exec(name) ?? []
  const tabGlyph = tabGlyphs[tabName]
  return tabGlyph ? tab(tabGlyph, state === 'sel') : pictures[name]?.()
}
