import { expect, it, vi } from 'vitest'
import { playsWeChat } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'
import { isLogin } from '@/utils/session/session'
import { Mall } from '@mall/index'
import { typeCode } from '@tests/accountSteps'
import { openApp } from '@tests/kit'

/** Opens the login, and gives the address to which WeChat sends the person back. */
async function askWeChat() {
  const replace = vi.fn<(address: string) => void>()
  const real = location
  const replaced = {
    get: (_: object, name: string) => (name === 'replace' ? replace : Reflect.get(real, name)),
  }
  vi.stubGlobal('location', new Proxy({}, replaced))
  await openApp('/pages/public/login', { freshPhone: false })
  vi.unstubAllGlobals()
  return replace.mock.calls[0]?.[0].replace(location.origin, '') ?? ''
}

it('takes the code that WeChat sent for a session, once, and binds a mobile where there is none', async () => {
  playsWeChat.set('1')
  // The way to WeChat and back closes the page that waits; its address stays.
  localStorage.setItem('_login_pre_url', '/plugins7/AboutUs/index?a=1')
  const app = await openApp(await askWeChat(), { freshPhone: false })
  expect(app.mall.callsOf(mallApi.user.authLogin)[0]?.query).toMatchObject({ code: 'demo', mall_id: '5' })
  expect(location.search).toBe('')
  await app.tap('《用户协议》')
  await app.back()
  expect(location.search).toBe('')
  await app.tap('绑定手机')
  expect(app.text).toContain('请同意协议后点击登录')
  await app.tap('阅读并同意')
  await app.type('请输入您的手机号', '13800000002')
  await typeCode(app)
  await app.tap('绑定手机')
  expect(isLogin()).toBe('login')
  expect(location.pathname + location.search).toBe('/plugins7/AboutUs/index?a=1')
})

it.each([
  ['?code=abc'],
  ['?code=of-a-stranger&state=5'],
  ['?code=of-a-stranger&state=5fedcba9876543210'],
  ['?state=50123456789abcdef'],
  [''],
])(
  'takes no code that WeChat hasn’t sent for this phone, as at "%s", and offers the other login',
  async (query) => {
    playsWeChat.set('1')
    localStorage.setItem('getAppId', 'demo')
    localStorage.setItem('weChatLoginState', '50123456789abcdef')
    const app = await openApp(`/pages/public/login${query}`, { freshPhone: false })
    expect(app.text).toContain('登录异常 微信授权未完成，请重新登录')
    expect(app.mall.callsOf(mallApi.user.authLogin)).toEqual([])
    await app.tap('手机号登录')
    expect(app.has('密码登录')).toBe(true)
  },
)

it('lets people log in by their number where the mall has no account in WeChat', async () => {
  playsWeChat.set('1')
  const mall = new Mall()
  mall.refuseNext(mallApi.user.jssdkConfig, '没有公众号')
  const app = await openApp('/pages/public/login', { mall, freshPhone: false })
  expect(app.has('密码登录')).toBe(true)
})
