import { expect, it } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { isPageLocked } from '@/platform/loading'
import { pageStack } from '@/platform/pages'
import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import { frameApi, mallApi } from '@/utils/api'
import { onAppEvent } from '@/utils/page/eventHub'
import {
  changeUser,
  isLogin,
  loginModel,
  requireLogin,
  setUserInfo,
  startSession,
} from '@/utils/session/session'
import { answer } from '@mall/engine'
import { mallConfig } from '@mall/stock/config'
import { Mall } from '@mall/index'
import { people } from '@mall/stock/people/people'
import { openApp, type OpenApp } from '@tests/kit'
import { logIn, typeCode } from '@tests/accountSteps'
import { loginGates } from './afterLogin'

/** A page with something typed on it that asks for a login, and says what was done after it. */
const order = defineComponent(() => {
  const done = ref('')
  return () => [
    h('input', { placeholder: '备注' }),
    h('button', { onClick: requireLogin }, '购买'),
    h('button', { onClick: () => loginModel({ successCallback: () => (done.value += '已领取') }) }, '领取'),
    done.value,
  ]
})
const pages = { '/order': async () => ({ default: order }) }

const openRoutes = () => pageStack().open.map((page) => page.address.route)
const tokensOf = (app: OpenApp) => new Set(app.mall.calls.map(({ headers }) => headers['x-access-token']))

it('takes the guest of a link through registration and login back to what they were doing', async () => {
  const app = await openApp('/order?pid=77', { pages })
  app.mall.calls.length = 0
  await app.type('备注', '请送到前台')
  await app.tap('购买')
  await app.tap('注册账号')
  await app.type('请输入您的手机号', '13900000009')
  await typeCode(app)
  await app.type('请输入您的密码', 'abc123')
  await app.type('请再次确认密码', 'abc123')
  await app.tap('阅读并同意')
  await app.doubleTap('立即注册')
  await app.wait(1000)
  expect(app.mall.callsOf(mallApi.default.register)).toHaveLength(1)
  expect(app.mall.of(people).byMobile('13900000009')?.inviterId).toBe(77)

  // The login knows who has just registered.
  await app.type('请输入您的密码', 'abc123')
  await app.tap('阅读并同意')
  await app.tap('登录', 1)
  expect(openRoutes()).toEqual(['/order'])
  expect(app.text).toContain('请送到前台')
  const senders = app.mall.calls.map(({ headers }) => `${headers['x-parent-id']} ${headers['x-mall-sign']}`)
  expect(new Set(senders)).toEqual(new Set(['77 5']))
})

it('lets a member of a mall that wants their record back to the waiting page only with it', async () => {
  const mall = new Mall()
  mall.of(mallConfig).addons?.push('RegisterInfo')
  const app = await openApp('/order', { pages, mall })
  await app.tap('领取')
  await logIn(app, '13800000002')
  expect(openRoutes()).toEqual(['/order', '/plugins3/RegisterInfo/index'])
  await app.type('请输入您的姓名', '陈晨')
  await app.tap('提交')
  expect(app.text).toContain('请选择所在地区')
  await app.tap('所在地区')
  await app.tap('确认')
  await app.tap('提交')
  expect(openRoutes()).toEqual(['/order'])
  expect(app.text).toContain('已领取')
  expect(useRootStore().userInfo?.nickname).toBe('陈晨')
})

it('tells the pages below who is there, though the member leaves the form that follows', async () => {
  const mall = new Mall()
  mall.of(mallConfig).addons?.push('RegisterInfo')
  const app = await openApp('/order', { pages, mall })
  await app.tap('领取')
  const heard: unknown[] = []
  const stop = onAppEvent('loginSuccess', () => heard.push(useRootStore().userInfo?.nickname))
  await logIn(app, '13800000002')
  await app.back()
  stop()
  expect([heard, openRoutes()]).toEqual([['新朋友'], ['/order']])
  expect(app.text).not.toContain('已领取')
})

it.each([
  ['RegisterInfo', loginGates.registerInfo],
  ['DoubleCopy', loginGates.doubleCopy],
])('lets a member on where the check of %s fails', async (addon, check) => {
  const mall = new Mall()
  mall.of(mallConfig).addons?.push(addon)
  mall.refuseNext(check, '系统繁忙')
  const app = await openApp('/order', { pages, mall })
  await app.tap('领取')
  await logIn(app, '13800000002')
  expect([openRoutes(), isLogin()]).toEqual([['/order'], 'login'])
  expect(app.text).toContain('已领取')
})

