import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp, type OpenApp } from '@tests/kit'
import { chooseFiles } from '@tests/phone'
import { superOrderApi } from '../api'
import { declarationMemberApi } from './api'

const folder = '/customAddons2/SuperOrder/My'
async function typeCount(app: OpenApp, goods: string, count: string) {
  const input = app.find(`${goods}发货数量`).querySelector('input')
  input?.focus()
  if (input) input.value = count
  input?.dispatchEvent(new Event('input'))
  input?.blur()
  await app.settle()
  return input?.value
}

it('ships a part of an order, which its buyer then follows, and later the rest', async () => {
  const mall = new Mall()
  let app = await openApp(`${folder}/index`, { as: 'promoter', mall })
  await app.tap('订单中心')
  expect(app.text).toContain('需发货订单 1')
  await app.tap('发货')
  await app.tap('确认发货')
  expect(app.text).toContain('请选择物流公司')
  await app.tap('物流公司')
  await app.tap('确认')
  await app.type('物流单号', '  ')
  await app.tap('确认发货')
  expect(app.text).toContain('请输入物流单号')
  await app.type('物流单号', 'SF20270101')

  expect(await typeCount(app, '正山小种 松烟香', '9')).toBe('5')
  expect(await typeCount(app, '正山小种 松烟香', '0')).toBe('0')
  expect(await typeCount(app, '手作紫砂小品壶', '')).toBe('0')
  await app.tap('确认发货')
  expect(app.text).toContain('请至少选择一个商品进行发货')
  await typeCount(app, '正山小种 松烟香', '2')
  await app.tap('确认发货')
  await app.tap('确认')
  expect(app.text).toContain('发货成功')
  expect(mall.callsOf(superOrderApi.ship).map(({ query }) => query)).toMatchObject([
    {
      id: 983,
      express_no: 'SF20270101',
      goods_data: [
        { goods_id: 6, num: 0 },
        { goods_id: 3, num: 2 },
      ],
    },
  ])

  await app.tap('返回')
  expect(app.route).toBe(`${folder}/OrderCenter/myOrder`)
  expect(app.text).toContain('部分发货')
  await app.tap('发货')
  expect(app.text).toContain('待发数量: 3件')
  await app.tap('物流公司')
  await app.tap('确认')
  await app.type('物流单号', 'SF20270102')
  await app.tap('确认发货')
  await app.tap('确认')
  await app.tap('返回')
  await app.back()
  expect(app.route).toBe(`${folder}/index`)

  app = await openApp(`${folder}/OrderCenter/myOrder`, { as: 'shopper', mall })
  await app.tap('查看物流')
  expect(app.text).toMatch(/包裹-1 包裹-2 .*SF20270101/)
  await app.back()
  await app.tap('确认收货')
  await app.tap('确定')
  expect(app.text).toContain('已收货')
  await app.back()
  expect(app.route).toBe(`${folder}/index`)
})

it('shows what still waits where nobody knows whether a parcel was taken down', async () => {
  const mall = new Mall()
  let app = await openApp(`${folder}/OrderCenter/orderShipped?id=983`, { as: 'promoter', mall })
  await typeCount(app, '正山小种 松烟香', '2')
  await app.tap('物流公司')
  await app.tap('确认')
  await app.type('物流单号', 'SF20270101')
  mall.loseReply(superOrderApi.ship)
  await app.tap('确认发货')
  await app.tap('确认')
  expect(app.text).toContain('网络异常，操作可能已经成功，请先查看结果')
  expect(app.text).toContain('待发数量: 3件')
  expect(app.find('请输入物流单号')).toHaveProperty('value', '')

  app = await openApp(`${folder}/OrderCenter/viewLogistics?order_id=983`, { as: 'shopper', mall })
  expect(app.text).toMatch(/包裹-1 .*SF20270101/)
})

