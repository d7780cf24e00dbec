import type { NumberRange } from './createData'
import type { ProfileFields } from './members'

/** How each kind of answer is asked for when it is missing. */
const verbs = {
  text: '请输入',
  mobile: '请输入',
  idCard: '请输入',
  choice: '请选择',
  date: '请选择',
  region: '请选择',
  /** A lower and an upper bound. */
  range: '请选择',
  cities: '请选择',
  avatar: '请上传',
  picture: '请上传',
  pictures: '请上传',
}

export interface ProfileField {
  label: string
  kind: keyof typeof verbs
  /** What somebody is told whose level requires the answer, when not the verb of its kind and the label. */
  missing?: string
  /** The field whose answers it offers, unless the mall has some for it alone. */
  like?: keyof ProfileFields
  /** The answers are numbers, whatever the mall offers. */
  numbers?: NumberRange
  /** For the mall's staff, not for other members. */
  isPrivate?: true
}

const heights = { start: 140, end: 220, unit: 'cm' }

const person = {
  avatar_url: { label: '头像', kind: 'avatar' },
  nickname: { label: '昵称', kind: 'text', missing: '昵称不能为空' },
  sex: { label: '性别', kind: 'choice' },
  birthday: { label: '出生日期', kind: 'date', missing: '请选择年龄' },
  marriage: { label: '婚姻情况', kind: 'choice' },
  child: { label: '子女情况', kind: 'choice' },
  height: { label: '身高', kind: 'choice', numbers: heights },
  weight: { label: '体重', kind: 'choice', numbers: { start: 35, end: 200, unit: 'kg' } },
  nation: { label: '民族', kind: 'choice' },
  zodiac: { label: '生肖', kind: 'choice' },
  blood_type: { label: '血型', kind: 'choice' },
  img: { label: '生活照片', kind: 'pictures' },
} satisfies Record<string, ProfileField>

const home = {
  now_district: { label: '所在地区', kind: 'region' },
  home_district: { label: '户籍地区', kind: 'region' },
  housing: { label: '住房情况', kind: 'choice' },
  car: { label: '购车情况', kind: 'choice' },
  family: { label: '兄弟姐妹', kind: 'choice' },
  parent: { label: '父母状况', kind: 'choice' },
} satisfies Record<string, ProfileField>

const work = {
  qualification: { label: '学历', kind: 'choice' },
  school: { label: '毕业院校', kind: 'text' },
  job: { label: '职业', kind: 'choice' },
  income: { label: '月薪', kind: 'choice' },
  place_type: { label: '单位类型', kind: 'choice' },
  company_industry: { label: '单位行业', kind: 'text' },
  employer: { label: '工作单位', kind: 'text', isPrivate: true },
} satisfies Record<string, ProfileField>

const habits = {
  smoking: { label: '是否吸烟', kind: 'choice' },
  drinking: { label: '是否饮酒', kind: 'choice' },
  exercise_habit: { label: '锻炼习惯', kind: 'choice' },
  routines: { label: '作息习惯', kind: 'choice' },
  pet: { label: '养宠物吗', kind: 'choice' },
} satisfies Record<string, ProfileField>

const plans = {
  marriage_hope: { label: '期望结婚时间', kind: 'choice' },
  marriage_form: { label: '嫁娶形式', kind: 'choice' },
  live: { label: '与Ta父母住', kind: 'choice' },
  is_want_child: { label: '是否想要孩子', kind: 'choice' },
} satisfies Record<string, ProfileField>

const partner = {
  age_range: { label: '年龄范围', kind: 'range', numbers: { start: 18, end: 100, unit: '岁' } },
  height_range: { label: '身高范围', kind: 'range', numbers: heights },
  marriage_require: { label: '婚况要求', kind: 'choice', like: 'marriage' },
  object_child: { label: '对方子女', kind: 'choice', missing: '请选择子女情况', like: 'child' },
  min_qualification: { label: '最低学历', kind: 'choice', like: 'qualification' },
  min_income: { label: '最低月薪', kind: 'choice', like: 'income' },
  home_require: { label: '房子要求', kind: 'text' },
  domicile_require: { label: '户籍要求', kind: 'cities' },
} satisfies Record<string, ProfileField>

const proofs = {
  true_name: { label: '真实姓名', kind: 'text', isPrivate: true },
  mobile: { label: '手机号', kind: 'mobile', isPrivate: true },
  idcard: { label: '身份证号码', kind: 'idCard', isPrivate: true },
  idcard_front: { label: '身份证人像页', kind: 'picture', isPrivate: true },
  idcard_back: { label: '身份证国徽页', kind: 'picture', isPrivate: true },
  qualification_img: { label: '学历证明', kind: 'picture', isPrivate: true },
  work_proof: { label: '工作证明', kind: 'picture', isPrivate: true },
  housing_img: { label: '房产证明', kind: 'picture', isPrivate: true },
  car_img: { label: '车辆证明', kind: 'picture', isPrivate: true },
  report_img: { label: '体检报告', kind: 'picture', isPrivate: true },
} satisfies Record<string, ProfileField>

/** Whatever members tell of themselves and ask of a partner, by its name at the mall. */
export const profileFields: Record<keyof ProfileFields, ProfileField> = {
  ...person,
  ...home,
  ...work,
  ...habits,
  ...plans,
  ...partner,
  ...proofs,
}
export type ProfileFieldName = keyof ProfileFields

const namesOf = (fields: object) => Object.keys(fields) as ProfileFieldName[]

/** The fields in the order in which people read them. */
export const profileSections = [
  { title: '基本资料', names: namesOf(person) },
  { title: '家庭与住处', names: namesOf(home) },
  { title: '学历与工作', names: namesOf(work) },
  { title: '生活习惯', names: namesOf(habits) },
  { title: '婚后打算', names: namesOf(plans) },
  { title: '对Ta的期待', names: namesOf(partner) },
  { title: '身份与证明', names: namesOf(proofs) },
]

export const missingText = ({ kind, label, missing }: ProfileField) => missing ?? `${verbs[kind]}${label}`
