import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { profileApi } from '@/modules/posts/profileApi'

const route = '/plugins/public/pers-home-page/index'

it('shows somebody to follow, without what only the author sees', async () => {
  const app = await openApp(`${route}?type=material&userId=77`, { as: 'newcomer' })
  expect(app.text).toContain('2 粉丝')
  expect(app.text).not.toContain('审核驳回')
  expect(app.has('删除')).toBe(false)
  await app.tap('已关注')
  expect(app.text).toContain('1 粉丝')
  await app.tap('粉丝')
  expect(app.route).toBe('/plugins/public/pers-home-page/observation')
  expect(app.text).toContain('林小满')
  expect(app.text).not.toContain('新朋友')
})

it('without an id it is one’s own: the signature and the posts can be changed', async () => {
  const app = await openApp(route, { as: 'shopper' })
  expect(app.text).toContain('该用户没有个性签名')
  expect(app.text).toContain('审核驳回：图片里有其他商家的标志')
  await app.tap('删除', 2)
  await app.tap('确定')
  expect(app.text).not.toContain('审核驳回')
  await app.tap('编辑')
  await app.back()
  await app.wait(500)
  expect([app.route, app.has('介绍一下自己吧')]).toEqual([route, false])
  await app.tap('编辑')
  await app.type('介绍一下自己吧', '慢慢来')
  app.mall.refuseNext(profileApi.save, '请稍后再试')
  await app.tap('确认')
  app.mall.refuseNext(profileApi.save, '登录失效', { code: -1000 })
  await app.tap('确认')
  await logIn(app, demoPeople.shopper.mobile)
  expect(app.find('介绍一下自己吧')).toHaveProperty('value', '慢慢来')
  await app.tap('确认')
  await app.wait(1000)
  expect(app.has('介绍一下自己吧')).toBe(false)
  expect(app.text).toContain('个性签名: 慢慢来')
  await app.tap('编辑资料')
  await app.type('介绍一下自己吧', ' 好好吃饭 ')
  await app.tap('保存')
  expect(app.route).toBe(route)
  expect(app.text).toContain('个性签名: 好好吃饭')
})

it.each(['', 'course'])('begins with its first kind of posts for a link that names %j', async (type) => {
  const app = await openApp(`${route}?type=${type}&userId=77`, { as: 'newcomer' })
  expect(app.has('页面加载失败')).toBe(false)
  const [first] = document.querySelectorAll('[role=tab]')
  expect(first?.ariaSelected ?? first?.getAttribute('aria-selected')).toBe('true')
})

it('tells in a list of people who was followed on their own page', async () => {
  const app = await openApp('/plugins/public/pers-home-page/observation?type=fans&user_id=77', {
    as: 'newcomer',
  })
  expect(app.has('已关注')).toBe(false)
  await app.tap('林小满')
  await app.tap('关注')
  await app.back()
  // The notice says so too.
  await app.wait(3000)
  expect([app.has('林小满'), app.has('已关注')]).toEqual([true, true])
})

it('takes the address of a background as it is, also one with encoded letters', async () => {
  const background = 'https://cdn.mall/%E5%8E%85.png'
  answer(profileApi.detail, () => ({
    user_id: 77,
    nickname: '周启航',
    avatar_url: '',
    is_follow: 0,
    background,
    kinds: [],
  }))
  const app = await openApp(`${route}?userId=77`, { as: 'newcomer' })
  expect(app.find('更换背景图片').outerHTML).toContain(background)
})
