import { businessCardApi } from '@/editions/businessCards/api'
import type { CardLabel, CardRecord, CardTemplate } from '@/editions/businessCards/records'
import { answer, refuse } from '../../../engine'
import { sample } from '../../../engine/samples'
import {
  cardBook,
  cardLabels,
  departments,
  ownCard,
  placeIn,
  zodiac,
} from '../../../stock/people/businessCards'

const folder = '/plugins2/BusinessCard'
sample(`${folder}/my/edit`, { id: 2 })
sample(`${folder}/my/edit`, { id: 3 }, { as: 'promoter' })
sample(`${folder}/my/edit`, {}, { as: 'newcomer' })
sample(`${folder}/my/crop`, { rectWidth: 370, rectHeight: 260, destWidth: 370, destHeight: 260 })
sample(`${folder}/poster`, { id: 3 })

const education = ['大专', '本科', '硕士', '博士'].map((name, index) => ({ tid: index + 2, name }))

/** Members write their own texts here; how the cards look is the organisation's affair. */
const rules: Partial<CardTemplate> = {
  collect_wechat: 1,
  collect_info: 1,
  is_required: 1,
  is_allow_edit_card_info: 0,
  is_show_update_division: 1,
}

answer(businessCardApi.template, (_, visit) => {
  const { record } = visit.of(cardBook).parent
  const { company, address, lat, lng, images, share_pic } = record
  return {
    ...cardLabels,
    ...rules,
    education,
    zodiac,
    company_show_label: '所在公司',
    department_show_label: '部门与职位',
    sign: '很高兴认识您，期待与您合作。',
    department: departments,
    default_department_id: 22,
    company,
    address,
    lat,
    lng,
    images,
    share_pic,
    video_url: '/static/video/teahouse.mp4',
    video_cover_pic: '/static/goods/teapot-clay-scene.svg',
  }
})

answer(businessCardApi.cardInfo, ({ card_id, type }, visit) => {
  const card = visit.of(cardBook).find(card_id)
  if (type === 'edit' && card !== ownCard(visit)) refuse('您只能编辑自己的名片')
  return { ...card.record, id: card.id, user_id: card.userId }
})

answer(businessCardApi.save, (request, visit) => {
  const { id, card_token, position_id, sex, marry_status, education_id, ...others } = request
  // A card names its city.
  const { province_id: _province, city_id: _city, delete_tag: _labels, ...typed } = others
  const { user_id: userId } = visit.user
  const own = ownCard(visit)
  if (id && own?.id !== id) refuse('您只能编辑自己的名片')
  if (!id && own) refuse('您已创建过名片')
  if (card_token && !visit.of(cardBook).admits(userId, card_token)) refuse('添加命令已失效')
  const record: CardRecord = {
    ...typed,
    ...placeIn(position_id),
    wechat_code: typed.wechat_code,
    sex: Number(sex) || undefined,
    marry_status: Number(marry_status) || undefined,
    education_id: Number(education_id) || undefined,
  }
  visit.of(cardBook).save(userId, record)
  visit.msg = '保存成功'
  return null
})

answer(businessCardApi.deleteLabel, ({ id }, visit) => {
  const record = ownCard(visit)?.record
  const without = (labels: CardLabel[] = []) => labels.filter((label) => label.id !== id)
  if (record) {
    const { industry, identity_tags, supply_resources, need_resources } = record
    Object.assign(record, {
      industry: without(industry),
      identity_tags: without(identity_tags),
      supply_resources: without(supply_resources),
      need_resources: without(need_resources),
    })
  }
  return null
})
