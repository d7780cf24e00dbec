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

it.each([
  ['nobody answers', undefined, [home, true], null],
  ['there is no such call', 404, [home, true], null],
  ['it comes empty', 0, [home, true], null],
  ['the mall refuses the session', 406, [login, false], '13900000003'],
])('takes a login whose record is missing for a stranger’s: %s', async (_, code, place, known) => {
  const app = await openApp(home, { pages, staff: 'store-1' })
  await app.open('/plugins2/Store/admin/cashierOrder')
  storeAdmin.session.staff.set(admin)
  storeAdmin.setToken('ended')
  if (code === 0) answer(storeAdmin.session.load, () => JSON.parse('null'))
  else if (code) answer(storeAdmin.session.load, () => refuse('请先登录商家', code))
  else app.mall.lose(storeAdmin.session.load)
  await app.open(login)
  await app.tap('登录')
  expect([app.route, storeAdmin.isSignedIn()]).toEqual(place)
  expect(storeAdmin.staff()?.shop_mobile ?? null).toBe(known)
  expect(pageStack().open).toHaveLength(known ? 4 : 1)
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

it('keeps who has logged in meanwhile though the record of the last one is refused', async () => {
  const app = await openApp('/pages/index/index', { pages })
  const release = app.mall.hold(storeAdmin.session.load)
  const former = storeAdmin.enter('ended').catch(() => {})
  storeAdmin.setToken('valid')
  release()
  await former
  expect(storeAdmin.isSignedIn()).toBe(true)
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
  await openApp('/pages/index/index')
  answer(tovimarStaff.session.load, () => ({ shop_mobile }))
  tovimarStaff.session.staff.set({ shop_mobile: '13800000021' })
  tovimarStaff.workFor(5)
  await tovimarStaff.enter('doctor')
  expect(localStorage.getItem('tovimarStoreId')).toBe(store)
})

it('forgets for which store the staff worked when they sign out', () => {
  tovimarStaff.setToken('doctor')
  localStorage.setItem('tovimarStoreId', '5')
  tovimarStaff.signOut()
  expect(localStorage.getItem('tovimarStoreId')).toBeNull()
})

it('loads a tab anew once another one works for somebody else or another store, not for what it does itself', async () => {
  const reload = vi.fn()
  const real = location
  const replaced = {
    get: (_: object, name: string) => (name === 'reload' ? reload : Reflect.get(real, name)),
  }
  vi.stubGlobal('location', new Proxy({}, replaced))
  const hear = () => window.dispatchEvent(new StorageEvent('storage'))
  await openApp('/pages/index/index')
  answer(tovimarStaff.session.load, () => ({ shop_mobile: '13800000021' }))
  const elsewhere = (key: string, value: string) => {
    localStorage.setItem(key, value)
    hear()
    return reload.mock.calls.length
  }
  await tovimarStaff.enter('doctor')
  tovimarStaff.workFor(5)
  hear()
  expect(elsewhere('somethingElse', '1')).toBe(0)
  expect(elsewhere('tovimarStoreId', '6')).toBe(1)
  tovimarStaff.workFor(5)
  expect(elsewhere('tovimarToken', 'nurse')).toBe(2)
  vi.unstubAllGlobals()
})