it.each([
  ['refused', '请稍后再退出'],
  ['lost', '网络不给力，请稍后重试'],
])('stays logged in when the log-out is %s', async (fate, words) => {
  const app = await openApp('/plugins/pages/settings/setting', { as: 'shopper' })
  if (fate === 'lost') app.mall.lose(mallApi.default.logout)
  else app.mall.refuseNext(mallApi.default.logout, words)
  await app.tap('退出登录')
  expect(app.text).toContain(words)
  expect([isLogin(), openRoutes()]).toEqual(['login', ['/plugins/pages/settings/setting']])
  await app.tap('退出登录')
  expect(isLogin()).toBe('no-login')
})

it('keeps the page while the mall logs the person out', async () => {
  const app = await openApp('/order', { as: 'shopper', pages })
  await app.open('/plugins/pages/settings/setting')
  const release = app.mall.hold(mallApi.default.logout)
  await app.tap('退出登录')
  await app.back()
  expect([isPageLocked.value, app.route]).toEqual([true, '/plugins/pages/settings/setting'])
  release()
  await app.settle()
  expect([isPageLocked.value, openRoutes()]).toEqual([false, ['/pages/index/index']])
})

it('leaves nothing of a person to the next one', async () => {
  const app = await openApp('/plugins/pages/settings/userInfo', { as: 'shopper' })
  storedText('im_user_info', { personal: true }).set('{"user_sign":"secret"}')
  let leftChats = 0
  const stop = onAppEvent('IM_LOGOUT', () => (leftChats += 1))
  await app.open('/plugins/pages/settings/setting')
  await app.tap('退出登录')
  stop()
  expect(leftChats).toBe(1)
  expect(openRoutes()).toEqual(['/pages/index/index'])
  expect(JSON.stringify(localStorage)).not.toMatch(/林小满|demo-101|secret/)
  expect(useRootStore().mallConfig.balance_pay_setting?.is_setting_pay_password).toBe(0)

  app.mall.calls.length = 0
  await app.open('/pages/public/login')
  await logIn(app, '13800000002')
  await app.open('/plugins/pages/settings/address')
  expect(app.text).toContain('没有收货地址')
  await app.open('/plugins/pages/settings/userInfo')
  expect(app.text).toContain('新朋友')
  expect(tokensOf(app)).toEqual(new Set(['', 'demo-102']))
})

it('shows the pages of an expired session again to their owner only', async () => {
  const expire = async (app: OpenApp) => {
    await app.type('备注', '林小满的备注')
    app.mall.refuseNext(frameApi.userInfo, '登录失效', { code: -1000 })
    await setUserInfo()
    await app.settle()
    expect(openRoutes()).toEqual(['/order', '/pages/public/login'])
  }
  const owner = await openApp('/order', { as: 'shopper', pages })
  await expire(owner)
  await logIn(owner, '13800000001')
  expect(owner.text).toContain('林小满的备注')

  const other = await openApp('/order', { as: 'shopper', pages })
  await expire(other)
  await logIn(other, '13800000002')
  expect(openRoutes()).toEqual(['/pages/index/index'])
})

it('ends once the mall says that nobody is logged in', async () => {
  await openApp('/order', { as: 'shopper', pages })
  answer(frameApi.userInfo, () => ({ is_login: false, user_id: 0 }))
  await setUserInfo()
  expect(isLogin()).toBe('no-login')
})

it('keeps the newest record of a person, however late the reply to an earlier question comes', async () => {
  const app = await openApp('/order', { as: 'shopper', pages })
  const names = ['new', 'old', 'new']
  answer(frameApi.userInfo, () => ({ user_id: 101, nickname: names.shift() }))
  const release = app.mall.hold(frameApi.userInfo)
  const earlier = setUserInfo()
  await setUserInfo()
  release()
  await earlier
  expect(useRootStore().userInfo?.nickname).toBe('new')
})

it('keeps a changed name though an older record comes after it', async () => {
  const app = await openApp('/order', { as: 'shopper', pages })
  const names = ['old', 'old', 'new']
  answer(frameApi.userInfo, () => ({ user_id: 101, nickname: names.shift() }))
  let release = () => {}
  let meanwhile: unknown
  await changeUser({ nickname: 'new' }, async () => {
    release = app.mall.hold(frameApi.userInfo)
    meanwhile = setUserInfo()
  })
  release()
  await meanwhile
  expect(useRootStore().userInfo?.nickname).toBe('new')
})

