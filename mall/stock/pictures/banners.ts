import { css, ellipse, Paint, path, rect, sans, serif, type Colour } from './paint'
import { pickBy } from './icons'
import { tones, type ShapeName, type ToneName } from './names'
import { shapes } from './shapes'

interface Banner {
  headline: string
  words: string
  ground: Colour
  goods: [[ShapeName, ToneName], [ShapeName, ToneName], [ShapeName, ToneName]]
}

const banners: Record<string, Banner> = {
  tea: {
    headline: '春茶上新',
    words: '明前头采 · 满 199 减 30',
    ground: [110, 24, 83],
    goods: [
      ['teapot', 'cream'],
      ['tin', 'sage'],
      ['teacup', 'jade'],
    ],
  },
  kitchen: {
    headline: '厨房焕新季',
    words: '一锅一碗，都是日常',
    ground: [22, 46, 86],
    goods: [
      ['casserole', 'berry'],
      ['jar', 'sand'],
      ['bowl', 'cream'],
    ],
  },
  skin: {
    headline: '换季养肤',
    words: '精简护肤 · 两件 88 折',
    ground: [350, 46, 90],
    goods: [
      ['serum', 'amber'],
      ['pump', 'sand'],
      ['cream', 'rose'],
    ],
  },
  fruit: {
    headline: '产地鲜果',
    words: '当天采摘，次日发出',
    ground: [42, 74, 84],
    goods: [
      ['fruit', 'amber'],
      ['honey', 'amber'],
      ['fruit', 'berry'],
    ],
  },
  home: {
    headline: '把家点亮',
    words: '灯具香氛 · 低至 79 元',
    ground: [36, 36, 84],
    goods: [
      ['lamp', 'cream'],
      ['plant', 'clay'],
      ['candle', 'cream'],
    ],
  },
  clothes: {
    headline: '亚麻的夏天',
    words: '透气不闷汗 · 新客减 20',
    ground: [205, 32, 86],
    goods: [
      ['shirt', 'mist'],
      ['sneaker', 'white'],
      ['tote', 'cream'],
    ],
  },
  food: {
    headline: '好好吃饭',
    words: '新米坚果 · 产地直发',
    ground: [34, 52, 84],
    goods: [
      ['rice', 'cream'],
      ['pouch', 'clay'],
      ['noodles', 'sand'],
    ],
  },
  meals: {
    headline: '大牌点餐',
    words: '外卖到家 · 到店自取',
    ground: [28, 68, 86],
    goods: [
      ['plate', 'amber'],
      ['mug', 'sand'],
      ['noodles', 'cream'],
    ],
  },
  desk: {
    headline: '书桌小物',
    words: '写字，听歌，发一会儿呆',
    ground: [218, 26, 86],
    goods: [
      ['headphones', 'cream'],
      ['notebook', 'ink'],
      ['mug', 'mist'],
    ],
  },
  outdoor: {
    headline: '去野餐吧',
    words: '周末好天气 · 全场包邮',
    ground: [96, 34, 83],
    goods: [
      ['basket', 'walnut'],
      ['thermos', 'sage'],
      ['towels', 'berry'],
    ],
  },
  coupon: {
    headline: '领券中心',
    words: '每天十点，先到先得',
    ground: [8, 78, 87],
    goods: [
      ['pouch', 'rose'],
      ['tin', 'clay'],
      ['candle', 'cream'],
    ],
  },
  group: {
    headline: '好友拼团',
    words: '叫上朋友，一起省一半',
    ground: [20, 84, 86],
    goods: [
      ['mug', 'clay'],
      ['towels', 'sage'],
      ['mug', 'cream'],
    ],
  },
  seckill: {
    headline: '限时秒杀',
    words: '今晚八点 · 低至 5 折',
    ground: [354, 70, 88],
    goods: [
      ['thermos', 'rose'],
      ['headphones', 'cream'],
      ['charger', 'lavender'],
    ],
  },
  points: {
    headline: '积分当钱花',
    words: '签到、评价都能攒积分',
    ground: [44, 82, 84],
    goods: [
      ['umbrella', 'clay'],
      ['mug', 'cream'],
      ['tote', 'cream'],
    ],
  },
  member: {
    headline: '会员日',
    words: '黄金会员 95 折 · 双倍积分',
    ground: [34, 40, 80],
    goods: [
      ['teapot', 'clay'],
      ['vase', 'white'],
      ['tin', 'amber'],
    ],
  },
  draw: {
    headline: '新春锦鲤抽奖',
    words: '凑满两百件，达标即开奖',
    ground: [4, 70, 86],
    goods: [
      ['tin', 'berry'],
      ['fruit', 'amber'],
      ['pouch', 'lemon'],
    ],
  },
  tickets: {
    headline: '积分抽现金',
    words: '积分换抽奖券，一张抽一次',
    ground: [36, 84, 85],
    goods: [
      ['tin', 'amber'],
      ['pouch', 'rose'],
      ['candle', 'cream'],
    ],
  },
  seeds: {
    headline: '一起种下能量',
    words: '每笔订单都为能量池浇水',
    ground: [110, 34, 84],
    goods: [
      ['plant', 'clay'],
      ['plant', 'white'],
      ['fruit', 'amber'],
    ],
  },
  workshop: {
    headline: '到店体验',
    words: '手冲咖啡 · 花艺 · 新品试吃',
    ground: [28, 34, 84],
    goods: [
      ['teapot', 'cream'],
      ['plant', 'clay'],
      ['mug', 'sage'],
    ],
  },
  therapy: {
    headline: '理疗次卡',
    words: '一次买好，随时到店放松',
    ground: [150, 26, 84],
    goods: [
      ['diffuser', 'sage'],
      ['towels', 'mist'],
      ['candle', 'cream'],
    ],
  },
  partner: {
    headline: '和我们一起开店',
    words: '留下联系方式，我们尽快回复',
    ground: [200, 30, 85],
    goods: [
      ['lamp', 'cream'],
      ['basket', 'walnut'],
      ['vase', 'white'],
    ],
  },
  feast: {
    headline: '喜事，交给我们',
    words: '婚礼 · 寿宴 · 满月宴，一站策划',
    ground: [348, 70, 88],
    goods: [
      ['vase', 'white'],
      ['candle', 'rose'],
      ['tin', 'berry'],
    ],
  },
  invite: {
    headline: '邀请有礼',
    words: '每邀一位好友，得 10 元红包',
    ground: [352, 64, 89],
    goods: [
      ['pouch', 'lemon'],
      ['plant', 'white'],
      ['towels', 'rose'],
    ],
  },
  packet: {
    headline: '新年红包',
    words: '点开就有，直接存进余额',
    ground: [8, 78, 88],
    goods: [
      ['pouch', 'lemon'],
      ['plant', 'white'],
      ['towels', 'rose'],
    ],
  },
}

