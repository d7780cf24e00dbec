import type { Product } from './products'

/** Who buys one gets the courses that they have chosen for it. Their numbers begin at `firstCourseBundle`. */
export const courseBundles: Product[] = [
  {
    name: '茶与咖啡课程 3选2',
    subtitle: '任选两门，永久观看',
    category: '',
    price: 68,
    listPrice: 98,
    shape: 'teapot',
    tone: 'sage',
    sold: 214,
    foundAt: '/plugins/course/order/myCourse',
    story: ['先在活动页选好课程，再在这里付款。', '付款后，课程就在【我的课程】里。'],
  },
  {
    name: '整理与安睡课程 4选3',
    subtitle: '任选三门，永久观看',
    category: '',
    price: 99,
    listPrice: 128,
    shape: 'basket',
    tone: 'sand',
    sold: 97,
    foundAt: '/plugins/course/order/myCourse',
    story: ['先在活动页选好课程，再在这里付款。', '付款后，课程就在【我的课程】里。'],
  },
]
export const firstCourseBundle = 891
