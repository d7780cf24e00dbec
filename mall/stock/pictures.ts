import { formatAddress } from '@/platform/pages/address'
import { usualAddress } from '../engine'
import { bannerPicture, type BannerLayout } from './pictures/banners'
import { certificatePicture, idCardPicture } from './pictures/certificates'
import { chatPicture } from './pictures/chat'
import { datingPicture } from './pictures/dating'
import { farmPicture } from './pictures/farm'
import { cinemaSign, filmPicture } from './pictures/films'
import { glyphFor, type GlyphName } from './pictures/glyphs'
import {
  brandSign,
  emptyPicture,
  entryIcon,
  headIcon,
  lineIcon,
  payIcon,
  pickBy,
  statusPicture,
  voucherPicture,
} from './pictures/icons'
import { shapeNames, tones, type ShapeName, type ToneName } from './pictures/names'
import { portrait } from './pictures/portraits'
import { radarPicture } from './pictures/radar'
import { roomPicture } from './pictures/rooms'
import { scalePicture } from './pictures/scale'
import {
  branchPicture,
  buttonPicture,
  codePicture,
  couponPaper,
  groundPicture,
  memberCard,
  logoPicture,
  medalPicture,
  pageGround,
  paleGround,
  pointerPicture,
  shopFront,
  stampPicture,
  wavePicture,
} from './pictures/scenes'
import { categoryPicture, goodsPicture, type View } from './pictures/studio'
import { tonguePicture } from './pictures/tongue'
import { versionPicture } from './pictures/version'
import { winePicture } from './pictures/wine'
import { products } from './goods/products'
import { localShopName } from './shops/localShops'
import { chainOf } from './shops/stores'

const isShape = (word: string): word is ShapeName => shapeNames.some((name) => name === word)
const isTone = (word: string): word is ToneName => word in tones

/** "mug-mist-scene": a goods, its colour and how it is seen. */
function readGoods(name: string): { shape: ShapeName; tone: ToneName; view: View } | undefined {
  const [shape = '', tone = '', view = ''] = name.split('-')
  if (!isShape(shape) || !isTone(tone)) return undefined
  return { shape, tone, view: view === 'scene' || view === 'close' ? view : '' }
}

const bannerLayouts: BannerLayout[] = ['plain', 'low', 'high', 'hall', 'tile', 'strip', 'tall']

function readBanner(name: string) {
  const layout = bannerLayouts.find((one) => name.endsWith(`-${one}`))
  return bannerPicture(layout ? name.slice(0, -layout.length - 1) : name, layout ?? '')
}

function anyGoods(name: string) {
  const { shape, tone } = pickBy(name, products) ?? { shape: 'tin', tone: 'sage' }
  return goodsPicture(shape, tone, '')
}

function seedOf(name: string) {
  return Number(/\d+/.exec(name)?.[0] ?? name.length)
}

/** Pictures whose names tell too little, by folder and name. */
const single: Record<string, () => string | undefined> = {
  'BlindBox/notice': () => headIcon('bell'),
  'BlindBoxs/notice': () => headIcon('bell'),
  'GroupData/superior': () => headIcon('team'),
  'HuifuPay/big': () => certificatePicture('remittance'),
  'LuckyGroup/daifahuo': () => headIcon('team'),
  'MembersCard/unselect': () => lineIcon('ring', false),
  'Store/cart': () => lineIcon('cart', true),
  'Subscribe/title_bg': paleGround,
  'WaterPurifier/bleDev': () => goodsPicture('purifier', 'white', ''),
  'business-card/card': () => headIcon('card'),
  'business-card/goods': () => entryIcon('bag'),
  'rebate/title_bg': paleGround,
}

const signOf = (storeId: number) => localShopName(storeId) ?? chainOf(storeId)

