/*
 * Answers the gate that asks members for their details and the form that saves them. Saving adds
 * the member's id to `recorded`, and the gate stops requiring the form for ids found there.
 */
import { registerInfoApi } from '@/routes/plugins3/RegisterInfo/api'
import { loginGates } from '@/routes/pages/public/afterLogin'
import { answer, slice } from '../../engine'
import { smsCodes } from '../../stock/people/smsCodes'

/** The people whose record the mall has. */
const recorded = slice(() => new Set<number>())

answer(loginGates.registerInfo, (_, visit) => ({
  is_enable: 1,
  is_required: visit.of(recorded).has(visit.user.user_id) ? 0 : 1,
}))
answer(registerInfoApi.setting, () => ({ interests: ['生鲜果蔬', '家居日用', '母婴', '数码', '美妆'] }))
answer(registerInfoApi.save, ({ name, avatar_url, mobile, captcha }, visit) => {
  const { user } = visit
  if (mobile) {
    // Comes before the changes, so if it throws, the user and `recorded` stay untouched.
    visit.of(smsCodes).use(mobile, captcha)
    user.mobile = mobile
  }
  visit.of(recorded).add(user.user_id)
  Object.assign(user, { nickname: name, avatar_url: avatar_url || user.avatar_url })
  visit.msg = '资料已保存'
  return null
})
