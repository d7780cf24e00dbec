/*
 * Makes the pictures for a tongue check from a name alone. tonguePicture tries titles, organs, the
 * wheel, the ring and the acupoints in turn, and what is left falls through to a drawing of the
 * tongue. The helpers return markup strings, and the shared colours are hue, saturation and
 * lightness triples from which the shades are derived.
 */
import { accent } from './icons'
import { css, ellipse, line, Paint, path, rect, sans, serif, type Colour } from './paint'

const lip: Colour = [4, 52, 62]
const flesh: Colour = [4, 62, 74]
const organ: Colour = [6, 50, 60]
const skin: Colour = [24, 62, 84]

/**
 * Centred both ways, so callers give the middle of the words and not their baseline.
 */
const text = (words: string, x: number, y: number, size: number, colour: string, font = sans) =>
  `<text x="${x}" y="${y}" ${font} font-size="${size}" text-anchor="middle" dominant-baseline="central" fill="${colour}">${words}</text>`

/**
 * Lips, dark cavity and teeth, from back to front. Both views of the tongue begin with it and
 * paint over it.
 */
const mouth = (paint: Paint) =>
  ellipse(200, 178, 128, 104, paint.ball(lip)) +
  ellipse(200, 182, 100, 76, '#5a1f22') +
  path('M118 152Q200 96 282 152Q200 138 118 152Z', '#fffaf2')

/** Stretched out, as its upper side is looked at. */
const upperSide = (paint: Paint) =>
  mouth(paint) +
  path(
    'M126 190C132 160 268 160 274 190C282 262 254 340 200 340S118 262 126 190Z',
    paint.gradient([
      [0, css(flesh, -8)],
      [0.6, css(flesh)],
      [1, css(flesh, 6)],
    ]),
  ) +
  ellipse(200, 236, 44, 62, '#fff', 'opacity=".22"') +
  line('M200 190V300', css(flesh, -14), 4, 'opacity=".7"')

/** Lifted to the teeth, with the veins below it. */
const underside = (paint: Paint) =>
  mouth(paint) +
  path('M124 240C116 176 150 140 200 140S284 176 276 240Q238 262 200 262T124 240Z', paint.flat(flesh)) +
  line('M200 154V252', css(flesh, -12), 7) +
  line('M176 166Q158 200 166 246M224 166Q242 200 234 246', css([268, 30, 52]), 5, 'opacity=".75"')

/**
 * Lungs and kidneys hold two outlines in one path string, so a single fill covers both halves.
 */
const organs: Record<string, string> = {
  heart:
    'M200 320C90 250 96 140 152 124C178 118 194 132 200 150C206 132 222 118 248 124C304 140 310 250 200 320Z',
  liver:
    'M76 190C100 118 300 108 330 156C338 190 270 214 224 232C180 250 130 296 96 270C76 250 70 214 76 190Z',
  pancreas:
    'M80 232C92 178 150 196 190 182S290 140 326 166C336 196 290 212 250 220S150 268 112 270C90 270 78 252 80 232Z',
  lungs:
    'M188 110V210C188 280 150 310 104 304C74 296 84 170 132 132Q166 108 188 150M212 110V210C212 280 250 310 296 304C326 296 316 170 268 132Q234 108 212 150',
  kidneys:
    'M160 130C100 116 78 180 88 236C98 286 156 286 164 246C168 222 142 212 146 190S190 144 160 130ZM240 130C300 116 322 180 312 236C302 286 244 286 236 246C232 222 258 212 254 190S210 144 240 130Z',
}

/**
 * The order matters: a term's position times 15 degrees is its place on the wheel, clockwise from
 * the top, and 24 terms close the circle.
 */
const terms =
  '立春 雨水 惊蛰 春分 清明 谷雨 立夏 小满 芒种 夏至 小暑 大暑 立秋 处暑 白露 秋分 寒露 霜降 立冬 小雪 大雪 冬至 小寒 大寒'

function termWheel() {
  const names = terms.split(' ').map((name, at) => {
    const turned = `transform="rotate(${at * 15} 200 200)"`
    return `<g ${turned}>${rect(199, 12, 2, 12, 0, css(accent))}${text(name, 200, 44, 17, '#5b4a42', serif)}</g>`
  })
  const seasons = ['春', '夏', '秋', '冬'].map((name, at) => {
    // Sine for x and minus cosine for y also count clockwise from the top. 春 at 45 degrees lands
    // near 255, 145, in the quadrant of the first six terms (0 to 75 degrees), and stays upright
    // because it is moved, not rotated.
    const angle = ((at * 90 + 45) * Math.PI) / 180
    return text(name, 200 + 78 * Math.sin(angle), 200 - 78 * Math.cos(angle), 34, css(accent), serif)
  })
  return (
    ellipse(200, 200, 192, 192, '#fbf1e6') +
    ellipse(200, 200, 132, 132, '#fff') +
    names.join('') +
    seasons.join('') +
    line('M200 84V316M84 200H316', '#eadccd', 2)
  )
}

const titles: Record<string, string> = { physique: '体质分析', health: '健康分析', suggest: '调理建议' }

function title(words: string) {
  const mark = css(accent)
  return new Paint().svg(
    line('M40 40H100M260 40H320', mark, 2, 'opacity=".4"') +
      ellipse(112, 40, 5, 5, mark) +
      ellipse(248, 40, 5, 5, mark) +
      text(words, 180, 40, 28, '#3a2c28', serif),
    360,
    80,
  )
}

/** A place on the forearm or the shin, with its name. */
const acupoint = (paint: Paint, name: string) =>
  rect(0, 0, 400, 300, 0, '#fdf4ee') +
  path('M-10 96Q140 60 270 92T410 110V200Q300 226 190 206T-10 214Z', paint.flat(skin)) +
  ellipse(220, 148, 22, 22, css(accent), 'opacity=".25"') +
  ellipse(220, 148, 9, 9, css(accent)) +
  text(name, 220, 252, 30, '#5b4a42', serif)

/** What the tongue check shows: how to hold the tongue, organs, acupoints, titles. */
export function tonguePicture(name: string) {
  const paint = new Paint()
  // The suffix is optional: 'health-title' and 'health' find the same title, just as
  // 'heartAnatomy' and 'heart' find the same organ below.
  const words = titles[name.replace(/-title$/, '')]
  if (words) return title(words)
  const shape = organs[name.replace(/Anatomy$/, '')]
  if (shape) return paint.svg(ellipse(200, 200, 180, 180, '#fdf1ed') + path(shape, paint.ball(organ)))
  if (name === 'solarTermWheel') return paint.svg(termWheel())
  if (name === 'shoot')
    return paint.svg(
      ellipse(200, 200, 180, 180, 'none', 'stroke="#fff" stroke-width="16"') +
        ellipse(200, 200, 148, 148, '#fff'),
    )
  // The prefix is six characters long; what follows it is drawn as the label.
  if (name.startsWith('point-')) return paint.svg(acupoint(paint, name.slice(6)), 400, 300)
  // An unknown name ends here too and gets the upper side on a tinted ground. 'tongueDiagnosis'
  // gets the same tongue with nothing behind it.
  const ground = name === 'tongueDiagnosis' ? '' : rect(0, 0, 400, 400, 28, '#fdeee8')
  return paint.svg(ground + (name === 'sublingual' ? underside(paint) : upperSide(paint)))
}
