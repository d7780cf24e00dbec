import { expect, it, vi } from 'vitest'
import { storedRecord } from '@/platform/storage'
import { createLogins } from '@/utils/session/logins'
import { openApp } from '@tests/kit'
import { defineStaffLogin } from './defineStaffLogin'
import { noLogin } from './rememberedLogin'

const route = '/plugins2/Store/admin/login'
const logIn = vi.fn(async () => 'token')
const enter = vi.fn(async () => {})
const login = defineStaffLogin({
  title: '机构后台登录',
  account: '机构账号',
  password: '机构密码',
  remembered: storedRecord('clinicLogin', noLogin),
  boxes: { remember: '记住密码', autologin: '下次自动登录' },
  link: { name: '去入驻', opens: '/plugins7/AboutUs/index' },
  logIn,
  office: { logIn: createLogins(), enter },
})

it('asks in the office’s own words, and sends of its boxes what was touched', async () => {
  const app = await openApp(route, { pages: { [route]: async () => ({ default: login }) } })
  await app.type('机构账号', 'clinic')
  await app.tap('登录')
  expect(app.has('请输入机构密码')).toBe(true)
  await app.type('机构密码', 'secret')
  await app.tap('登录')
  await app.tap('下次自动登录')
  await app.tap('登录')
  const typed = { username: 'clinic', password: 'secret' }
  expect(logIn.mock.calls).toEqual([
    [typed, { remember: false }],
    [typed, { remember: false, autologin: true }],
  ])
  await app.tap('去入驻')
  expect(app.route).toBe('/plugins7/AboutUs/index')
})

it('begins no session for a login whose reply comes after that to a later one', async () => {
  const app = await openApp(route, { pages: { [route]: async () => ({ default: login }) } })
  let answerFirst: (token: string) => void = () => {}
  logIn.mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)))
  for (const name of ['first', 'second']) {
    await app.open(route)
    await app.type('机构账号', name)
    await app.type('机构密码', 'secret')
    await app.tap('登录')
  }
  answerFirst('late')
  await app.settle()
  expect(enter).not.toHaveBeenCalledWith('late')
})
