/*
 * Lists the gift packs with the membership level that belongs to each, as plain data; two packs of
 * different price lead to level 3.
 */
import type { Product } from './products'

const story: Product['story'] = [
  '付款后会员等级立即生效，礼品随后寄出。',
  '会员权益可在交友社区的【会员中心】查看。',
]

/** Who buys one rises to its level in the dating community. Their numbers begin at `firstDatingPack`. */
export const datingPacks: (Product & { level: 2 | 3 })[] = [
  {
    name: '心动会员礼包',
    subtitle: '开通心动会员，附赠玫瑰香薰',
    category: '',
    price: 199,
    listPrice: 268,
    shape: 'candle',
    tone: 'rose',
    sold: 326,
    story,
    level: 2,
  },
  {
    name: '挚爱会员礼包',
    subtitle: '开通挚爱会员，附赠对杯',
    category: '',
    price: 399,
    shape: 'mug',
    tone: 'rose',
    sold: 118,
    story,
    level: 3,
  },
  {
    name: '挚爱会员尊享礼包',
    subtitle: '开通挚爱会员，附赠对杯与鲜花礼盒',
    category: '',
    price: 599,
    listPrice: 698,
    shape: 'giftbox',
    tone: 'rose',
    sold: 64,
    story,
    level: 3,
  },
]
/**
 * Counted in list order, the three packs are 894, 895 and 896, so inserting one in front would
 * move the others.
 */
export const firstDatingPack = 894
