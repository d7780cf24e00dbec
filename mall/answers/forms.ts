import { formApi } from '@/modules/form/api'
import { mallApi } from '@/utils/api'
import { addresses } from '../stock/people/addresses'
import { answer } from '../engine'
import { forms } from '../stock/forms'
import { sample } from '../engine/samples'

sample('/plugins/pages/diy_page/detail', { id: 4 }, { title: '加盟咨询' })
sample('/plugins/SmartForm/SmartForm', { template_id: 105 }, { title: '到店预约' })

answer(formApi.template, ({ id }, visit) => visit.of(forms).template(id))
answer(formApi.agreements, () => [{ id: 1, name: '信息收集与使用说明' }])
answer(mallApi.form.setting, () => ({ is_export: 1, agree_on: 1 }))

answer(mallApi.form.userInfo, (_, visit) => {
  const { user_id, nickname, mobile } = visit.user
  const [home] = visit.of(addresses).records(user_id)
  if (!home) return { name: nickname, mobile, address: [] }
  const { name, province, city, district, town, detail, province_id, city_id, district_id } = home
  return {
    name,
    mobile,
    address: { province, city, district, town, detail, province_id, city_id, district_id },
  }
})

answer(mallApi.form.submitForm, (submission, visit) => {
  const id = visit.mall.nextId()
  visit.of(forms).submissions.push({ ...submission, id, user_id: visit.user.user_id })
  return { id }
})