/** Folders whose pictures the mall's own data names. */
const folders: Record<string, (name: string) => string | undefined> = {
  goods: (name) => {
    const goods = readGoods(name)
    return goods ? goodsPicture(goods.shape, goods.tone, goods.view) : anyGoods(name)
  },
  category: (name) => {
    const goods = readGoods(name)
    return goods && categoryPicture(goods.shape, goods.tone)
  },
  icon: (name) => {
    const goods = readGoods(name)
    return goods ? categoryPicture(goods.shape, goods.tone) : entryIcon(glyphFor([name]))
  },
  pay: payIcon,
  voucher: (name) => voucherPicture(glyphFor([name])),
  avatar: (name) => portrait(seedOf(name)),
  banner: readBanner,
  ground: pageGround,
  // Stores have numbers, and those of a chain a sign in common.
  store: (name) => shopFront(Number(name) ? `${signOf(Number(name))}${name}` : name),
  certificate: certificatePicture,
  // The app's own pictures lie among the signs of the banks.
  bank: (name) => (/card|_/.test(name) ? undefined : brandSign(name, 'store')),
  car: (name) => brandSign(name, 'car'),
  room: roomPicture,
  version: versionPicture,
  CustomPro: winePicture,
  HealthTraining: radarPicture,
  TongueDiagnosis: tonguePicture,
  Farm: farmPicture,
  Brenquil: datingPicture,
  IM: chatPicture,
  'IM/icon': chatPicture,
  film: filmPicture,
  CordwynMovie: cinemaSign,
  BodyFatScale: scalePicture,
  HealthBodyFatScale: scalePicture,
  report: scalePicture,
  BrandFood: (name) => {
    if (name === 'bag_icon') return entryIcon('truck')
    return name.endsWith('store_icon') ? bannerPicture('meals', 'plain') : undefined
  },
  Community: (name) => {
    const glyphs = ['money', 'bag', 'order'] as const
    return entryIcon(glyphs[Number(name) - 1] ?? 'truck')
  },
  Obrena: (name) => {
    const glyphs = ['scan', 'grid', 'team', 'shield'] as const
    return entryIcon(glyphs[seedOf(name) - 1] ?? 'bolt')
  },
  Zentaro(name) {
    const glyphs = ['calendar', 'edit', 'health', 'chart', 'order'] as const
    return name.startsWith('menu-') ? entryIcon(glyphs[seedOf(name) - 1] ?? 'health') : undefined
  },
  mall: (name) => (name === 'share' ? bannerPicture('tea', 'tile') : logoPicture()),
}

const buttonWords: [RegExp, string][] = [
  [/start|begin/, '立即开始'],
  [/^non_/, '未开始'],
  [/^end_/, '已结束'],
  [/claim/, '立即领取'],
  [/share/, '邀请好友'],
  [/buy/, '立即购买'],
  // The app writes on it.
  [/^luck_popup_btn$/, ''],
  [/./, '立即参与'],
]

const controls: GlyphName[] = ['arrow', 'close', 'edit', 'question', 'search', 'sound', 'tick']

function anyIcon(words: string[]) {
  const name = glyphFor(words)
  return controls.includes(name) ? lineIcon(name, false) : entryIcon(name)
}

/** What a tab shows, whether or not it is chosen. */
const stateless = ([name = '', ...folders]: string[]) =>
  glyphFor([name.replace(/[-_](un)?selec?t(ed)?$/i, ''), ...folders])

