import { defineApplication } from '@/modules/application/defineApplication'
import { askModal } from '@/platform/modal'
import { accepted, orLost, orSay } from '@/utils/server/failure'
import { sendOnce } from '@/utils/server/sendOnce'
import { declarationMemberApi, type IdentityApplication } from './api'

/** What can be applied for where the mall doesn't say. */
const ownLevels = [
  { name: '管理服务商', level: 0 },
  { name: '销售服务商', level: 1 },
  { name: '普通用户', level: 2 },
]

const pictures = { kind: 'pictures', text: '上传图片', types: ['image/jpeg', 'image/png'] } as const

const send = sendOnce(
  (application: IdentityApplication) => {
    const reply = declarationMemberApi.apply.reply(application, { showLoading: '提交中...' })
    return accepted(orLost(orSay(reply, '提交失败'), '网络异常，请重试'))
  },
  async ({ id_card_pic: [picture = ''] }) => {
    const { list } = await declarationMemberApi.applications({ page: 1 })
    // It was uploaded for this one alone.
    return list.some(({ img_arr }) => img_arr?.includes(picture))
  },
)

export default defineApplication({
  title: '申请身份',
  load: async () => ({ levels: (await declarationMemberApi.levels().catch(() => null)) ?? ownLevels }),
  values: () => ({
    name: '',
    mobile: '',
    level: '' as number | '',
    id_card_pic: [] as string[],
    license_pic: [] as string[],
  }),
  fields: (_, { levels }) => [
    { name: 'name', kind: 'text', label: '姓名', required: '请输入姓名' },
    {
      name: 'mobile',
      kind: 'mobile',
      label: '手机号',
      required: '请输入正确的手机号',
      placeholder: '请输入手机号',
      check: ({ length }) => (length === 11 ? undefined : '请输入正确的手机号'),
    },
    {
      name: 'level',
      kind: 'select',
      label: '申请身份',
      placeholder: '请选择申请的身份',
      required: '请选择申请身份',
      options: levels.map(({ name, level }) => ({ text: name, value: level })),
      // It stands for having none.
      check: (level) => (level === 0 ? '请选择申请身份' : undefined),
    },
    {
      ...pictures,
      name: 'id_card_pic',
      label: '上传证件',
      required: '请至少上传1张证件图片',
      limit: 2,
      uploadedText: (replaced) => (replaced ? `第${replaced}张证件照替换成功` : '证件照上传成功'),
      note: '支持JPG，JPEG，PNG图片，图片最大支持10M。最多上传2张证件照',
    },
    {
      ...pictures,
      name: 'license_pic',
      label: '营业执照',
      limit: 1,
      uploadedText: () => '营业执照上传成功',
      note: '支持JPG，JPEG，PNG图片，图片最大支持10M。',
    },
  ],
  submitText: '确认',
  async send(application) {
    const question = { title: '确认提交', content: '确认提交申请', confirmText: '确认提交' }
    if (!(await askModal(question))) return false
    await send({ ...application, level: Number(application.level) })
    return '/customAddons2/SuperOrder/My/payment-status?type=submission_successful'
  },
})
