/*
 * Logs staff in by mobile and password and hands out two tokens, one for the staff group and one
 * for the mall member with the same mobile. The member is looked up, or added, only after the
 * password check has passed.
 */
import { kelmontLoginApi, kelmontPasswordApi } from '@/routes/customDesigns/Kelmont/pages/api'
import { ROLES } from '@/routes/customDesigns/Kelmont/pages/store'
import type { KelmontStaff } from '@/utils/session/backOffices'
import { answer, type Mall } from '../../../engine'
import { sample } from '../../../engine/samples'
import { people } from '../../../stock/people/people'
import { refuseLogin } from '../../../stock/people/callers'
import { courseSellers, staff } from '../../../stock/people/staff'
import { staffPasswords } from '../../staffPasswords'

const folder = '/customDesigns/Kelmont/pages'
sample(`${folder}/login/login`)
sample(`${folder}/login/changePassword`, {}, { staff: 'kelmont' })
sample(`${folder}/index/index`, {}, { staff: 'kelmont', title: '课程销售' })
for (const role of [ROLES.BRANCH, ROLES.LECTURER, ROLES.CO_ORGANIZER] as const)
  sample(`${folder}/index/index`, {}, { staff: `kelmont-${role}` })

/**
 * The password calls take the mobile from the logged-in caller, while the check given back here is
 * handed a mobile, as login has no caller yet.
 */
const isPassword = staffPasswords(kelmontPasswordApi, (visit) => staff.kelmont.caller(visit).mobile)

/** The staff are members of the mall, too. */
const memberOf = ({ mobile, user_name: nickname, group }: KelmontStaff, mall: Mall) =>
  mall.of(people).byMobile(mobile) ?? mall.of(people).add({ user_id: 300 + group, nickname, mobile })

answer(kelmontLoginApi.login, ({ mobile, password }, visit) => {
  const seller = Object.values(courseSellers).find((one) => one.mobile === mobile)
  // An unknown mobile and a wrong password end in the same refusal.
  if (!seller || !isPassword(mobile, password, visit)) refuseLogin()
  visit.msg = '登录成功'
  // The first login of group 4 adds a member with user_id 304; later ones find that member by
  // mobile.
  return {
    access_kelmont_token: staff.kelmont.tokenOf(seller.group),
    access_token: visit.of(people).logIn(memberOf(seller, visit.mall)),
  }
})
