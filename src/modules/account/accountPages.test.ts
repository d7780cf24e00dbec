import { expect, it } from 'vitest'
import { useRootStore } from '@/store/root'
import { changeUser, signOut } from '@/utils/session/session'
import { onAppEvent } from '@/utils/page/eventHub'
import { mallApi } from '@/utils/api'
import { mallConfig } from '@mall/stock/config'
import { Mall } from '@mall/index'
import { demoPeople, people } from '@mall/stock/people/people'
import { codeIn, logIn } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { chooseFiles } from '@tests/phone'

it.each([
  ['', '隐私政策', '我们只收集提供服务所必需的信息'],
  ['?type=user_agree', '用户协议', '妥善保管账号和密码'],
  ['?type=service_agree&id=1', '服务协议', '会员权益仅限本人使用'],
  ['?type=form_agree&id=3', '表单协议', '仅用于处理本次申请'],
  ['?type=goHelp', '', '请准备好身份证'],
  ['?type=solmarek&id=5', '', '佣金将按月结算'],
  ['?type=activity_detail', '打卡活动详情', '审核通过一张得 20 积分'],
  ['?type=constructor', '隐私政策', '我们只收集提供服务所必需的信息'],
])('the document%s is titled "%s"', async (query, title, words) => {
  const mall = new Mall()
  mall.of(mallConfig).addons?.push('Solmarek')
  const app = await openApp(`/plugins/pages/privacyPolicy/privacyPolicy${query}`, { mall })
  expect(app.text).toContain(words)
  expect(app.text.trim().startsWith(title)).toBe(true)
})

it('has no way back from a document that the app was opened with', async () => {
  const app = await openApp('/plugins/pages/privacyPolicy/privacyPolicy')
  const arrows = () => app.screen[0]?.querySelectorAll('.nav-bar__back').length
  expect(arrows()).toBe(0)
  await app.open('/plugins/pages/privacyPolicy/privacyPolicy', { type: 'user_agree' })
  expect(arrows()).toBe(1)
})

it('saves a new avatar, tells the app of it and goes back', async () => {
  const app = await openApp('/plugins/pages/settings/userInfo', { as: 'shopper' })
  const heard: string[] = []
  const stop = onAppEvent('avatarChanged', (url) => heard.push(url))
  const change = async (type = 'image/png') => {
    await app.tap('选择新头像')
    await app.tap('从相册选择')
    await app.wait(500)
    chooseFiles(new File(['me'], 'me', { type }))
    await app.settle()
  }
  await app.tap('头像')
  await change('text/plain')
  expect(app.text).toContain('只能选择图片')
  app.mall.refuseNext(mallApi.user.updateInfo, '')
  await change()
  expect(app.text).toContain('保存失败')
  const shown = document.querySelector('.picture img')?.getAttribute('src')
  const kept = app.mall.of(people).byId(demoPeople.shopper.user_id)?.avatar_url
  expect([shown === kept, kept]).toEqual([false, expect.stringContaining('/static/avatar/')])
  await change()
  expect(app.text).toContain('头像修改成功')
  const saved = app.mall.of(people).byId(demoPeople.shopper.user_id)
  expect(saved).toMatchObject({ nickname: '林小满', avatar_url: expect.stringContaining('/static/') })
  await app.wait(1000)
  stop()
  expect(heard).toEqual([saved?.avatar_url])
  expect(app.route).toBe('/plugins/pages/settings/userInfo')
})

it('brings nobody back who has signed out before their new name was saved', async () => {
  const app = await openApp('/plugins/pages/settings/userInfo', { as: 'shopper' })
  await app.type('请输入昵称', '满满')
  const release = app.mall.hold(mallApi.user.updateInfo)
  await app.tap('保存')
  signOut()
  useRootStore().setToken('demo-102')
  release()
  await app.settle()
  expect([useRootStore().userInfo, localStorage.getItem('userInfo')]).toEqual([null, null])
})

it.each([
  ['is refused', (app: OpenApp) => app.mall.refuseNext(mallApi.user.updateInfo, '登录失效', { code: -1000 })],
  ['has ended', () => useRootStore().setToken('ended')],
])('keeps a typed nickname for who has to log in again, as their session %s', async (_, end) => {
  const app = await openApp('/plugins/pages/settings/userInfo', { as: 'shopper' })
  await app.type('请输入昵称', '满满')
  end(app)
  await app.tap('保存')
  await logIn(app, '13800000001')
  expect(app.text).toContain('昵称 满满')
})

it('saves the nickname that was typed, also where another phone has changed it meanwhile', async () => {
  const app = await openApp('/plugins/pages/settings/userInfo', { as: 'shopper' })
  await app.type('请输入昵称', '满满')
  const person = app.mall.of(people).byId(demoPeople.shopper.user_id)
  Object.assign(person ?? {}, { nickname: '林大满' })
  await app.tap('保存')
  expect([person?.nickname, app.text.includes('保存成功')]).toEqual(['满满', true])
})

it('keeps a nickname that is slow to be saved beside an avatar that is changed meanwhile', async () => {
  const app = await openApp('/plugins/pages/settings/userInfo', { as: 'shopper' })
  await app.type('请输入昵称', '满满')
  const release = app.mall.hold(mallApi.user.updateInfo)
  await app.tap('保存')
  const avatar_url = '/static/avatar/new.svg'
  const changed = changeUser({ avatar_url }, (user) => mallApi.user.updateInfo(user))
  await app.settle()
  release()
  await app.settle()
  await changed
  const saved = app.mall.of(people).byId(demoPeople.shopper.user_id)
  expect(saved).toMatchObject({ nickname: '满满', avatar_url })
})

it('deletes an account after a code to its mobile', async () => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'newcomer' })
  await app.open('/customAddons2/logoff/index')
  await app.tap('注销账号', 1)
  expect(app.text).toContain('我们已经发送了验证码到您的手机：138****0002')
  const sentCode = codeIn(app.text)
  await app.tap('确认')
  expect(app.text).toContain('请输入验证码')
  await app.type('输入验证码', sentCode)
  await app.tap('确认')
  expect(app.mall.of(people).byMobile(demoPeople.newcomer.mobile)).toBeUndefined()
  expect(app.route).toBe('/pages/index/index')
  expect(localStorage.getItem('token')).toBeNull()
})
