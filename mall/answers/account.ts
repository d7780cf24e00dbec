import { accountApi } from '@/modules/account/api'
import { mallApi } from '@/utils/api'
import { answer, refuse, slice, type Visit } from '../engine'
import { demoPeople, people, type Person } from '../stock/people/people'
import { sample } from '../engine/samples'
import { smsCodes } from '../stock/people/smsCodes'

sample('/plugins/pages/settings/setting')
sample('/plugins/pages/customerService/index')

const { default: passport, user } = mallApi

/** Who tries the mall finds out here whom to log in as. */
const tip = `演示账号 ${demoPeople.shopper.mobile}，密码 ${demoPeople.shopper.password}`

/** WeChat accounts by openid; 0 while none of the mall's people has claimed it. */
const weChatAccounts = slice(() => new Map<string, number>())

function personWith(mobile: string, visit: Visit) {
  return visit.of(people).byMobile(mobile) ?? refuse(`该手机号还没有注册。${tip}`)
}

function inviterOf(visit: Visit, mobile = '') {
  const named = mobile && (visit.of(people).byMobile(mobile) ?? refuse('推荐人不存在'))
  const linked = visit.of(people).byId(Number(visit.header('x-parent-id')))
  return (named || linked)?.user_id ?? 0
}

function session(person: Person, visit: Visit) {
  visit.msg = '登录成功'
  if (person.level === 1) visit.of(people).invite(person, inviterOf(visit), visit.now)
  return { access_token: visit.of(people).logIn(person) }
}

function register(
  visit: Visit,
  mobile: string,
  fields: { password?: string; nickname?: string; inviter?: string },
) {
  const { password = '', nickname = `用户${mobile.slice(-4)}`, inviter } = fields
  const inviterId = inviterOf(visit, inviter)
  const person = visit.of(people).add({ user_id: visit.mall.nextId(), nickname, mobile, password })
  visit.of(people).invite(person, inviterId, visit.now)
  return person
}

answer(passport.login, ({ username, captcha, password }, visit) => {
  const person = personWith(username, visit)
  if (captcha !== undefined) visit.of(smsCodes).use(username, captcha)
  else if (password !== person.password) refuse(`密码不正确。${tip}`)
  return session(person, visit)
})

answer(passport.logout, (_, visit) => {
  visit.msg = '已退出登录'
  return null
})

function enterByWeChat(openid: string, visit: Visit) {
  const accounts = visit.of(weChatAccounts)
  const person = visit.of(people).byId(accounts.get(openid) ?? 0)
  if (!person) accounts.set(openid, 0)
  return { openid, ...(person && session(person, visit)) }
}

answer(user.appAuthLogin, ({ userData }, visit) =>
  enterByWeChat((JSON.parse(userData) as { openId: string }).openId, visit),
)
answer(user.authLogin, ({ code }, visit) => enterByWeChat(`official-${code}`, visit))

/** Whose mobile it becomes: who had it before, the caller who has none yet, else somebody new. */
function ownerOf(mobile: string, inviter: string, visit: Visit) {
  const { guest } = visit
  const known = visit.of(people).byMobile(mobile)
  if (known || !guest || guest.mobile) return known ?? register(visit, mobile, { inviter })
  return Object.assign(guest, { mobile })
}

answer(user.bind, ({ mobile, captcha, invite_mobile }, visit) => {
  visit.of(smsCodes).use(mobile, captcha)
  const person = ownerOf(mobile, invite_mobile, visit)
  const accounts = visit.of(weChatAccounts)
  for (const [openid, owner] of accounts) if (!owner) accounts.set(openid, person.user_id)
  return session(person, visit)
})

answer(passport.register, ({ mobile, captcha, password, nickname, invite_mobile }, visit) => {
  if (visit.of(people).byMobile(mobile)) refuse('该手机号已注册，请直接登录')
  visit.of(smsCodes).use(mobile, captcha)
  register(visit, mobile, { password, nickname, inviter: invite_mobile })
  visit.msg = '注册成功'
  return null
})

answer(accountApi.forgetPassword, ({ mobile, captcha, password }, visit) => {
  const person = personWith(mobile, visit)
  visit.of(smsCodes).use(mobile, captcha)
  person.password = password
  visit.msg = '密码已重置，请重新登录'
  return null
})

answer(user.loginPwd, ({ mobile, captcha, password }, visit) => {
  visit.of(smsCodes).use(String(mobile), captcha)
  visit.user.password = password
  visit.msg = '登录密码已设置'
  return null
})

answer(user.transactionPwd, ({ mobile, captcha, password }, visit) => {
  visit.of(smsCodes).use(String(mobile), captcha)
  visit.user.payPassword = password
  visit.msg = '支付密码已设置'
  return null
})

answer(user.updateInfo, ({ nickname, avatar_url }, visit) => {
  if (!nickname?.trim()) refuse('昵称不能为空')
  Object.assign(visit.user, { nickname, avatar_url })
  visit.msg = '保存成功'
  return null
})

answer(accountApi.deletionNotice, () => ({ is_log_off_del: false }))
answer(accountApi.deleteAccount, ({ captcha }, visit) => {
  const person = visit.user
  visit.of(smsCodes).use(person.mobile, captcha)
  visit.of(people).remove(person)
  visit.msg = '账号已注销'
  return null
})
