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
  ['?code=abc', '微信没有确认这次登录'],
  ['?code=abc&state=', '微信没有确认这次登录'],
  ['?code=of-a-stranger&state=5', '微信没有确认这次登录'],
  ['?code=of-a-stranger&state=5fedcba9876543210', '微信没有确认这次登录'],
  ['', '商城还没有开通微信登录'],
])('says at%s why there is no login, and offers another try', async (query, reason) => {
  playsWeChat.set('1')
  localStorage.setItem('weChatLoginState', '50123456789abcdef')
  const mall = new Mall()
  mall.refuseNext(mallApi.user.jssdkConfig, '没有公众号', { times: 2 })
  const app = await openApp(`/pages/public/login${query}`, { mall, freshPhone: false })
  expect(app.text).toContain(`登录异常 ${reason}`)
  expect(mall.callsOf(mallApi.user.authLogin)).toEqual([])
  await app.tap('重新登录')
  expect(app.text).toContain('商城还没有开通微信登录')
})
