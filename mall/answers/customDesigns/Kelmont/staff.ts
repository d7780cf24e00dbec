import { kelmontLoginApi, kelmontPasswordApi } from '@/routes/customDesigns/Kelmont/pages/api'
import { ROLES } from '@/routes/customDesigns/Kelmont/pages/store'
import type { KelmontStaff } from '@/utils/session/backOffices'
import { answer, slice } from '../../../engine'
import type { Mall } from '../../../engine'
import { sample } from '../../../engine/samples'
import { demoPeople, people } from '../../../stock/people/people'
import { refuseLogin } from '../../../stock/people/callers'
import { smsCodes } from '../../../stock/people/smsCodes'
import { courseSellers, staff } from '../../../stock/people/staff'

const folder = '/customDesigns/Kelmont/pages'
sample(`${folder}/login/login`)
sample(`${folder}/login/changePassword`, {}, { staff: 'kelmont' })
sample(`${folder}/index/index`, {}, { staff: 'kelmont', title: '课程销售' })
for (const role of [ROLES.BRANCH, ROLES.LECTURER, ROLES.CO_ORGANIZER] as const)
  sample(`${folder}/index/index`, {}, { staff: `kelmont-${role}` })

/** By account; all begin with the demo's own. */
const passwords = slice(() => new Map<string, string>())

/** The staff are members of the mall, too. */
const memberOf = ({ mobile, user_name: nickname, group }: KelmontStaff, mall: Mall) =>
  mall.of(people).byMobile(mobile) ?? mall.of(people).add({ user_id: 300 + group, nickname, mobile })

answer(kelmontLoginApi.login, ({ mobile, password }, visit) => {
  const seller = Object.values(courseSellers).find((one) => one.mobile === mobile)
  const current = visit.of(passwords).get(mobile) ?? demoPeople.shopper.password
  if (!seller || password !== current) refuseLogin()
  visit.msg = '登录成功'
  return {
    access_kelmont_token: staff.kelmont.tokenOf(seller.group),
    access_token: visit.of(people).logIn(memberOf(seller, visit.mall)),
  }
})

answer(kelmontPasswordApi.sendCode, (_, visit) => {
  const { mobile } = staff.kelmont.caller(visit)
  visit.msg = `演示验证码：${visit.of(smsCodes).send(mobile)}`
  return null
})
answer(kelmontPasswordApi.change, ({ captcha, password }, visit) => {
  const { mobile } = staff.kelmont.caller(visit)
  visit.of(smsCodes).use(mobile, captcha)
  visit.of(passwords).set(mobile, password)
  visit.msg = '密码已修改'
  return null
})
