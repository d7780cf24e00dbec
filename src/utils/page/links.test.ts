import { expect, it, vi } from 'vitest'
import { defineComponent } from 'vue'
import { useRootStore } from '@/store/root'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import { loginModel, useEntrance } from '@/utils/session/session'
import { LoginSkip } from '@/routes/pages/public/afterLogin'
import { pageJump } from './links'

const goods = '/plugins/pages/goods/detail'
const LoginPage = defineComponent(() => {
  useEntrance()
  return () => '登录'
})
const pages = { '/pages/public/login': async () => ({ default: LoginPage }) }

it('opens what a link means', async () => {
  const browser = vi.spyOn(window, 'open').mockReturnValue(null)
  const app = await openApp('/pages/index/index', { as: 'shopper', pages })

  async function opened(...jump: Parameters<typeof pageJump>) {
    browser.mockClear()
    pageJump(...jump)
    await app.settle()
    const { route, query } = app
    if (route !== '/pages/index/index') await app.back()
    const outside = browser.mock.calls[0]?.[0]
    return outside ?? (route === '/pages/index/index' ? 'nothing' : [route, query])
  }

  expect(await opened({ route: `${goods}?proId=1` })).toEqual([goods, { proId: '1' }])
  expect(await opened(`plugins/pages/goods/detail?proId=1`)).toEqual([goods, { proId: '1' }])
  expect(await opened({ route: '/a?uid={user_id}', titleName: '团队' })).toEqual(['/a', { uid: '101' }])
  expect(await opened({ route: '/a', titleName: '团队' })).toEqual(['/a', { title: '团队' }])
  expect(await opened({ route: '/a?url=https://example.com/?id=1', titleName: '团队' })).toEqual([
    '/a',
    { url: 'https://example.com/?id=1', title: '团队' },
  ])
  expect(await opened({ open_type: 'web', route: '/x', params: { open_type: 'page', route: '/b' } })).toEqual(
    ['/b', {}],
  )
  expect(await opened({ route: '/c', params: { id: 5, goods_name: '茶' } })).toEqual(['/c', {}])
  expect(await opened('https://example.com/a?b=1', 'web')).toBe('https://example.com/a?b=1')
  expect(await opened({ route: 'https://example.com/' })).toBe('https://example.com/')
  expect(await opened('javascript:alert(1)', 'web')).toBe('nothing')
  expect(await opened('javascript:alert(1)')).toEqual(['/javascript:alert(1)', {}])
  expect(await opened({ open_type: 'applet', route: '/a' })).toBe('nothing')
  expect(await opened({ titleName: '没有目标' })).toBe('nothing')
  expect(await opened({ open_type: 'wechat_video_account', appid: 'wx1' })).toBe('nothing')
  expect(app.text).toContain('请到微信小程序中操作')
})

const registerInfo = { is_enable: 1, is_required: 1 }
const membership = { is_enable_login: 1, is_dcuser: 0 }
answer(coreApi('register-info/v1/default', { check: get('check') }).check, () => registerInfo)
answer(coreApi('double-copy/v1/default', { user: get('get-user') }).user, () => membership)

it.each([
  { addons: [], lands: '/a' },
  { addons: ['DoubleCopy'], lands: '/plugins/DoubleCopy/goods/list' },
  { addons: ['DoubleCopy', 'RegisterInfo'], lands: '/plugins3/RegisterInfo/index' },
  { addons: ['RegisterInfo'], isRequired: 0, lands: '/a' },
  { addons: ['RegisterInfo'], isRequired: 0, mobile: '', lands: '/plugins3/RegisterInfo/index' },
])('after a login with $addons one lands on $lands', async ({ addons, isRequired = 1, mobile, lands }) => {
  registerInfo.is_required = isRequired
  const app = await openApp('/a', { as: 'shopper', pages })
  const root = useRootStore()
  root.setMallConfig({ ...root.mallConfig, addons })
  if (mobile !== undefined) root.setUserInfo({ user_id: 101, mobile })
  loginModel()
  await app.settle()
  await LoginSkip()
  await app.settle()
  expect(app.route).toBe(lands)
})
