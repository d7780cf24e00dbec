import { expect, it, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { pageStack } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { answer, refuse } from '@mall/engine'
import { openApp } from '@tests/kit'
import { storeAdmin, tovimarStaff } from './backOffices'
import { get } from '@/utils/server/contract'
import { signOut } from './session'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/session/useSubmit'

const home = '/plugins2/Store/admin/store'
const login = '/plugins2/Store/admin/login'
const admin = { id: 3, store_name: '文三路店', shop_mobile: '13900000003', logo_img: '' }
const { info } = storeAdmin.api('store/v1/store', { info: get<{}, typeof admin>('store-info') })
answer(info, (_, visit) =>
  visit.header('x-access-store-token') === 'valid' ? admin : refuse('请先登录商家', 406),
)

const HomePage = defineComponent(() => {
  const store = useLoad(() => info())
  return () => store.data?.store_name ?? h('button', { onClick: store.load }, store.failure)
})
const LoginPage = defineComponent(() => {
  const { submit } = useSubmit(() => storeAdmin.enter('valid'))
  return () => h('button', { onClick: submit }, '登录')
})
const pages = { [home]: async () => ({ default: HomePage }), [login]: async () => ({ default: LoginPage }) }

it('asks the staff to log in where it is needed, and goes on with the page that waits', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper', pages })
  await app.open(home)
  expect(app.route).toBe(login)
  await app.tap('登录')
  expect([app.route, app.text]).toEqual([home, expect.stringContaining('文三路店')])
  expect(storeAdmin.staff()?.shop_mobile).toBe('13900000003')
  await app.back()
  expect(app.route).toBe('/pages/index/index')
})

it('lets who leaves the login go on backwards, and leads there again when asked to', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper', pages })
  await app.open(home)
  await app.back()
  expect(app.route).toBe(home)
  await app.tap('请先登录商家')
  expect(app.route).toBe(login)
  await app.back()
  await app.back()
  expect(app.route).toBe('/pages/index/index')
})

it('shows whoever logs in next nothing that the last one had open', async () => {
  const app = await openApp(home, { pages, staff: 'store-1' })
  await app.open('/plugins2/Store/admin/cashierOrder')
  storeAdmin.setToken('ended')
  await app.pullDown()
  expect(app.route).toBe(login)
  await app.tap('登录')
  expect([app.route, app.text]).toEqual([home, expect.stringContaining('文三路店')])
  expect(pageStack().open).toHaveLength(1)
})

it('begins no session without the record of who it is', async () => {
  const app = await openApp(home, { pages, staff: 'store-1' })
  storeAdmin.setToken('ended')
  app.mall.lose(storeAdmin.session.load)
  await app.open(login)
  await app.tap('登录')
  expect([app.route, storeAdmin.isSignedIn()]).toEqual([login, false])
  await app.tap('登录')
  expect([app.route, storeAdmin.staff()?.id]).toEqual([home, 3])
})

it('opens the office from a login that nobody asked for', async () => {
  const app = await openApp('/pages/index/index', { pages })
  await app.open(login)
  await app.tap('登录')
  expect(app.route).toBe(home)
  await app.back()
  expect(app.route).toBe('/pages/index/index')
})

it('keeps nothing of staff who sign out before their record is there', async () => {
  const app = await openApp('/pages/index/index', { pages })
  storeAdmin.setToken('valid')
  const release = app.mall.hold(info)
  const told = vi.fn()
  const loaded = storeAdmin.setInfo(told)
  storeAdmin.signOut()
  release()
  await loaded
  expect([storeAdmin.staff(), told.mock.calls]).toEqual([null, []])
})

it('keeps the sessions of shopper and staff apart', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper', pages })
  storeAdmin.setToken('valid')
  tovimarStaff.setToken('doctor')
  await info()
  expect(app.mall.callsOf(info)[0]?.headers).toMatchObject({
    'x-access-token': 'demo-101',
    'x-access-store-token': 'valid',
  })
  storeAdmin.signOut()
  expect(useRootStore().token).toBe('demo-101')
  signOut()
  expect([storeAdmin.isSignedIn(), tovimarStaff.isSignedIn()]).toEqual([false, true])
})

it.each([
  ['the same person', '13800000021', '5'],
  ['somebody else', '13800000022', null],
])('after an ended session %s works for the store %s', async (_, shop_mobile, store) => {
  const app = await openApp('/pages/index/index')
  answer(tovimarStaff.session.load, () => ({ shop_mobile }))
  tovimarStaff.session.staff.set({ shop_mobile: '13800000021' })
  tovimarStaff.workFor(5)
  // Also when they log in on a bad connection.
  app.mall.lose(tovimarStaff.session.load)
  await expect(tovimarStaff.enter('doctor')).rejects.toThrow()
  await tovimarStaff.enter('doctor')
  expect(localStorage.getItem('tovimarStoreId')).toBe(store)
})

it('forgets for which store the staff worked when they sign out', () => {
  tovimarStaff.setToken('doctor')
  localStorage.setItem('tovimarStoreId', '5')
  tovimarStaff.signOut()
  expect(localStorage.getItem('tovimarStoreId')).toBeNull()
})
