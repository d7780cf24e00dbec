import { expect, it } from 'vitest'
import { defineComponent } from 'vue'
import { useHanded } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import { isLogin } from '@/utils/session/session'
import { mallConfig } from '@mall/stock/config'
import { Mall } from '@mall/index'
import { people } from '@mall/stock/people/people'
import { logIn, typeCode } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { accountApi } from '@/modules/account/api'

/** Taps the button, reads what is missing, fills it in, and so on down the list. */
async function expectInTurn(
  app: OpenApp,
  button: [string, number?],
  steps: [words: string, fix: () => Promise<void>][],
) {
  for (const [words, fix] of steps) {
    await app.tap(...button)
    expect(app.text).toContain(words)
    await app.wait(2500)
    await fix()
  }
}

/** The login over a page that it leads back to. */
async function openLogin() {
  const app = await openApp('/plugins7/AboutUs/index')
  await app.open('/pages/public/login')
  return app
}

it('asks for what a login lacks, and keeps what was typed when the mall refuses', async () => {
  const app = await openLogin()
  const { login } = mallApi.default
  await expectInTurn(
    app,
    ['登录', 1],
    [
      ['请输入正确的手机号', () => app.type('请输入您的手机号', '13800000001')],
      ['请输入验证码', () => app.tap('密码登录')],
      ['请输入密码', () => app.type('请输入您的密码', 'wrong123')],
      ['请同意协议后登陆', () => app.tap('阅读并同意')],
    ],
  )
  expect(app.mall.callsOf(login)).toEqual([])
  await app.tap('登录', 1)
  expect(app.text).toContain('密码不正确')
  expect(app.text).toContain('wrong123')
  expect(isLogin()).toBe('no-login')
})

it('counts on to the next code while the person looks at another way to log in', async () => {
  const app = await openLogin()
  await app.type('请输入您的手机号', '13800000001')
  await typeCode(app)
  await app.tap('密码登录')
  await app.wait(10_000)
  await app.tap('验证码登录')
  expect(app.text).toMatch(/(49|50)秒后重发/)
})

it('takes the inviter of a poster only where the person sees them', async () => {
  const mall = new Mall()
  const app = await openApp('/pages/public/registered', { mall })
  localStorage.setItem('invite_mobile', '13800000003')
  const register = async (mobile: string) => {
    await app.open('/pages/public/registered')
    await app.type('请输入您的手机号', mobile)
    await typeCode(app)
    await app.type('请输入您的密码', 'abc123')
    await app.type('请再次确认密码', 'abc123')
    await app.tap('阅读并同意')
    await app.tap('立即注册')
    await app.wait(1000)
  }
  await register('13900000008')
  const { user_setting } = useRootStore().mallConfig
  useRootStore().setMallConfig({ user_setting: { ...user_setting, is_invite_register: 1 } })
  await register('13900000009')
  const sent = mall.callsOf(mallApi.default.register).map(({ query }) => query.invite_mobile)
  expect(sent).toEqual(['', '13800000003'])
})

it('logs in by code, with the fields of that way only', async () => {
  const app = await openLogin()
  await app.tap('密码登录')
  await app.type('请输入您的密码', 'demo1234')
  await app.tap('验证码登录')
  await app.type('请输入您的手机号', '13800000001')
  await typeCode(app)
  await app.tap('阅读并同意')
  await app.tap('登录', 1)
  const sent = app.mall.callsOf(mallApi.default.login).map(({ query }) => Object.keys(query).sort())
  expect(sent).toEqual([['captcha', 'device_mac', 'device_type', 'username']])
  expect(isLogin()).toBe('login')
})

it('binds a mobile to a WeChat account once, and knows the account from then on', async () => {
  const app = await openLogin()
  localStorage.setItem('invite_mobile', '13800000003')
  const enterByWeChat = async () => {
    await app.tap('微信登录')
    await app.tap('允许')
    await app.wait(500)
  }
  await app.tap('微信登录')
  expect(app.text).toContain('请同意协议后登陆')
  await app.tap('阅读并同意')
  await enterByWeChat()
  await expectInTurn(
    app,
    ['绑定手机'],
    [
      ['请同意协议后注册', () => app.tap('阅读并同意')],
      ['请输入验证码', () => app.type('请输入您的手机号', '138')],
      ['请输入正确的手机号', () => app.type('请输入您的手机号', '13800000002')],
    ],
  )
  await typeCode(app)
  await app.tap('绑定手机')
  const [bound] = app.mall.callsOf(mallApi.user.bind)
  expect(bound?.query).toEqual({ mobile: '13800000002', captcha: expect.any(String), invite_mobile: '' })
  expect(useRootStore().userInfo?.nickname).toBe('新朋友')

  await app.open('/plugins/pages/settings/setting')
  await app.tap('退出登录')
  await app.open('/pages/public/login')
  await app.tap('阅读并同意')
  await enterByWeChat()
  expect(useRootStore().userInfo?.nickname).toBe('新朋友')
})

