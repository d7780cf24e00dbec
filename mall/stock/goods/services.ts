import type { Product } from './products'

/** How a service is booked. */
export interface ServiceTerms {
  /** 1: somebody for a minute; 0: one of the service's own times. */
  reserveType: 0 | 1
  /** 1: at the shopper's, 2: at the store, 3: as the shopper likes. */
  way: 1 | 2 | 3
  /** Who chooses who serves: `EmployeeSelection`. Of a store's service the store says. */
  selection?: 1 | 2 | 3
  /** The store that also has staff for it. */
  storeId?: number
  /** How long the shortest takes. */
  minutes: number
  /** Has to be agreed to before buying. */
  notice?: { title: string; text: string }
}
export type Service = Product & { service: ServiceTerms }

const atHome = {
  title: '上门服务须知',
  text: '<p>请在预约时间前 10 分钟保持电话畅通。</p><p>服务开始前 2 小时可免费改期；师傅已出发后取消，将收取 20 元上门费。</p>',
}

/** What the mall and its stores do for people. Their numbers begin at `firstService`. */
export const services: Service[] = [
  {
    name: '日常保洁 全屋打扫',
    subtitle: '自带工具，厨卫除垢、地面清洁、整理收纳',
    category: '保洁',
    price: 98,
    listPrice: 128,
    shape: 'towels',
    tone: 'mist',
    choices: { 面积: { '60㎡ 以内': 0, '60-100㎡': 60, '100㎡ 以上': 120 } },
    sold: 1862,
    story: ['保洁师持证上岗，上门前消毒工具。', '打扫完和您一起逐间验收，不满意当场返工。'],
    service: { reserveType: 1, way: 1, selection: 1, minutes: 120, notice: atHome },
  },
  {
    name: '肩颈舒缓推拿',
    subtitle: '久坐的人最需要的一小时',
    category: '推拿',
    price: 168,
    shape: 'diffuser',
    tone: 'sage',
    choices: { 部位: { 肩颈: 0, 全身: 80 }, 时长: { '60 分钟': 0, '90 分钟': 70 } },
    sold: 936,
    story: ['先询问不适，再定手法和力度。', '使用无香按摩油，敏感肌也能放心。'],
    service: { reserveType: 1, way: 3, selection: 2, minutes: 60 },
  },
  {
    name: '空调深度清洗',
    subtitle: '拆洗滤网与风轮，洗后出风更净',
    category: '家电',
    price: 89,
    shape: 'pump',
    tone: 'white',
    choices: { 机型: { 挂机: 0, 柜机: 40 } },
    sold: 1205,
    story: ['全程防护，不弄脏墙面和地板。', '清洗前后各测一次出风，数据当面给您看。'],
    service: { reserveType: 0, way: 1, minutes: 60, notice: atHome },
  },
  {
    name: '衣橱整理',
    subtitle: '换季一次理清，件件找得到',
    category: '收纳',
    price: 258,
    shape: 'tote',
    tone: 'sand',
    sold: 214,
    story: ['由整理师按您的习惯分区，不强行断舍离。', '附赠 20 只植绒衣架。'],
    service: { reserveType: 1, way: 1, selection: 3, minutes: 180 },
  },
  {
    name: '一人茶席 体验课',
    subtitle: '茶艺师带你认识三款春茶',
    category: '茶课',
    price: 78,
    listPrice: 98,
    shape: 'teacup',
    tone: 'jade',
    choices: { 课程: { 入门: 0, 进阶: 50 } },
    sold: 426,
    story: ['从投茶、注水到出汤，一步步带你泡出一杯好茶。', '课后可带走 10g 当天喝到的茶。'],
    service: { reserveType: 1, way: 2, storeId: 1, minutes: 60 },
  },
  {
    name: '手作香氛蜡烛',
    subtitle: '调一款自己的味道带回家',
    category: '手作',
    price: 128,
    shape: 'candle',
    tone: 'lavender',
    sold: 318,
    story: ['大豆蜡与天然精油，十二种香调随心搭配。', '作品当天可以带走。'],
    service: { reserveType: 1, way: 2, storeId: 2, minutes: 90 },
  },
  {
    name: '面部水润护理',
    subtitle: '清洁、导入、舒缓三步，换季不紧绷',
    category: '护理',
    price: 198,
    shape: 'cream',
    tone: 'rose',
    choices: { 时长: { '60 分钟': 0, '90 分钟': 90 } },
    sold: 587,
    story: ['护理前先测肤质，产品当面开封。', '护理后 24 小时内请避免暴晒与桑拿。'],
    service: { reserveType: 1, way: 2, storeId: 3, minutes: 60 },
  },
  {
    name: '头皮舒缓护理',
    subtitle: '深层清洁，赶走一天的疲惫',
    category: '护理',
    price: 138,
    shape: 'serum',
    tone: 'amber',
    sold: 402,
    story: ['温和氨基酸洗护，全程不碰化学染剂。', '附赠十五分钟肩颈放松。'],
    service: { reserveType: 0, way: 2, storeId: 3, minutes: 45 },
  },
]

export const firstService = 801
/** Their place among the first-level categories. */
export const serviceCategory = 10
