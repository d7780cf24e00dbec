import {
  CardUserRole,
  type CardLabel,
  type CardRecord,
  type CardTemplate,
} from '@/editions/businessCards/records'
import { treeOfBranches } from '@/components/region/regions'
import VideoField from '@/components/video/VideoField.vue'
import { chooseOnWheels } from '@/components/wheels'
import { checkMobile } from '@/modules/form/checks'
import { optionsFrom } from '@/modules/form/optionsFrom'
import type { Fields } from '@/modules/form/useForm'
import { pageInFront } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { addonCalls } from '@/utils/api/addons'
import type { ActiveCity, CardForm, CardPosition } from './cardForm'
import ChosenText from './ChosenText.vue'
import CompanyAddress from './CompanyAddress.vue'
import CroppedPicture from './CroppedPicture.vue'
import LabelsField from './LabelsField.vue'
import TagsField from './TagsField.vue'

const noRight = '你没有修改权限！'
export const longestIntroduction = 200

const signs = ['鼠', '牛', '虎', '兔', '龙', '蛇', '马', '羊', '猴', '鸡', '狗', '猪']
const usualZodiac = Object.fromEntries(signs.map((name, index) => [index + 1, name]))

const sexes = [
  { text: '男', value: 1 },
  { text: '女', value: 2 },
]
const marryStatuses = [
  { text: '已婚', value: 1 },
  { text: '未婚', value: 2 },
  { text: '保密', value: 3 },
]

/** The frame in which a picture is cut, and how large it comes out. */
const crops = {
  avatar: { rectWidth: 300, rectHeight: 300, destWidth: 300, destHeight: 300 },
  share: { rectWidth: 320, rectHeight: 320, destWidth: 500, destHeight: 500 },
  cover: { rectWidth: 370, rectHeight: 260, destWidth: 370, destHeight: 260 },
}

async function choosePosition({ department = [] }: CardTemplate): Promise<CardPosition | undefined> {
  const wheels = department.map(({ id, name, departmentPosition: children = [] }) => ({ id, name, children }))
  const chosen = await chooseOnWheels<{ id: number; name: string }>(wheels, {
    title: '选择部门',
    fields: { text: 'name', value: 'id' },
  })
  if (!chosen?.[0]) return undefined
  const [{ id: department_id }, position] = chosen
  return { department_id, position_id: position?.id ?? 0, text: chosen.map(({ name }) => name).join(' / ') }
}

async function chooseCity(): Promise<ActiveCity | undefined> {
  const page = pageInFront()
  const regions = await addonCalls.area.getDistrictList({ level: 2 }, { showLoading: true })
  if (page.isLeaving()) return undefined
  const chosen = await chooseOnWheels(treeOfBranches(regions, 2), {
    title: '活跃城市',
    fields: { text: 'name', value: 'id' },
  })
  const [province, city] = chosen ?? []
  if (!province || !city) return undefined
  return { active_city: `${province.name}/${city.name}`, province_id: province.id, city_id: city.id }
}

