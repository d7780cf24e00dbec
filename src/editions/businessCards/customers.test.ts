import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { businessCardApi } from './api'

const client = '/plugins2/BusinessCard/client'

it('marks a visitor as an opportunity, whom the owner then may call', async () => {
  const app = await openApp(client, { as: 'shopper' })
  const calls = () => app.text.split('打电话').length - 1
  const before = calls()
  await app.tap('商机', 1)
  await app.tap('商机客户')
  await app.tap('确定添加')
  await app.wait(500)
  expect(calls()).toBe(before + 1)
  // The list keeps its sub-tab: only direct customers can be marked.
  await app.tap('商机客户')
  expect(app.has('商机')).toBe(true)
  expect(app.text).not.toContain('间接客户')
  await app.tap('全部客户')
  await app.tap('间接客户(5人)')
  expect(app.has('商机')).toBe(false)
  expect(app.mall.callsOf(businessCardApi.customers).at(-1)?.query).toMatchObject({ relation: '2' })
})

it('shows nothing brought in as 0, and finds customers by name', async () => {
  const app = await openApp('/plugins2/Card/client', { as: 'newcomer' })
  expect(app.text).toMatch(/总客户数: 0 跟进中: 0 成交数: 0/)
  expect(app.text).toContain('暂无更多数据')
  const owner = await openApp(client, { as: 'shopper' })
  await owner.tap('查询他的名字、昵称')
  await owner.type('查询他的名字、昵称', '青柠')
  await owner.tap('搜索')
  expect(owner.text).toContain('青柠')
  expect(owner.text).not.toContain('知夏')
})

it('ranks salespeople by their place in the reply, and asks for the chosen department on both tabs', async () => {
  answer(businessCardApi.salespeople, ({ department_id }) => {
    if (department_id) return {}
    const named = (nickname: string) => ({ user: { nickname }, share_num: 5 })
    return { list: [{ ...named('甲'), card: { browse_num: 9 } }, {}, named('丙'), named('丁')] }
  })
  const app = await openApp(`${client}/sell`, { as: 'promoter' })
  expect(app.text).toMatch(/甲 5 9 .*丙 5 0 .*4 .*丁 5 0/)
  const medals = [...document.querySelectorAll<HTMLImageElement>('.medal')].map(({ alt }) => alt)
  expect(medals).toEqual(['第1名', '第3名'])
  await app.tap('部门')
  await app.tap('门店部')
  await app.tap('确认')
  await app.wait(500)
  expect(app.text).toContain('暂无数据')
  await app.tap('商品数据')
  expect(app.mall.callsOf(businessCardApi.goodsFigures)[0]?.query).toEqual({ department_id: '2' })
  expect((await openApp(`${client}/sell`, { as: 'shopper' })).has('部门')).toBe(false)
})

it('saves a card as a poster', async () => {
  const app = await openApp('/plugins2/BusinessCard/poster?id=3', { as: 'promoter' })
  expect(phone.drawn).toEqual(expect.arrayContaining(['周启航', '13800000003']))
  await app.tap('保存图片到本地')
  expect(phone.saved).toHaveLength(1)
})
