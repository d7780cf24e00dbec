import { SellType } from '@/decorate/courses'
import type { RewardTerms } from '@/routes/plugins/course/api'
import { firstCourseBundle } from '../goods/courseBundles'

export interface Chapter {
  id: number
  name: string
  length: string
  /** Anybody may watch it: in full, or for so many seconds. */
  isOpen?: boolean
  trialSeconds?: number
  reward?: RewardTerms & { score: number; watch_time: number }
  isSound?: boolean
}

interface Section {
  name: string
  chapters: Chapter[]
}

/** Without a name: the chapters that lie in no directory. */
export interface Directory extends Section {
  sections: Section[]
}

export interface Course {
  id: number
  name: string
  introduce: string
  /** Its place among `courseCategories`, from 1. */
  categoryId: number
  sellType: number
  /** In cents. */
  price: number
  listPrice: number
  cover: string
  views: number
  otherLikes: number
  opensOnCatalogue?: boolean
  isKept?: boolean
  /** It has lapsed: who has bought it sees that. */
  isOver?: boolean
  goods: string
  directories: Directory[]
}

export const courseCategories = ['茶与咖啡', '厨房', '收纳整理', '身体与睡眠', '亲子', '开小店']
export const courseGroups = [
  { id: 1, name: '新课上架', courses: [1, 2, 3, 4] },
  { id: 2, name: '慢慢把日子过好', courses: [5, 7, 8, 9, 10] },
]

type Lesson = Omit<Chapter, 'id'>
const lesson = (name: string, length: string, more: Partial<Lesson> = {}): Lesson => ({
  name,
  length,
  ...more,
})

interface Seed extends Omit<Course, 'id' | 'cover' | 'listPrice' | 'directories' | 'otherLikes'> {
  /** "teapot-sage", as goods are pictured. */
  picture: string
  listPrice?: number
  lessons: Lesson[]
  further?: { name: string; lessons?: Lesson[]; sections?: { name: string; lessons: Lesson[] }[] }[]
}

const threeParts = (subject: string) => [
  lesson(`开场：为什么从${subject}开始`, '03:20', { isOpen: true, trialSeconds: 15 }),
  lesson(`${subject}的三个要点`, '12:48'),
  lesson('常见问题和练习', '08:05'),
]

const { paid, forMembers, free, byRelay } = SellType