it('ships by the waybill alone where the mall lists no carriers', async () => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  const waiting = await superOrderApi.waiting({ id: 983 })
  answer(superOrderApi.waiting, () => ({ ...waiting, express_list: [] }))
  answer(superOrderApi.ship, () => null)
  await app.open(`${folder}/OrderCenter/orderShipped`, { id: 983 })
  await app.type('物流单号', 'SF20270101')
  await app.tap('确认发货')
  await app.tap('确认')
  expect(app.text).toContain('发货成功')
})

it('asks for the orders in the shopper’s own name alone, with an empty search where nothing is looked for', async () => {
  const app = await openApp(`${folder}/OrderCenter/myOrder`, { as: 'shopper' })
  const [call] = app.mall.callsOf(superOrderApi.list)
  expect(call?.query).toMatchObject({ status: 'all', type: '', keyword: '' })
  expect(call?.headers).not.toHaveProperty('x-access-kelmont-token')
})

async function upload(app: OpenApp, button: string, index = 0) {
  await app.tap(button, index)
  chooseFiles(new File(['me'], 'me.png', { type: 'image/png' }))
  await app.settle()
}

it('takes who applies in as a service provider, once the mall has looked at it', async () => {
  const mall = new Mall()
  const app = await openApp(`${folder}/index`, { as: 'shopper', mall })
  await app.tap('申请身份')
  await app.type('姓名', '林小满')
  await app.type('手机号', '1380000000')
  await app.tap('确认')
  expect(app.text).toContain('请输入正确的手机号')
  await app.type('手机号', '13800000001')
  await app.tap('确认')
  expect(app.text).toContain('请选择申请身份')
  await app.tap('请选择申请的身份')
  await app.tap('确认')
  await app.tap('确认')
  expect(app.text).toContain('请至少上传1张证件图片')

  await upload(app, '上传图片')
  await upload(app, '上传图片')
  expect(app.text).toContain('证件照上传成功')
  await app.tap('查看图片', 1)
  await upload(app, '替换图片')
  expect(app.text).toContain('第2张证件照替换成功')
  await app.tap('确认')
  await app.tap('确认提交', 1)
  expect(app.text).toContain('提交成功')
  expect(mall.callsOf(declarationMemberApi.apply).map(({ query }) => query)).toMatchObject([
    { level: 1, id_card_pic: [expect.any(String), expect.any(String)], license_pic: [] },
  ])

  await app.tap('返回')
  expect(app.text).toContain('审核备注：证件照不清晰')
  const stamps = [...document.querySelectorAll<HTMLImageElement>('article header img')].map(({ alt }) => alt)
  expect(stamps).toEqual(['审核中', '审核未通过'])
  await app.back()
  expect([app.route, app.has('申请身份')]).toEqual([`${folder}/index`, true])
  await app.wait(60_000)
  await app.pullDown()
  expect([app.has('服务概况'), app.has('申请身份')]).toEqual([true, false])
})

it('offers no identity that stands for none, where the mall’s own levels don’t come', async () => {
  const mall = new Mall()
  mall.refuseNext(declarationMemberApi.levels, '系统繁忙')
  const app = await openApp(`${folder}/applyForIdentity`, { as: 'shopper', mall })
  await app.type('姓名', '林小满')
  await app.type('手机号', '13800000001')
  await app.tap('请选择申请的身份')
  await app.tap('确认')
  expect(app.text).toContain('管理服务商')
  await app.tap('确认')
  expect(app.text).toContain('请选择申请身份')
})

it.each([
  ['index', '已结算', declarationMemberApi.commissions, 'settle', /已结算 .*\+[\d.]+ 已结算/],
  ['serviceOverview', '已解绑', declarationMemberApi.served, '2', /林小满 ID：101 已解绑 服务次数 3/],
])('shows a provider on %s what is %s', async (page, tab, list, status, shown) => {
  const app = await openApp(`${folder}/${page}`, { as: 'promoter' })
  await app.tap(tab)
  expect(app.mall.callsOf(list).map(({ query }) => query.status)).toEqual(['all', status])
  expect(app.text).toMatch(shown)
})