function stand([shape, tone]: [ShapeName, ToneName], x: number, ground: number, scale: number, paint: Paint) {
  return `<g transform="translate(${x - 200 * scale} ${ground - 310 * scale}) scale(${scale})">${shapes[shape](paint, tones[tone])}</g>`
}

const wide = {
  width: 750,
  height: 340,
  floor: 292,
  goods: [
    [604, 0.72],
    [470, 0.56],
    [676, 0.44],
  ],
  text: [48, 138, 52],
} as const

/** Width and height, where the goods stand, and how large the headline is. */
const layouts = {
  /** With a button: for pictures that lead somewhere. */
  '': wide,
  plain: wide,
  /** For the carousels of add-ons' homes, by the height that they have there. */
  low: { ...wide, height: 320, floor: 276, text: [48, 130, 50] },
  high: { ...wide, height: 448, floor: 390, text: [48, 182, 56] },
  /** For the hall of all bargains. */
  hall: { ...wide, height: 385, floor: 333, text: [48, 156, 54] },
  tile: {
    width: 360,
    height: 360,
    floor: 330,
    goods: [
      [232, 0.58],
      [104, 0.44],
      [310, 0.34],
    ],
    text: [28, 66, 36],
  },
  strip: {
    width: 750,
    height: 180,
    floor: 166,
    goods: [
      [630, 0.4],
      [540, 0.32],
      [700, 0.26],
    ],
    text: [40, 80, 38],
  },
  tall: {
    width: 360,
    height: 480,
    floor: 436,
    goods: [
      [222, 0.74],
      [92, 0.52],
      [306, 0.42],
    ],
    text: [32, 80, 42],
  },
} as const
export type BannerLayout = keyof typeof layouts

/** A campaign's picture; a name that has none of its own gets one of the others. */
export function bannerPicture(name: string, layout: BannerLayout) {
  const banner = banners[name] ?? pickBy(name, Object.values(banners)) ?? banners.tea
  const { width, height, floor, goods, text } = layouts[layout]
  const [x, y, size] = text
  const { ground, headline, words } = banner as Banner
  const paint = new Paint()
  const ink = css([ground[0], 34, 24])
  const [first, second, third] = goods
  const [main, left, right] = (banner as Banner).goods
  return paint.svg(
    rect(
      0,
      0,
      width,
      height,
      0,
      paint.gradient(
        [
          [0, css(ground, 6)],
          [1, css(ground, -5)],
        ],
        'x2="1" y2=".6"',
      ),
    ) +
      ellipse(first[0], floor - height * 0.3, height * 0.5, height * 0.5, '#fff', 'opacity=".34"') +
      path(
        `M0 ${floor - 18}Q${width * 0.5} ${floor - 42} ${width} ${floor - 26}V${height}H0Z`,
        css(ground, -9),
        'opacity=".55"',
      ) +
      stand(left, second[0], floor - 6, second[1], paint) +
      stand(main, first[0], floor, first[1], paint) +
      stand(right, third[0], floor + 8, third[1], paint) +
      `<text x="${x}" y="${y}" ${serif} font-weight="700" font-size="${size}" letter-spacing="2" fill="${ink}">${headline}</text>` +
      `<text x="${x + 2}" y="${y + size * 0.82}" ${sans} font-size="${size * 0.42}" fill="${ink}" opacity=".78">${words}</text>` +
      (layout === '' || layout === 'low'
        ? rect(x, y + 76, 124, 40, 20, css([ground[0], 50, 36])) +
          `<text x="${x + 62}" y="${y + 102}" ${sans} font-size="18" text-anchor="middle" fill="#fff">去看看 ›</text>`
        : ''),
    width,
    height,
  )
}