/** What the app's own pictures show, by words that their addresses have in common; the first that fits. */
const usual: [RegExp, (name: string, words: string[]) => string][] = [
  [/^(vip(card|tagbg)|icon_card_(complete|small)|icon_list_cover_card)$/, memberCard],
  [/^pointer$/, pointerPicture],
  [/^bolang$/, wavePicture],
  [/^luck_draw$/, () => bannerPicture('draw', '')],
  [/^drawcoupon$/, () => bannerPicture('tickets', 'plain')],
  [/^drawbg$/, () => couponPaper('抽奖券')],
  [/^coupon-1$/, () => couponPaper('优惠券')],
  [/^seedpoolbg$/, () => bannerPicture('seeds', 'plain')],
  [/^functiondetails$/, () => bannerPicture('points', 'strip')],
  [
    /^(statistics|order)-logo|^(physiotherapy|projectdata)(_fill)?$/,
    (name) => lineIcon(glyphFor([name]), /select|fill/.test(name)),
  ],
  [/_crad$/, idCardPicture],
  [/^(top|bottom)-line$/, branchPicture],
  [
    /^(group-buying-bg|poolcardbg|profile-card-bg|bonus_(bg|pools)|bound_pools.*|paihangbang_bg)$/,
    () => groundPicture('red'),
  ],
  [/^(moxibustion_list|cloudclinic_)bg$/, pageGround],
  [/^menu-item-bg$/, paleGround],
  [/^(left|right)_img$/, () => lineIcon('sound', true)],
  [/^modify_data$/, () => entryIcon('edit')],
  [/^move_pubmethd$/, () => entryIcon('gift')],
  [/^seedpool$/, () => farmPicture('farm-trees-2-') ?? entryIcon('leaf')],
  [/^defult-avatar$/, () => lineIcon('user', false)],
  [/^addcar[dt]$/, () => lineIcon('cart', true)],
  [/^calendar$/, () => lineIcon('calendar', false)],
  [/^card_selection$/, () => bannerPicture('therapy', 'strip')],
  [/^(shixiao|guoqi)$/, (name) => stampPicture(name === 'guoqi' ? '已过期' : '已失效', '#fff')],
  [/^isused\d$/, (name) => stampPicture(['已使用', '已过期', '已转赠'][seedOf(name) - 1] ?? '')],
  [/avatar|portrait/, (name) => portrait(seedOf(name))],
  [/^luck_popup$/, () => groundPicture('red')],
  [/^reward_popup$/, () => bannerPicture('packet', 'tall')],
  [/^scrath-/, (name) => couponPaper(name === 'scrath-fail' ? '谢谢参与' : '')],
  [/^fail-smile$/, () => entryIcon('leaf')],
  [/^now_reward$/, () => buttonPicture('当前奖池')],
  [/^(icon_rankinglist_top\d|group_prize\d|p[123])$/, (name) => medalPicture(seedOf(name))],
  [/btn|button/, (name) => buttonPicture(buttonWords.find(([word]) => word.test(name))?.[1] ?? '')],
  [/^service-provide-selected$/, () => lineIcon('tick', true)],
  [/^(jbxx|userinfo_check)$/, () => lineIcon('edit', true)],
  [/^(wc(sel)?|over(_check)?)$/, (name) => lineIcon('tick', /sel|check/.test(name))],
  [/card-icon/, () => entryIcon(glyphFor(['card']))],
  [/nofond|noauth|nodata|empty|noactive/, emptyPicture],
  [/coupon-?\d|card_?bg|couponbg/, () => couponPaper()],
  [/bg|background|banner|ground|watermark|wall|cover|title|red_packages|pools/, groundPicture],
  [/nostoreimg|default-store|store-logo/, shopFront],
  [/default-goods|default_img|default_picture|^goods$|gift\.jpg/, anyGoods],
  [/logo(?!ut)/, logoPicture],
  [/_succeeded$|^(success?|succ|approved|opensuccess|successreceive|complete)/, () => statusPicture('tick')],
  [/^(fail|failed|nosuccess|over)/, () => statusPicture('close')],
  [/^(wait|under-review|examinning|applying|data-submitted)/, () => statusPicture('clock')],
  [/[-_](non|nor|unselected?|no-choose)$|unselect/, (_, words) => lineIcon(stateless(words), false)],
  [/[-_](sel|selec?ted|active)$|select/, (_, words) => lineIcon(stateless(words), true)],
]

/** The address of a code that opens a page of the app. */
export const pageCode = (route: string, query: Record<string, string | number> = {}) =>
  `/static/code/${encodeURIComponent(formatAddress({ route, query }))}.svg`

/** Draws the picture behind a static address, so that the demo mall needs no files and no network. */
export function drawPicture(path: string, webAddress = usualAddress) {
  const [, page] = /^\/static\/code\/(.*)\.svg$/.exec(path) ?? []
  if (page) return codePicture(webAddress + page)
  const parts = path
    .replace(/^\/static\//, '')
    .replace(/\.\w+$/, '')
    .split('/')
    .filter(Boolean)
  const [name = '', folder = '', above = ''] = [...parts].reverse()
  const drawn = single[`${folder}/${name}`]?.() ?? (folders[`${above}/${folder}`] ?? folders[folder])?.(name)
  if (drawn) return drawn
  if (/(qr|wx)_?code(?!_bg)/i.test(name)) return codePicture(webAddress)
  const [, draw] = usual.find(([word]) => word.test(name.toLowerCase())) ?? []
  const words = [...parts].reverse()
  return draw ? draw(name.toLowerCase(), words) : anyIcon(words)
}
