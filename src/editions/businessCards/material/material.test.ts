import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { answer } from '@mall/engine'
import { cardMaterialApi } from './api'

const title = '企业礼品手册（2027 春）'

it('hands material on from its list, and counts who reads it and for how long', async () => {
  const seller = await openApp('/plugins2/BusinessCard/material?menu_id=3', { as: 'shopper' })
  const { mall } = seller
  await seller.tap(`分享${title}`)
  await seller.tap('取消')
  expect(mall.callsOf(cardMaterialApi.countShare)).toEqual([])
  await seller.tap(`分享${title}`)
  await seller.tap('复制链接')
  expect(seller.route).toBe('/plugins2/BusinessCard/material')
  expect(seller.text).toContain('236')

  const customer = await openApp(phone.clipboard.split('#')[1] ?? '', { as: 'newcomer', mall })
  expect([customer.route, customer.query?.id]).toEqual(['/plugins2/BusinessCard/materialDetail', '3'])
  await customer.tap('查看')
  expect(phone.opened[0]).toContain('sales-manual')
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 90_000)
  await customer.back()
  expect(mall.callsOf(cardMaterialApi.countReading)[0]?.query).toEqual({ id: 3, seconds: 90 })
})

it.each([
  ['/plugins2/BusinessCard/material', 3],
  ['/plugins2/Card/material', 2],
])('shows on %s %i figures of material that nobody has opened', async (page, figures) => {
  answer(cardMaterialApi.list, () => ({ list: [{ id: 1, title: '新资料' }], page_count: 1 }))
  const app = await openApp(page, { as: 'shopper' })
  const shown = app.screen[0]?.querySelectorAll('article footer span') ?? []
  expect([...shown].map((figure) => figure.textContent?.trim())).toEqual(Array(figures).fill('0'))
})

it('narrows the material by type and category, and searches the category that was open', async () => {
  const app = await openApp('/plugins2/Card/material', { as: 'shopper' })
  await app.tap('全部类型')
  await app.tap('文件')
  await app.tap('展开')
  await app.tap('企业礼品')
  await app.tap('请输入标题/简介')
  expect([app.route, app.query]).toEqual([
    '/plugins2/Card/search',
    { from: 'material-list', currentTab: '3' },
  ])
  await app.type('请输入标题/简介', '茶歇')
  await app.tap('搜索')
  const asked = app.mall.callsOf(cardMaterialApi.list).map(({ query }) => query)
  expect(asked.map(({ ext_type, category_id, keyword }) => [ext_type, category_id, keyword])).toEqual([
    [undefined, undefined, undefined],
    ['文件', undefined, undefined],
    ['文件', '3', undefined],
    [undefined, '3', undefined],
    [undefined, '3', '茶歇'],
  ])
  expect(app.text).toContain('会议茶歇报价单模板')
  expect(app.text).not.toContain(title)
})

it('shows in WeChat’s browser where its menu is, and counts the share once that was read', async () => {
  const app = await openApp('/plugins2/Card/materialDetail?id=3', { as: 'shopper' })
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('MicroMessenger')
  vi.stubGlobal('wx', {
    config: () => {},
    ready: (listener: () => void) => listener(),
    error: () => {},
    updateAppMessageShareData: ({ success }: { success: () => void }) => success(),
  })
  await app.tap('分享给客户')
  const guide = document.querySelector<HTMLElement>('img[src*="share-guide"]')
  expect(app.mall.callsOf(cardMaterialApi.countShare)).toEqual([])
  guide?.click()
  await app.settle()
  expect(app.mall.callsOf(cardMaterialApi.countShare)).toHaveLength(1)
  vi.unstubAllGlobals()
})
