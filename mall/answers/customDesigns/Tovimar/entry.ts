import { entryApi } from '@/routes/customDesigns/Tovimar/api'
import type { EntryForm } from '@/routes/customDesigns/Tovimar/records/entry'
import { answer } from '../../../engine'
import { sample } from '../../../engine/samples'
import { answeredApplications } from '../../../stock/people/applications'
import { demoPeople } from '../../../stock/people/people'
import { smsCodes } from '../../../stock/people/smsCodes'

const page = '/customDesigns/Tovimar/clientSide/enterApply/index'
sample(page)
sample(page, {}, { as: 'newcomer' })
sample(page, {}, { as: 'promoter' })

const categorys = ['中医诊所', '综合门诊', '药房', '康复中心'].map((name, index) => ({ id: index + 1, name }))

const earlier: EntryForm & { id: number } = {
  id: 1,
  store_name: '安和堂中医诊所',
  shop_owner: '周启航',
  shop_mobile: demoPeople.promoter.mobile,
  vcode: '',
  c_id: 1,
  province_id: 10_000,
  province: '浙江省',
  city_id: 10_100,
  city: '杭州市',
  district_id: 10_101,
  district: '西湖区',
  address: '文二路 218 号',
  latitude: '30.2861',
  longitude: '120.1302',
  store_desc: '三代行医，擅长妇科与儿科。',
  logo_img: '/static/store/安和堂.svg',
  license_img: '/static/certificate/license.svg',
  head_img: '/static/store/安和堂中医诊所.svg',
  medical_license_images: ['/static/certificate/medical.svg'],
}

/** Which institutions want to join. */
export const applications = answeredApplications(earlier, '医疗机构执业许可证照片不清晰')

answer(entryApi.state, (_, visit) => {
  const { step, form, opened } = visit.of(applications).of(visit.user.user_id)
  return {
    apply_step: step,
    categorys,
    ...(form && { store: form }),
    ...(opened && { store_account: opened }),
  }
})
answer(entryApi.apply, (form, visit) => {
  visit.of(smsCodes).use(form.shop_mobile, form.vcode)
  visit.of(applications).apply(visit.user.user_id, { ...form, id: Number(form.id) || 0 })
  visit.msg = '提交成功'
  return null
})