it.each([
  ['says that nobody is logged in', () => answer(frameApi.userInfo, () => ({ is_login: false, user_id: 0 }))],
  ['gets lost', ({ mall }: OpenApp) => mall.lose(frameApi.userInfo)],
])('stays that of who is there by now, though the record of a former login %s', async (_, fail) => {
  const app = await openApp('/order', { pages })
  fail(app)
  const former = startSession('demo-101').catch(() => {})
  useRootStore().setToken('demo-102')
  await former
  expect(useRootStore().token).toBe('demo-102')
})

it('asks a member without a mobile for one, not for another login', async () => {
  const app = await openApp('/order', { as: 'newcomer', pages })
  const member = app.mall.of(people).byMobile('13800000002')
  Object.assign(member ?? {}, { mobile: '' })
  await setUserInfo()
  await app.tap('领取')
  await app.type('请输入您的手机号', '13900000009')
  await typeCode(app)
  await app.tap('阅读并同意')
  await app.tap('绑定手机')
  expect(app.text).toContain('已领取')
  expect([isLogin(), member?.mobile]).toEqual(['login', '13900000009'])
})

it('leads a guest whose form the mall refuses to the login, and back to what they typed', async () => {
  const app = await openApp('/plugins/pages/settings/loginpaypass')
  await app.type('手机号码', '13800000002')
  await typeCode(app)
  await app.type('设置登录密码', 'new12345')
  await app.type('确认登录密码', 'new12345')
  await app.tap('确认提交')
  await logIn(app, '13800000002')
  expect(openRoutes()).toEqual(['/plugins/pages/settings/loginpaypass'])
  expect(app.text).toContain('new12345')
})

it('takes nobody for a member whose login by WeChat was left halfway', async () => {
  const app = await openApp('/order', { pages })
  await app.tap('购买')
  await app.tap('阅读并同意')
  await app.tap('微信登录')
  await app.tap('允许')
  await app.wait(500)
  expect(app.has('绑定手机')).toBe(true)
  await app.back()
  expect(isLogin()).toBe('no-login')
})

it('runs what waited for a login once, and forgets it when the login is left', async () => {
  const app = await openApp('/order', { pages })
  await app.tap('领取')
  await app.back()
  await app.tap('购买')
  await logIn(app, '13800000001')
  expect(app.text).not.toContain('已领取')
  await app.tap('领取')
  await logIn(app, '13800000001')
  expect(app.text).toContain('已领取')
  expect(app.text).not.toContain('已领取已领取')
})

it('stays where the person has gone when the login ends after they left it', async () => {
  const app = await openApp('/order', { pages })
  await app.open('/plugins7/AboutUs/index')
  await app.open('/pages/public/login')
  const release = app.mall.hold(mallApi.default.login)
  await logIn(app, '13800000001')
  await app.back()
  release()
  await app.settle()
  expect(isLogin()).toBe('login')
  expect(openRoutes()).toEqual(['/order', '/plugins7/AboutUs/index'])
})

it('stays that of who logged in last, however late the reply to a login before theirs comes', async () => {
  const app = await openApp('/order', { pages })
  const release = app.mall.hold(mallApi.default.login)
  for (const mobile of ['13800000001', '13800000002']) {
    await app.open('/pages/public/login')
    await logIn(app, mobile)
    await app.back()
  }
  release()
  await app.settle()
  expect(useRootStore().userInfo?.nickname).toBe('新朋友')
})

it('asks whoever opens the login next for theirs, not for a mobile, before the last one’s record is there', async () => {
  const app = await openApp('/order', { pages })
  await app.open('/pages/public/login')
  const release = app.mall.hold(frameApi.userInfo)
  await logIn(app, '13800000001')
  await app.back()
  await app.tap('购买')
  expect(app.has('绑定手机')).toBe(false)
  await logIn(app, '13800000002')
  release()
  await app.settle()
  expect(useRootStore().userInfo?.nickname).toBe('新朋友')
})

it('tells who has logged in without a reply that the code may have served', async () => {
  const app = await openApp('/pages/public/login')
  await app.type('请输入您的手机号', '13800000001')
  await typeCode(app)
  await app.tap('阅读并同意')
  app.mall.loseReply(mallApi.default.login)
  await app.tap('登录', 1)
  expect(app.text).toContain('请重新获取')
})

it('is not logged in while the person is unknown, and asks for no new code to find out', async () => {
  const app = await openApp('/order', { pages })
  await app.tap('购买')
  await app.type('请输入您的手机号', '13800000001')
  await typeCode(app)
  await app.tap('阅读并同意')
  app.mall.lose(frameApi.userInfo)
  await app.tap('登录', 1)
  expect(app.text).toContain('网络不给力，请稍后重试')
  expect(isLogin()).toBe('no-login')
  await app.tap('登录', 1)
  expect(openRoutes()).toEqual(['/order'])
})