/** The page "装修模块" shows the first two. */
const seeds: Seed[] = [
  {
    name: '在家泡好一壶茶',
    introduce: '水温、投茶量与出汤时间',
    categoryId: 1,
    picture: 'teapot-sage',
    sellType: paid,
    price: 3900,
    listPrice: 9900,
    views: 1280,
    goods: '茶壶',
    lessons: [
      lesson('先认识你手里的壶', '04:10', { isOpen: true, trialSeconds: 15 }),
      lesson('水温：看气泡就知道', '06:32', {
        reward: { score: 20, watch_time: 15, score_diy_name: '茶豆' },
      }),
    ],
    further: [
      {
        name: '绿茶与白茶',
        sections: [
          {
            name: '绿茶',
            lessons: [lesson('龙井：玻璃杯泡法', '07:15', { reward: { score: 10, watch_time: 65 } })],
          },
          { name: '白茶', lessons: [lesson('白毫银针：慢一点出汤', '05:48')] },
        ],
        lessons: [lesson('小结：两种茶怎么选', '02:30')],
      },
      { name: '听着学', lessons: [lesson('茶席上的五分钟（音频）', '05:00', { isSound: true })] },
    ],
  },
  {
    name: '厨房收纳的十个习惯',
    introduce: '跟着做就会整齐',
    categoryId: 3,
    picture: 'jar-mist',
    sellType: free,
    price: 0,
    views: 864,
    goods: '密封罐',
    lessons: [
      lesson('先清空一个抽屉', '05:26', { isOpen: true, reward: { score: 5, watch_time: 10 } }),
      lesson('瓶瓶罐罐站成一排', '06:40', { isOpen: true }),
    ],
  },
  {
    name: '会员专享：四季家常菜',
    introduce: '黄金会员和钻石会员可以观看',
    categoryId: 2,
    picture: 'casserole-clay',
    sellType: forMembers,
    price: 0,
    views: 530,
    goods: '砂锅',
    lessons: threeParts('一锅汤'),
  },
  {
    name: '睡前十分钟拉伸',
    introduce: '分享给朋友，一起开始',
    categoryId: 4,
    picture: 'cushion-sage',
    sellType: byRelay,
    price: 0,
    views: 2046,
    goods: '抱枕',
    lessons: [lesson('肩颈放松', '04:00'), lesson('背部与腰', '06:12')],
  },
  {
    name: '手冲咖啡，从一只滤杯开始',
    introduce: '研磨、闷蒸、三段注水',
    categoryId: 1,
    picture: 'mug-sand',
    sellType: paid,
    price: 5900,
    listPrice: 12_900,
    views: 742,
    goods: '马克杯',
    opensOnCatalogue: true,
    lessons: threeParts('一只滤杯'),
  },
  {
    name: '立春养生七日谈',
    introduce: '2026 年春季限时课程',
    categoryId: 4,
    picture: 'teacup-cream',
    sellType: paid,
    price: 1990,
    views: 96,
    goods: '品茗杯',
    isOver: true,
    lessons: threeParts('早睡'),
  },
  {
    name: '小户型收纳改造',
    introduce: '一面墙，多出三个柜子',
    categoryId: 3,
    picture: 'basket-sand',
    sellType: paid,
    price: 4900,
    listPrice: 8900,
    views: 388,
    goods: '抱枕',
    lessons: threeParts('一面墙'),
  },
  {
    name: '面团的脾气',
    introduce: '馒头、包子和葱油饼',
    categoryId: 2,
    picture: 'board-sand',
    sellType: paid,
    price: 2900,
    views: 615,
    goods: '砧板',
    isKept: true,
    lessons: threeParts('一团面'),
  },
  {
    name: '陪孩子读完第一本书',
    introduce: '三到六岁的亲子共读',
    categoryId: 5,
    picture: 'notebook-rose',
    sellType: paid,
    price: 0,
    views: 1104,
    goods: '笔记本',
    lessons: threeParts('一本绘本'),
  },
  {
    name: '社区小店的第一个月',
    introduce: '选址、进货和第一批熟客',
    categoryId: 6,
    picture: 'tote-cream',
    sellType: paid,
    price: 19_900,
    listPrice: 29_900,
    views: 273,
    goods: '托特包',
    lessons: threeParts('一条街'),
  },
  {
    name: '阳台香草种植',
    introduce: '迷迭香、薄荷和罗勒',
    categoryId: 5,
    picture: 'plant-sage',
    sellType: free,
    price: 0,
    views: 457,
    goods: '花瓶',
    lessons: threeParts('一只花盆'),
  },
  {
    name: '香薰与安睡',
    introduce: '气味怎样帮你慢下来',
    categoryId: 4,
    picture: 'diffuser-mist',
    sellType: paid,
    price: 2900,
    listPrice: 4900,
    views: 321,
    goods: '香薰',
    lessons: threeParts('一种气味'),
  },
]

function toCourse({ lessons, further = [], picture, listPrice = 0, ...seed }: Seed, index: number): Course {
  const id = index + 1
  let place = 0
  const numbered = (given: Lesson[] = []) => given.map((one) => ({ ...one, id: id * 100 + ++place }))
  return {
    ...seed,
    id,
    listPrice,
    cover: `/static/goods/${picture}-scene.svg`,
    otherLikes: Math.round(seed.views / 12),
    directories: [
      { name: '', chapters: numbered(lessons), sections: [] },
      ...further.map(({ name, sections = [], lessons: own }) => ({
        name,
        sections: sections.map((section) => ({ name: section.name, chapters: numbered(section.lessons) })),
        chapters: numbered(own),
      })),
    ],
  }
}

export const programme = (): Course[] => seeds.map(toCourse)

/** Of bundles one chooses so many courses, and pays once for all: the goods is what is paid. */
export const courseActivities = [
  { id: 1, name: '茶与咖啡 3选2', chosen: 2, courses: [1, 5, 8], goodsId: firstCourseBundle, views: 486 },
  {
    id: 2,
    name: '整理与安睡 4选3',
    chosen: 3,
    courses: [3, 7, 10, 12],
    goodsId: firstCourseBundle + 1,
    views: 213,
  },
]