it('asks for what this mall wants of a new member', async () => {
  const mall = new Mall()
  const config = mall.of(mallConfig)
  Object.assign(config.basic ?? {}, { is_write_name: 1 })
  Object.assign(config.user_setting ?? {}, { is_invite_register: 1, invite_mobile_required: 1 })
  const app = await openApp('/pages/public/registered', { mall })
  const rule = '密码必须是6-11位字母和数字组合(不能纯数字)'
  await expectInTurn(
    app,
    ['立即注册'],
    [
      ['请输入昵称', () => app.type('请输入您的昵称', '小周')],
      ['请输入正确的手机号', () => app.type('请输入您的手机号', '0912345678')],
      ['手机号只能是8位或11位', () => app.type('请输入您的手机号', '13900000009')],
      ['请输入验证码', () => typeCode(app)],
      ['请输入推荐人手机号', () => app.type('推荐人手机号(必填)', '77')],
      ['请输入正确的推荐人手机号', () => app.type('推荐人手机号(必填)', '13800000003')],
      ['请输入密码', () => app.type('请输入您的密码', '123456')],
      [rule, () => app.type('请输入您的密码', ' abc123 ')],
      ['请再次确认密码', () => app.type('请再次确认密码', 'abc124')],
      ['两次输入的密码不一致', () => app.type('请再次确认密码', 'abc123')],
      ['请同意协议后注册', () => app.tap('阅读并同意')],
    ],
  )
  expect(app.text).not.toContain(rule)
  await app.tap('立即注册')
  expect(mall.of(people).byMobile('13900000009')).toMatchObject({
    nickname: '小周',
    inviterId: 77,
    password: 'abc123',
  })
})

it('sets a new password for who has forgotten theirs', async () => {
  const app = await openLogin()
  await app.tap('忘记密码')
  await expectInTurn(
    app,
    ['确认找回'],
    [
      ['请输入正确的手机号', () => app.type('请输入您的手机号', '13800000002')],
      ['请输入验证码', () => typeCode(app)],
      ['请输入密码', () => app.type('请设置您的密码', 'abc_123')],
      ['密码必须是6-11位字母和数字组合(不能纯数字)', () => app.type('请设置您的密码', 'new12345')],
    ],
  )
  await app.doubleTap('确认找回')
  expect(app.mall.callsOf(accountApi.forgetPassword)).toHaveLength(1)
  await app.wait(1000)
  await logIn(app, '13800000002', 'new12345')
  expect(isLogin()).toBe('login')
})

it('sends a pay password once, with the zero of its code, and tells the page that waits', async () => {
  const waiting = defineComponent(() => {
    const isSetPassword = useHanded('isSetPassword', 0)
    return () => `已设置：${isSetPassword.value}`
  })
  const app = await openApp('/waiting', {
    as: 'newcomer',
    pages: { '/waiting': async () => ({ default: waiting }) },
  })
  const needsPassword = () => useRootStore().mallConfig.balance_pay_setting?.is_setting_pay_password
  expect(needsPassword()).toBe(0)
  await app.open('/plugins/pages/settings/paypass', { page_source: 4 })
  await expectInTurn(
    app,
    ['确认提交'],
    [
      ['验证码必须填写哦', () => app.type('验证码', '012345')],
      ['请输入6位数字交易密码', () => app.type('设置支付密码', '12345')],
      ['请输入6位数字交易密码', () => app.type('设置支付密码', '654321')],
      ['请确认和上面的交易密码一致', () => app.type('确认支付密码', '654321')],
    ],
  )
  const { transactionPwd } = mallApi.user
  await app.doubleTap('确认提交')
  expect(app.mall.callsOf(transactionPwd).map(({ query }) => query)).toEqual([
    { mobile: 13_800_000_002, captcha: '012345', password: '654321', confirm_password: '654321' },
  ])
  expect(app.text).toContain('验证码错误')
  expect(needsPassword()).toBe(0)

  await typeCode(app)
  await app.tap('确认提交')
  expect(app.text).toContain('已设置：4')
  expect(needsPassword()).toBe(1)
})

it.each([
  ['12345', '请输入6-20位登录密码'],
  ['a'.repeat(21), '请输入6-20位登录密码'],
  ['a'.repeat(20), '登录密码已设置'],
])('answers the login password %s with %s', async (password, words) => {
  const app = await openApp('/plugins/pages/settings/loginpaypass', { as: 'shopper' })
  await typeCode(app)
  await app.type('设置登录密码', password)
  await app.type('确认登录密码', password)
  await app.tap('确认提交')
  expect(app.text).toContain(words)
})
