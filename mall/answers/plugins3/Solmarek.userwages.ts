import { wagesLoginApi } from '@/routes/pages/userWages/api'
import { SignStatus, solmarekApi, type Standing } from '@/routes/plugins3/solmarek/api'
import { answer, refuse, slice } from '../../engine'
import { sample } from '../../engine/samples'
import { smsCodes } from '../../stock/people/smsCodes'
import { staff } from '../../stock/people/staff'

sample('/plugins3/solmarek/signingProcess', {}, { staff: 'wages', title: '电子签约' })
sample('/pages/userWages/login')

answer(wagesLoginApi.login, ({ mobile, code }, visit) => {
  visit.of(smsCodes).use(mobile, code)
  return { access_token: staff.wages.tokenOf() }
})

/** The contract that waits to be signed, and who has applied for it. */
const standing = slice((): Standing => ({
  sign_status: 0,
  is_open_company: 0,
  sign_name: '青禾合伙人服务合同',
  agreement_id: 5,
}))

answer(solmarekApi.application, (_, visit) => {
  staff.wages.caller(visit)
  return visit.of(standing)
})
answer(solmarekApi.apply, (application, visit) => {
  staff.wages.caller(visit)
  // Half of the partners are companies: those whose mobile ends with an odd digit.
  if (Number(application.mobile) % 2 && !application.company_name)
    refuse('请补充企业信息', 1, { is_open_company: true })
  visit.of(smsCodes).use(application.mobile ?? '', application.code)
  Object.assign(visit.of(standing), application, { sign_status: SignStatus.contractSent })
  visit.msg = '申请已提交'
  return null
})
