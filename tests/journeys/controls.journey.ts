import { expect, it } from 'vitest'
import { openPhone } from './kit'

it.each([375, 800])(
  'on a screen of %i px a floating button is drawn aside without being tapped',
  async (width) => {
    const phone = await openPhone('/dev/components')
    await phone.page.setViewportSize({ width, height: 812 })
    await phone.tap('控件')
    const button = phone.page.getByRole('button', { name: '客服' })
    const column = await phone.page.locator('#app').boundingBox()
    const drag = async (by: { x: number; y: number }) => {
      const { x = 0, y = 0 } = (await button.boundingBox()) ?? {}
      await phone.page.mouse.move(x + 20, y + 20)
      await phone.page.mouse.down()
      await phone.page.mouse.move(x + 20 + by.x, y + 20 + by.y, { steps: 4 })
      await phone.page.mouse.up()
    }

    await drag({ x: -300, y: -900 })
    expect(await phone.page.locator('.van-toast').count()).toBe(0)
    expect(await button.boundingBox()).toMatchObject({ x: (column?.x ?? 0) + 8, y: 8 })
    await drag({ x: 3, y: 2 })
    await phone.sees('点击')
  },
)

it('shows a long text in part until it is unfolded', async () => {
  const phone = await openPhone('/dev/components')
  await phone.tap('控件')
  const heightOf = async () => (await phone.page.locator('.view').boundingBox())?.height ?? 0
  await phone.sees('展开')
  const folded = await heightOf()
  await phone.tap('展开')
  await phone.sees('收起')
  expect(await heightOf()).toBeGreaterThan(folded * 2)
})

it.each([
  ['/plugins5/VostraneSupplyChain/catesGoods', 'goods/category', '价格', '影音会员'],
  ['/customAddons3/ConsumptionFission/index', 'user-data/reward-list', /^待结算\(/, '累计奖励'],
  ['/customDesigns/DravikStore/order/detail?id=7001', 'order/detail', '退换', '21007001'],
] as const)(
  'on %s nothing moves under the finger while %s is awaited',
  async (route, late, control, comes) => {
    const phone = await openPhone(route, {
      as: 'shopper',
      before: (page) =>
        page.route(`**/api/**/${late}*`, async (call) => {
          await page.waitForTimeout(1000)
          await call.continue()
        }),
    })
    const top = async () => (await phone.find(control).boundingBox())?.y
    await phone.find(control).waitFor()
    const first = await top()
    await phone.sees(comes)
    expect(await top()).toBe(first)
  },
)

it('asks no further by itself where the mall counts pages without rows', async () => {
  const asked: (string | null)[] = []
  const phone = await openPhone('/plugins/pages/order/list', {
    as: 'shopper',
    before: (page) =>
      page.route('**/order/list?*', async (call) => {
        const number = new URL(call.request().url()).searchParams.get('page')
        asked.push(number)
        const response = await call.fetch()
        const json = await response.json()
        Object.assign(json.data, { page_count: 99, list: number === '1' ? json.data.list.slice(0, 1) : [] })
        await call.fulfill({ response, json })
      }),
  })
  await phone.sees('加载更多')
  await phone.page.waitForTimeout(500)
  expect(asked).toEqual(['1', '2'])
})
