import type { passwordCalls } from '@/modules/backOffice/defineStaffPassword'
import type { Endpoints } from '@/utils/server/contract'
import { answer, slice, type Visit } from '../engine'
import { demoPeople } from '../stock/people/people'
import { smsCodes } from '../stock/people/smsCodes'

/**
 * A back office's passwords, which its staff can change; `mobileOf` tells whose is meant. All begin with the demo's own.
 * Answers whether somebody has typed theirs.
 */
export function staffPasswords(api: Endpoints<typeof passwordCalls>, mobileOf: (visit: Visit) => string) {
  const changed = slice(() => new Map<string, string>())

  answer(api.sendCode, (_, visit) => {
    visit.msg = `演示验证码：${visit.of(smsCodes).send(mobileOf(visit))}`
    return null
  })
  answer(api.change, ({ captcha, password }, visit) => {
    visit.of(smsCodes).use(mobileOf(visit), captcha)
    visit.of(changed).set(mobileOf(visit), password)
    visit.msg = '密码已修改'
    return null
  })

  return (mobile: string, typed: string, visit: Visit) =>
    typed === (visit.of(changed).get(mobile) ?? demoPeople.shopper.password)
}
