import { glyphs } from './glyphs'
import { accent } from './icons'
import { css, ellipse, line, Paint, rect } from './paint'

const scale = 'M4.5 4.5h15v15h-15zM8 10.5a5.7 5.7 0 0 1 8 0M12 9l1.2 3'
const drop = 'M12 3.5c4 5 6 7.8 6 10.9a6 6 0 0 1-12 0C6 11.3 8 8.5 12 3.5zM6 14h12'
const dumbbell = 'M3 12h18M5.5 9v6M8.5 6.5v11M15.5 6.5v11M18.5 9v6'
const egg = 'M12 4c3.5 0 6 5 6 9.2a6 6 0 0 1-12 0C6 9 8.5 4 12 4zM9 14a3 3 0 0 0 3 3'

/** Line drawings on a field of 24 by 24, by the names that the scale's reports ask for. */
const metrics: Record<string, string> = {
  danbailiang: scale,
  bmi: glyphs.user,
  tizhi: drop,
  zhifang: drop,
  jiruo: dumbbell,
  jiruoliang: dumbbell,
  shuifeng: glyphs.drop,
  guzhong:
    'M8.5 8.5l7 7M8.5 8.5a2.3 2.3 0 1 0-3.8 1.6 2.3 2.3 0 0 0 2.2 3.8M8.5 8.5a2.3 2.3 0 0 0-1.6 5.4M15.5 15.5a2.3 2.3 0 1 0 3.8-1.6 2.3 2.3 0 0 0-2.2-3.8M15.5 15.5a2.3 2.3 0 0 0 1.6-5.4',
  jichudai:
    'M12.5 3.5c.5 4 5 5.5 5 10.7a5.5 5.5 0 0 1-11 0c0-2.6 1.5-3.6 2-5.7 1.3.6 2 1.6 2.2 2.8 1.6-2 2.2-4.6 1.8-7.8z',
  neizhi: glyphs.heart,
  pixia: glyphs.shield,
  dangbai: egg,
  shenti: glyphs.clock,
  feipang: glyphs.chart,
  tixing: glyphs.user,
}

const white = '#fff'
const signs: Record<string, [drawing: string, colour: string]> = {
  'bodyfatscale-icon': [scale, css(accent)],
  'bodyfatscale-calendar-icon': [glyphs.calendar, white],
  'bodyfatscale-share-icon': [glyphs.share, white],
  'bodyfatscale-share-block-icon': [glyphs.share, css(accent)],
  trend_tex: [glyphs.chart, white],
  trend_show: [glyphs.arrow, white],
}

/** How to stand on the scale: with both bare feet on the metal. */
function feet() {
  const paint = new Paint()
  const foot = (x: number) =>
    rect(x - 44, 60, 88, 180, 20, '#c9d1da') +
    ellipse(x, 128, 28, 44, '#f0c3a4') +
    ellipse(x, 196, 22, 30, '#f0c3a4') +
    [-22, -11, 0, 11, 22].map((toe) => ellipse(x + toe, 80 + Math.abs(toe) / 3, 6, 8, '#f0c3a4')).join('')
  return paint.svg(rect(20, 20, 360, 260, 48, paint.flat([212, 20, 92])) + foot(130) + foot(270), 400, 300)
}

/** The round button that leads to the scale. */
function weighButton() {
  const paint = new Paint()
  return paint.svg(
    ellipse(32, 32, 32, 32, '#fff') +
      ellipse(32, 32, 28, 28, css(accent)) +
      `<g transform="translate(16 16) scale(1.33)">${line(scale, white, 1.5)}</g>`,
    64,
    64,
  )
}

/** Stands on white cards and on a coloured head. */
function scaleSign() {
  const drawing = `<g transform="translate(6 6)">${line(scale, css(accent), 1.5)}</g>`
  return new Paint().svg(rect(0, 0, 36, 36, 10, white) + drawing, 36, 36)
}

/** A heart's beats on ruled paper. */
function heartStrip() {
  const paper = Array.from({ length: 28 }, (_, at) => `M${at * 20} 0V240M0 ${at * 20}H540`).join('')
  const beats = [0, 1, 2, 3].map(
    (at) => `M${at * 135} 132h30q10-22 20 0h14l6 12 12-86 12 112 8-38h12q10-26 21 0`,
  )
  return new Paint().svg(
    rect(0, 0, 540, 240, 0, '#fff7f5') + line(paper, '#f6d3cd', 1) + line(beats.join(''), '#2f3a45', 2.6),
    540,
    240,
  )
}

/** What the pages of the scales and their reports show. */
export function scalePicture(name: string) {
  if (name === 'popup-ces') return feet()
  if (name === 'weigh_btn') return weighButton()
  if (name === 'ecg') return heartStrip()
  if (name === 'icon_title') return scaleSign()
  const [, metric = ''] = /^report-(\w+)-icon$/.exec(name) ?? []
  const [drawing, colour] = signs[name] ?? [metrics[metric], css(accent)]
  return drawing && new Paint().svg(line(drawing, colour, 1.5), 24, 24)
}
