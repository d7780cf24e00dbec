import type { ShapeName, ToneName } from './names'
import { tones } from './names'
import { css, ellipse, Paint, rect, sans } from './paint'
import type { Colour } from './paint'
import { shapes } from './shapes'
import { categoryPicture } from './studio'

type Thing = [shape: ShapeName, tone: ToneName, x: number, y: number, scale: number]

interface Banner {
  width: number
  height: number
  /** Colour of the wall. */
  wall: Colour
  title: string
  words: string
  /** On a button below the words. */
  button?: string
  /** Where the thing's 400 x 400 box begins, and its size. */
  things: Thing[]
}

const banners: Record<string, Banner> = {
  tea: {
    width: 702,
    height: 320,
    wall: [120, 20, 86],
    title: '春茶已到',
    words: '明前龙井 · 洞庭碧螺春',
    button: '去尝鲜',
    things: [
      ['tin', 'sage', 330, -28, 0.86],
      ['teacup', 'cream', 480, 62, 0.64],
    ],
  },
  kitchen: {
    width: 702,
    height: 320,
    wall: [20, 34, 88],
    title: '好好做饭',
    words: '铸铁炖锅与手工餐具',
    button: '看厨房',
    things: [
      ['casserole', 'berry', 318, -40, 0.88],
      ['bowl', 'cream', 500, 70, 0.6],
    ],
  },
  skin: {
    width: 702,
    height: 320,
    wall: [32, 44, 88],
    title: '换季好好护肤',
    words: '温和成分，敏感肌也能用',
    button: '看护肤',
    things: [
      ['serum', 'amber', 330, -22, 0.84],
      ['cream', 'sand', 480, 46, 0.68],
    ],
  },
  fruit: {
    width: 343,
    height: 200,
    wall: [36, 52, 88],
    title: '产地鲜果',
    words: '现摘现发',
    things: [['fruit', 'amber', 150, -16, 0.52]],
  },
  home: {
    width: 343,
    height: 200,
    wall: [210, 26, 89],
    title: '居家小物',
    words: '第二件半价',
    things: [['lamp', 'cream', 152, -18, 0.52]],
  },
  member: {
    width: 702,
    height: 180,
    wall: [38, 44, 87],
    title: '会员日',
    words: '每月 8 日，全场会员价再减',
    things: [['backpack', 'moss', 470, -40, 0.56]],
  },
}

function bannerPicture({ width, height, wall, title, words, button, things }: Banner) {
  const paint = new Paint()
  const ground = paint.gradient(
    [
      [0, css(wall, 4)],
      [1, css(wall, -6)],
    ],
    'x2="1" y2="1"',
  )
  const isWide = width > 500
  const left = isWide ? 44 : 24
  const size = isWide ? 46 : 28
  const middle = height / 2 - (button ? 34 : 4)
  const dark = css([wall[0], 30, 22])
  const text = (y: number, fontSize: number, content: string, more = '') =>
    `<text x="${left}" y="${y}" ${sans} font-size="${fontSize}" fill="${dark}" ${more}>${content}</text>`
  const pill = button
    ? rect(left, middle + 62, 132, 46, 23, dark) +
      text(middle + 93, 22, button, `style="fill:#fff" dx="66" text-anchor="middle"`)
    : ''
  const pictured = things.map(
    ([shape, tone, x, y, scale]) =>
      `<g transform="translate(${x} ${y}) scale(${scale})">${shapes[shape](paint, tones[tone])}</g>`,
  )
  return paint.svg(
    rect(0, 0, width, height, 0, ground) +
      ellipse(width * 0.74, height * 1.02, width * 0.36, height * 0.62, css(wall, 6, 0.7)) +
      pictured.join('') +
      text(middle, size, title, 'font-weight="600"') +
      text(middle + size * 0.86, size * 0.5, words, 'opacity=".7"') +
      pill,
    width,
    height,
  )
}

/** The sign for everything: four tiles. */
function allPicture() {
  const paint = new Paint()
  const tile = (x: number, y: number, fill: string) => rect(x, y, 84, 84, 22, fill)
  return paint.svg(
    ellipse(200, 200, 196, 196, css([220, 22, 92])) +
      tile(108, 108, css([4, 70, 62])) +
      tile(208, 108, css([38, 80, 62])) +
      tile(108, 208, css([158, 40, 54])) +
      tile(208, 208, css([214, 56, 64])),
  )
}

/** A page's ground: a colour that fades into the page's own. */
function groundPicture() {
  const paint = new Paint()
  const fade = paint.gradient([
    [0, '#dfe9dd'],
    [1, '#f5f6f8'],
  ])
  return paint.svg(rect(0, 0, 750, 640, 0, fade), 750, 640)
}

/** The pictures that decorated pages name: `/static/diy/banner/tea.svg`, `/static/diy/icon/tin-sage.svg`. */
export function decorationPicture(path: string) {
  const [, kind, name = ''] = /^\/static\/diy\/(\w+)\/([\w-]+)\.\w+$/.exec(path) ?? []
  if (kind === 'ground') return groundPicture()
  if (kind === 'banner' && banners[name]) return bannerPicture(banners[name])
  if (kind !== 'icon') return undefined
  const [shape, tone] = name.split('-')
  return name === 'all' ? allPicture() : categoryPicture(shape as ShapeName, tone as ToneName)
}
