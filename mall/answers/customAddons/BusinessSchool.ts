import { businessSchoolApi, type SchoolCourse } from '@/routes/customAddons/BusinessSchool/api'
import { answer, refuse, type Mall } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'

const folder = '/customAddons/BusinessSchool'
sample(`${folder}/index`, {}, { title: '商学院' })
sample(`${folder}/index`, { keyword: '茶' })
sample(`${folder}/details`, { courseId: 1 })
sample(`${folder}/details`, { courseId: 5 })

const categories = ['开店经营', '茶与器', '内容与直播', '团队管理', '选品与供应', '财税常识'].map(
  (name, index) => ({ id: index + 1, name }),
)

const places = [
  { short: '湖滨店二楼', whole: '浙江省杭州市上城区湖滨路 28 号青禾生活馆二楼' },
  { short: '滨江体验中心', whole: '浙江省杭州市滨江区江南大道 588 号 3 楼培训室' },
]

const seeds: [name: string, category: number, picture?: string, about?: string][] = [
  [
    '新店开业前的三十天',
    1,
    'teacup-jade',
    '选址、陈列、试营业，一张清单走到底。现场会带大家给一家真店排日程。',
  ],
  ['一席茶：从选叶到待客', 2, 'teapot-clay', '认六类茶，泡三种水温。结课时每人为同桌布一席。'],
  ['手机拍出好货架', 3, 'lamp-cream', '一部手机、一扇窗，拍出干净的商品照。请带上您想拍的一件货。'],
  ['店长的第一次排班', 4, 'towels-sage', '五个人的店怎样排班，才没有人周周上晚班。'],
  ['壶与杯：门店茶器陈列', 2],
  ['社区团购选品会', 5, 'fruit-amber', '当季水果的定级、损耗和定价。现场试吃十二种。'],
  ['个体工商户报税入门', 6, 'mug-mist', '小规模纳税人要报哪些税，几号前报，在手机上怎么报。'],
  ['第一场直播怎么开口', 3, 'serum-amber', '三分钟开场白，当场写，当场播。'],
  ['会员日活动复盘', 1, 'vase-white', '同一个会员日，三家店三种结果。我们把账摊开来看。'],
  ['厨房用品讲解', 5, 'casserole-berry', '铸铁、不粘和不锈钢，顾客问得最多的二十个问题。'],
  ['新人带教：前七天', 4, 'tote-cream', '第一天教什么，第七天考什么。'],
]

/** Some begin at an hour that isn't set yet. */
function courseAt(index: number, mall: Mall) {
  const [name, , picture, about] = seeds[index] ?? refuse('课程不存在')
  const start = timeText(mall.now() + (index * 4 + 6) * dayMs)
  return {
    place: places[index % places.length] ?? places[0],
    about,
    row: {
      id: index + 1,
      name,
      ...(picture && { logo_img: `/static/goods/${picture}-scene.svg` }),
      start_time: index % 4 === 3 ? '时间待定' : `${start.slice(0, 10)} 14:00`,
    } satisfies SchoolCourse,
  }
}

answer(businessSchoolApi.category, () => categories)

answer(businessSchoolApi.list, ({ category_id, keyword = '', ...page }, { mall }) => {
  const rows = seeds.flatMap(([name, category], index) => {
    const isWanted = (!category_id || category === category_id) && name.includes(keyword)
    const { row, place } = courseAt(index, mall)
    return isWanted ? [{ ...row, address_text: place?.short }] : []
  })
  return paged(rows, page)
})

answer(businessSchoolApi.detail, ({ id }, { mall }) => {
  const { row, place, about } = courseAt(id - 1, mall)
  return {
    ...row,
    address: place?.whole,
    ...(about && {
      intro: `<h3>课程内容</h3><p>${about}</p><h3>适合谁来</h3><p>店主、店长和想开店的人。座位有限，到店签到即可入场。</p>`,
    }),
  }
})