/** In the order in which they are checked. */
export function cardFields(template: CardTemplate, card?: CardRecord): Fields<CardForm> {
  const asksPerson = template.collect_info === 1
  const due = (words: string) => (template.is_required === 1 ? words : undefined)
  const mayMove = Boolean((card ?? template).is_show_update_division)
  const isMember = (card?.user_role ?? CardUserRole.member) === CardUserRole.member
  const refusal = isMember && template.is_allow_edit_card_info !== 1 ? noRight : undefined

  const labels = (title: string, options: readonly CardLabel[] = [], limits: object = {}) =>
    ({ kind: 'own', label: title, component: LabelsField, props: { title, options, ...limits } }) as const

  return [
    {
      name: 'avatar_url',
      kind: 'own',
      label: '头像',
      component: CroppedPicture,
      props: { label: '更换头像', crop: crops.avatar },
    },
    {
      name: 'position',
      kind: 'own',
      label: template.department_show_label || '部门职位',
      component: ChosenText,
      props: {
        text: ({ text }: CardPosition) => text,
        choose: () => (mayMove ? choosePosition(template) : toast(noRight)),
      },
      required: '请选择部门',
      check: ({ department_id }) => (department_id ? undefined : '请选择部门'),
    },
    {
      name: 'mobile',
      kind: 'mobile',
      label: '手机号码',
      required: '请输入正确手机号码',
      check: checkMobile('请输入正确手机号码'),
    },
    { name: 'nickname', kind: 'text', label: '姓名', required: '请输入姓名' },
    { name: 'phone_key_text', kind: 'text', label: '自定义字段', required: '请输入自定义字段' },
    { name: 'phone', kind: 'text', label: '自定义号码', placeholder: '请输入座机或其他号码' },
    { name: 'email', kind: 'text', label: '邮箱' },
    { name: 'wechat', kind: 'text', label: '微信号' },
    { name: 'company', kind: 'text', label: template.company_show_label || '公司名称' },
    {
      name: 'place',
      kind: 'own',
      label: '公司地址',
      component: CompanyAddress,
      required: '请选择地址',
      check: ({ lat }) => (lat ? undefined : '请选择地址'),
    },
    template.collect_wechat === 1 && {
      name: 'wechat_code',
      kind: 'picture',
      label: '微信二维码',
      required: '请上传微信二维码',
    },

    asksPerson && { name: 'person', kind: 'heading', label: '个人资料' },
    asksPerson && { name: 'sex', kind: 'radio', label: '性别', options: sexes, required: due('请选择性别') },
    asksPerson && { name: 'marry_status', kind: 'radio', label: '婚姻状况', options: marryStatuses },
    asksPerson && {
      name: 'zodiac',
      kind: 'select',
      label: '生肖',
      placeholder: '请选择生肖',
      options: optionsFrom(template.zodiac ?? usualZodiac),
      required: due('请选择生肖'),
    },
    asksPerson && {
      name: 'education_id',
      kind: 'select',
      label: '学历',
      placeholder: '请选择学历',
      options: (template.education ?? []).map(({ tid, name }) => ({ text: name, value: tid })),
    },
    asksPerson && {
      name: 'city',
      kind: 'own',
      label: '活跃城市',
      component: ChosenText,
      props: { text: ({ active_city }: ActiveCity) => active_city, choose: chooseCity },
      required: due('请选择活跃的城市'),
      check: ({ active_city }) => (active_city ? undefined : due('请选择活跃的城市')),
    },
    asksPerson && {
      name: 'industry',
      ...labels('从事过的行业', template.industry, { most: 3, tooManyText: '最多只能选择三个' }),
      required: due('请选择从事过的行业'),
    },
    asksPerson && {
      name: 'identity_tags',
      ...labels('身份', template.identity_tags, { most: 1, beginsAnew: true }),
      required: due('请选择身份'),
    },
    asksPerson && { name: 'supply_resources', ...labels('可提供的资源', template.supply_resources) },
    asksPerson && { name: 'need_resources', ...labels('需要的资源', template.need_resources) },

    { name: 'shown', kind: 'heading', label: '名片展示' },
    { name: 'tags', kind: 'own', label: '标签', component: TagsField },
    { name: 'sign', kind: 'textarea', label: '我的简介', maxlength: longestIntroduction },
    {
      name: 'video',
      kind: 'own',
      label: '视频',
      component: VideoField,
      props: { maxSeconds: 60, uploadingText: '上传中...', refusal },
    },
    {
      name: 'video_cover_pic',
      kind: 'own',
      label: '视频封面',
      component: CroppedPicture,
      props: { label: '更换视频封面', crop: crops.cover, refusal, removable: true },
    },
    {
      name: 'share_pic',
      kind: 'own',
      label: '分享封面',
      component: CroppedPicture,
      props: { label: '更换分享封面', crop: crops.share, refusal },
    },
    { name: 'images', kind: 'pictures', label: '图片展示' },
  ]
}
