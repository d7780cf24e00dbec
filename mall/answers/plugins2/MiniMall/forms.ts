import {
  miniMallFormApi,
  type MiniMallFormEntry,
  type MiniMallFormField,
} from '@/routes/plugins2/MiniMall/formApi'
import { answer, refuse, slice } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { memberMarket } from '../../../stock/goods/memberMarket'
import { wallet } from '../../../stock/money/wallet'

sample('/plugins2/MiniMall/newForm', { goods_id: 905 })

const fields: MiniMallFormField[] = [
  {
    id: 1,
    form_type: 'input',
    is_required: 1,
    title: '你改造了什么',
    value: '',
    reward_remark: '填写可得 10 积分',
  },
  {
    id: 2,
    form_type: 'input',
    is_required: 0,
    title: '改造心得',
    value: '',
    reward_remark: '填写可得 10 积分',
  },
  {
    id: 3,
    form_type: 'image',
    is_required: 0,
    title: '作品照片',
    value: '',
    reward_remark: '上传可得 20 积分',
  },
  {
    id: 4,
    form_type: 'video',
    is_required: 0,
    title: '制作过程',
    value: '',
    reward_remark: '上传可得 50 积分',
  },
  {
    id: 5,
    form_type: 'checkbox',
    is_required: 0,
    title: '愿意分享给大家',
    value: 1,
    reward_remark: '',
  },
]
const points: Record<number, number> = { 1: 10, 2: 10, 3: 20, 4: 50 }

interface Filled {
  userId: number
  goodsId: number
  entry: MiniMallFormEntry
}

const entries = slice((): Filled[] => [
  {
    userId: 0,
    goodsId: 905,
    entry: {
      id: 12,
      nickname: '阿树',
      user: { avatar_url: '/static/avatar/12.svg' },
      fields: [
        { form_type: 'input', form_field_title: '你改造了什么', content: '旧牛仔裤做成的收纳袋' },
        { form_type: 'image', form_field_title: '作品照片', content: ['/static/goods/tote-ink.svg'] },
        { form_type: 'video', form_field_title: '制作过程', content: '' },
      ],
    },
  },
])

answer(miniMallFormApi.detail, ({ goods_id }, visit) => ({
  goods_name: visit.of(memberMarket).find(goods_id).goods_name,
  fields,
}))

answer(miniMallFormApi.entries, ({ goods_id, ...query }, visit) =>
  paged(
    visit
      .of(entries)
      .filter(({ goodsId }) => goodsId === goods_id)
      .map(({ entry }) => entry),
    query,
  ),
)

answer(miniMallFormApi.submit, ({ goods_id, fields: sent }, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  const all = visit.of(entries)
  if (all.some(({ userId, goodsId }) => userId === user_id && goodsId === goods_id))
    refuse('您已经填写过该表单')
  const valueOf = ({ id }: MiniMallFormField) => sent.find((field) => field.id === id)?.value ?? ''
  for (const field of fields) if (field.is_required && !valueOf(field)) refuse(`请填写${field.title}`)
  const content = (field: MiniMallFormField) => {
    const value = valueOf(field)
    if (field.form_type === 'checkbox') return Number(value) ? '是' : '否'
    return field.form_type === 'image' ? [String(value)].filter(Boolean) : String(value)
  }
  const entry = {
    id: visit.mall.nextId(),
    nickname,
    user: { avatar_url },
    fields: fields.map((field) => ({
      form_type: field.form_type,
      form_field_title: field.title,
      content: content(field),
    })),
  }
  all.unshift({ userId: user_id, goodsId: goods_id, entry })
  const reward = fields.reduce((sum, field) => sum + (valueOf(field) ? (points[field.id] ?? 0) : 0), 0)
  visit.of(wallet).credit(user_id, 'score', reward, '填表奖励', { kind: 'other' })
  visit.msg = `提交成功，获得${reward}积分`
  return null
})
