import { butlerApi, clinicSettingApi, patientApi, stockApi } from '@/routes/customDesigns/Tovimar/api'
import { answer, refuse, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { patients } from '../../../stock/clinic/patients'
import { shelves } from '../../../stock/clinic/pharmacy'
import { departmentOf } from '../../../stock/clinic/replies'
import { clinicians, positionNames } from '../../../stock/clinic/team'
import { clinic } from '../../../stock/clinic/clinic'

const folder = '/customDesigns/Tovimar/clientSide'
sample(`${folder}/butler`, {}, { title: '诊所管家' })

answer(patientApi.list, (_, visit) =>
  visit
    .of(patients)
    .of(visit.user.user_id)
    .map(({ userId: _user, ...patient }) => patient),
)
answer(patientApi.create, ({ name, mobile, id_no, age, gender }, visit) => {
  if (!/^1\d{10}$/.test(mobile)) refuse('请输入正确的手机号码')
  if (!/^\d{17}[\dX]$/i.test(id_no)) refuse('请输入正确的身份证号')
  visit.of(patients).add({ name, mobile, id_no, age: Number(age), gender, userId: visit.user.user_id })
  visit.msg = '添加成功'
  return null
})

const teamOf = (storeId: number) =>
  clinicians.flatMap((one) => {
    const post = one.posts.find((each) => each.storeId === storeId)
    const position = post && { name: positionNames[post.position] }
    return post ? [{ tech: { account: one.name, department: { name: departmentOf(one) }, position } }] : []
  })

/** Where a member's patients have been, the last place first. */
function placesOf(visit: Visit) {
  const own = visit.of(clinic).visits.filter(({ userId }) => userId === visit.user.user_id)
  return [...new Set(own.filter(({ nurseId }) => nurseId).map(({ storeId }) => storeId))]
}

answer(patientApi.team, (query, visit) => {
  if ('store_id' in query) return paged(teamOf(query.store_id), query)
  const patient = visit.of(patients).byNumber(query.medical_no)
  const seen = visit.of(clinic).visits.find((one) => one.patient === patient && one.nurseId)
  return paged(seen ? teamOf(seen.storeId) : [], query)
})

answer(butlerApi.list, (page, visit) => ({
  ...paged(
    placesOf(visit).map((store_id, index) => ({
      store_id,
      // Not every institution has somebody for both.
      ...(index < 2 && {
        housekeeper: {
          account: ['苏晓晴', '江一帆'][index] ?? '',
          ...(!index && { username: '057188001234' }),
        },
        web_service_url: index ? '' : 'https://example.com/clinic',
      }),
      ...(!index && { tech: { account: '宋知远' } }),
    })),
    page,
  ),
  platform: { contact_phone: '4008001234', web_service_url: 'https://example.com/clinic' },
}))

/** Staff and patients ask for the same. */
answer(clinicSettingApi.config, () => ({
  config: { goods_store: { express_title_arr: JSON.stringify({ 1: '快递配送', 2: '药房自提' }) } },
}))

answer(stockApi.add, ({ goods_no }, visit) => {
  const { goods_name, stock } = visit.of(shelves).add(goods_no)
  visit.msg = `${goods_name}入库成功，当前库存${stock}`
  return null
})
