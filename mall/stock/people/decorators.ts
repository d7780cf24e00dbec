import {
  AgentIdentity,
  refusedStatus,
  type AgentApplication,
  type AgentRecord,
  type CaseRecord,
  type Picture,
} from '@/routes/customAddons2/DecorationHousekeeper/api'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { districtIn, regions } from '../regions'
import { demoPeople, people } from './people'
import { faceOf } from './technicians'

export const trades = ['全屋整装', '水电改造', '泥瓦', '木工', '油漆', '安装维修'].map((name, index) => ({
  id: index + 1,
  name,
}))

/** A housekeeper's service centre or a master. */
export interface Decorator extends Required<Omit<AgentRecord, 'region_name' | 'category' | 'case'>> {
  userId: number
  identity: AgentIdentity
  /** The ids of province, city and district; a city's housekeeper has no district. */
  area: number[]
  categoryId: number
}

export const identityTexts = {
  [AgentIdentity.city]: '市级装修管家',
  [AgentIdentity.district]: '区级装修管家',
  [AgentIdentity.master]: '装修师傅',
}

export const regionNameOf = (area: readonly number[]) =>
  area.map((id) => regions.find((region) => region.id === id)?.name ?? '').join(' ')

/** Whether a region lies in another, or is it. */
export const liesIn = (area: readonly number[], around: readonly number[]) =>
  around.every((id, level) => area[level] === id)

interface Application {
  userId: number
  at: number
  /** 1 once the mall has said yes. */
  status: -1 | 0 | 1
  identity: AgentIdentity
  area: number[]
}

type Line = [identity: AgentIdentity, region: string, name: string, trade: number, about: string]
const { city, district, master } = AgentIdentity

const seeded: Line[] = [
  [
    city,
    '杭州市西湖区',
    '青禾装修杭州服务中心',
    1,
    '统筹杭州十一个区县的装修服务，量房、设计、施工、售后一个电话全包。',
  ],
  [district, '杭州市西湖区', '青禾装修西湖服务中心', 1, '就近上门量房，三天内出方案，施工全程有人盯。'],
  [master, '杭州市西湖区', '周启航', 4, '木工二十年，擅长全屋定制和老家具翻新。'],
  [master, '杭州市西湖区', '林小满', 5, '只用环保漆，墙面平整度误差不超过两毫米。'],
  [city, '苏州市姑苏区', '青禾装修苏州服务中心', 1, '懂老宅，也懂新房。'],
  [city, '成都市武侯区', '青禾装修成都服务中心', 1, ''],
  [district, '杭州市上城区', '上城安居服务中心', 1, '老小区改造经验丰富，电梯房步梯房都接。'],
  [district, '杭州市滨江区', '滨江新家服务中心', 1, '年轻人的第一套房，预算内做到最好。'],
  [district, '杭州市余杭区', '良渚里服务中心', 1, ''],
  [district, '杭州市萧山区', '萧山匠心服务中心', 1, '自有施工队，不转包。'],
  [district, '苏州市姑苏区', '平江路服务中心', 1, '修旧如旧，把老房子住成新日子。'],
  [district, '成都市武侯区', '玉林服务中心', 1, '厨房卫生间局部改造，七天完工。'],
  [district, '上海市浦东新区', '花木服务中心', 1, '一对一管家，工地照片每天发。'],
  [master, '杭州市西湖区', '石大勇', 2, '持证电工，水电点位全部拍照留底，十年质保。'],
  [master, '杭州市西湖区', '贺长青', 3, '瓷砖薄贴，阴阳角一条线。'],
  [master, '杭州市上城区', '程立', 6, '灯具、卫浴、门锁，随叫随到。'],
  [master, '杭州市上城区', '罗建国', 2, ''],
  [master, '杭州市滨江区', '田守业', 3, '防水做三遍，闭水四十八小时再贴砖。'],
  [master, '杭州市余杭区', '韩松', 4, '榫卯手艺，能不用钉就不用钉。'],
  [master, '杭州市萧山区', '方志远', 5, '艺术漆、微水泥都能做。'],
  [master, '苏州市姑苏区', '陆文', 4, '花窗、隔扇、旧木地板修复。'],
  [master, '苏州市姑苏区', '顾平', 5, '老墙面返潮起皮，找我。'],
  [master, '成都市武侯区', '江海', 2, '从业十二年，服务过八百多户人家。'],
  [master, '上海市浦东新区', '沈国强', 6, '家电拆装与移机，明码标价。'],
]
/** Whoever tries the add-on: the promoter is three things here, the shopper one. */
const ownerAt = (index: number) =>
  index < 3 ? demoPeople.promoter.user_id : index === 3 ? demoPeople.shopper.user_id : 500 + index

