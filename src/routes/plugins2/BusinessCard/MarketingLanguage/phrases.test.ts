import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { phraseApi, type Phrase } from './api'

const page = '/plugins2/BusinessCard/MarketingLanguage/index'

it('copies a phrase as its author has typed it, and lets them change it', async () => {
  const app = await openApp(page, { as: 'shopper' })
  await app.tap('新建话术')
  await app.type('标题', '满减')
  await app.tap('分类')
  await app.tap('促成下单')
  await app.tap('确认')
  await app.type('内容', '满 100 <b>减 10</b>\n今天 & 明天')
  app.mall.loseReply(phraseApi.save)
  await app.tap('保存')
  await app.tap('保存')
  await app.wait(1000)
  expect([app.route, app.text.split('满减').length]).toEqual([page, 2])
  await app.tap('复制')
  expect(phone.clipboard).toBe('满 100 <b>减 10</b>\n今天 & 明天')
  await app.tap('编辑')
  expect(app.find('内容').closest('.van-cell')?.querySelector('textarea')?.value).toBe(phone.clipboard)
})

it('leaves the pictures of a phrase whose title alone is changed', async () => {
  const content = '<p>看图：<img src="/static/banner/tea.svg"></p><p>今天到货</p>'
  answer(phraseApi.detail, ({ id }) => ({ id, name: '到货', category_id: 1, content }))
  const app = await openApp('/plugins2/BusinessCard/MarketingLanguage/edit?id=1', { as: 'shopper' })
  await app.type('标题', '春茶到货')
  await app.tap('保存')
  expect(app.mall.callsOf(phraseApi.save)[0]?.query).toMatchObject({ name: '春茶到货', content })
})

it('moves a phrase past its neighbour, unless the mall refuses', async () => {
  const app = await openApp(page, { as: 'shopper' })
  const order = () =>
    [...(app.screen[0]?.querySelectorAll('h3') ?? [])].slice(0, 3).map((name) => name.textContent)
  const [first, second, third] = order()
  await app.tap(`下移${second}`)
  expect(order()).toEqual([first, third, second])
  app.mall.refuseNext(phraseApi.move, '稍后再试')
  await app.tap(`上移${second}`)
  expect(order()).toEqual([first, third, second])
  await app.pullDown()
  expect(order()).toEqual([first, third, second])
})

const own = { is_my: 1, is_set: 0 }
it.each<[string, Partial<Phrase>[], string[]]>([
  ['one alone', [own], ['编辑']],
  [
    'one’s own between others’',
    [{ is_my: 0 }, own, { is_my: 0 }],
    ['下移0', '上移1', '下移1', '编辑', '上移2'],
  ],
  ['one that is used often', [{ ...own, is_set: 1 }, own], ['编辑', '上移1', '编辑']],
  ['those that nobody may order', [{}, {}], []],
])('offers for %s what can be done with it', async (_, phrases, offered) => {
  answer(phraseApi.list, () => ({
    list: phrases.map((phrase, id) => ({ id: id + 1, name: String(id), content: '', ...phrase })),
    page_count: 1,
  }))
  const app = await openApp(page, { as: 'shopper' })
  const buttons = [...(app.screen[0]?.querySelectorAll('article button') ?? [])]
  const names = buttons.map((button) => button.getAttribute('aria-label') ?? button.textContent?.trim())
  expect(names.filter((name) => name && /移|编辑/.test(name))).toEqual(offered)
})

it.each([3, 4])('lays %i categories out', async (count) => {
  answer(phraseApi.categories, () => Array.from({ length: count }, (_, id) => ({ id, name: `分类${id}` })))
  answer(phraseApi.list, () => ({ list: [], page_count: 0 }))
  const app = await openApp(page, { as: 'shopper' })
  expect([app.has('展开'), app.has('暂无话术')]).toEqual([count > 3, true])
})