const rooms = ['living', 'kitchen', 'bedroom']
const works = [
  '89 平三居室整装，业主一家四口。拆掉餐厅非承重墙，客厅多了一整面阳光。',
  '老厨房翻新，台面加高五厘米，再也不用弯腰洗菜。',
  '次卧改儿童房，全部圆角，留足收纳。',
]
const roomPicture = (seed: number, at: number): Picture => ({
  id: 7000 + seed * 10 + at,
  pic_url: `/static/room/${rooms[(seed + at) % rooms.length]}-${seed}.svg`,
})

function seedDecorator(
  [identity, region, name, categoryId, about]: Line,
  index: number,
  mall: Mall,
): Decorator {
  const { province_id = 0, city_id = 0, district_id = 0 } = districtIn(region) ?? {}
  const userId = ownerAt(index)
  return {
    id: index + 1,
    userId,
    identity,
    area: identity === city ? [province_id, city_id] : [province_id, city_id, district_id],
    categoryId,
    name,
    mobile: 13_600_000_000 + index * 70_411,
    avatar_url: mall.of(people).byId(userId)?.avatar_url ?? faceOf(1, index),
    self_introduce: about,
    cover_image: identity === master ? '' : roomPicture(index, 0).pic_url,
    detail_background: [0, 1, 2].map((at) => roomPicture(index, at)),
  }
}

/** Every fifth has nothing to show yet. */
const seedCases = ({ id }: Decorator): CaseRecord[] =>
  works.slice(0, id % 5 ? 1 + (id % 3) : 0).map((introduce, at) => ({
    id: id * 100 + at,
    agent_id: id,
    introduce,
    images: [0, 1, 2, 3].slice(at).map((picture) => roomPicture(id + at, picture)),
  }))

const isMaster = (identity: AgentIdentity | string) => Number(identity) === master

/** Who does up homes, what they have done, and who would like to join them. */
export class Decorators {
  readonly all: Decorator[]
  cases: CaseRecord[]
  readonly applications: Application[]

  constructor(private readonly mall: Mall) {
    this.all = seeded.map((line, index) => seedDecorator(line, index, mall))
    this.cases = this.all.flatMap(seedCases)
    const [, taken] = this.all
    this.applications = [
      {
        userId: demoPeople.shopper.user_id,
        at: mall.now() - 12 * dayMs,
        status: refusedStatus,
        identity: district,
        area: taken?.area ?? [],
      },
    ]
  }

  byId(id: number | string) {
    return this.all.find((one) => one.id === Number(id)) ?? refuse('该服务者不存在')
  }

  ownedBy(userId: number) {
    return this.all.filter((one) => one.userId === userId)
  }

  casesOf({ id }: Decorator) {
    return this.cases.filter(({ agent_id }) => agent_id === id)
  }

  /** A region has one housekeeper, and as many masters as there are. */
  checkRegion({ identity, area }: Pick<AgentApplication, 'identity' | 'area'>) {
    const isTaken = this.all.some(
      (one) => one.identity === Number(identity) && String(one.area) === String(area),
    )
    if (isTaken && !isMaster(identity)) refuse('该区域已有装修管家，请选择其他区域')
  }

  apply(userId: number, form: AgentApplication) {
    this.checkRegion(form)
    if (this.applications.some((one) => one.userId === userId && one.status === 0))
      refuse('您的申请正在审核中')
    const application: Application = {
      userId,
      at: this.mall.now(),
      status: 0,
      identity: isMaster(form.identity) ? master : Number(form.identity) === city ? city : district,
      area: form.area,
    }
    this.applications.unshift(application)
    this.mall.review(() => {
      application.status = 1
      this.admit(application, form)
    })
  }

  private admit(
    { userId, identity, area }: Application,
    { category_id, case: works, ...form }: AgentApplication,
  ) {
    const id = this.mall.nextId()
    const { name, mobile, avatar_url, self_introduce, cover_image, detail_background } = form
    const profile = { name, mobile, avatar_url, self_introduce, cover_image, detail_background }
    this.all.push({ id, userId, identity, area, categoryId: category_id, ...profile })
    this.cases.push(...works.map((work) => ({ ...work, id: this.mall.nextId(), agent_id: id })))
  }
}

export const decorators = slice((mall) => new Decorators(mall))
