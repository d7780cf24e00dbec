import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import { bonusPoolApi, bossApi, shareholderApi, type ShareholderCentre } from './api'

const centre = '/plugins/partner/index'

const standing = (fields: Partial<ShareholderCentre> & Record<string, unknown>): ShareholderCentre => ({
  is_boss: 1,
  nickname: '周启航',
  user_id: 77,
  list: { list: [] },
  ...fields,
})

it('shows the figures and ways that the mall has arranged, under its names and in its order', async () => {
  answer(shareholderApi.index, () =>
    standing({
      custom_plugin_name: '联合股东',
      performance: 1234.5,
      visits: 12,
      boss_page_index: [
        { code: 'agent_frozen_price', title: '营业额', is_show: 1 },
        { code: 'visits', title: '到访', is_show: 1, key: 'visits', url: '/plugins/partner/bonus' },
        { code: 'temp_amount', title: '已分', is_show: 0 },
        { code: 'agent_stock_goods_amount', title: '权益', is_show: 1 },
        { code: 'agent_price', title: '业绩', is_show: 1, key: 'visits', url: '/elsewhere' },
        { code: 'cloud_warehouse_frozen_price', title: '直推', is_show: 1 },
      ],
    }),
  )
  const app = await openApp(`${centre}?title=股东`, { as: 'promoter' })
  expect(app.text).toMatch(/联合股东 .*营业额 权益 到访 12\.00元 业绩 1234\.50元 直推 0 结算记录/)

  app.mall.of(mallConfig).addons = []
  const again = await openApp(centre, { as: 'promoter', mall: app.mall })
  expect(again.text).toMatch(/业绩 1234\.50元 结算记录/)
  await again.tap('业绩')
  expect(again.route).toBe(centre)
  await again.tap('到访')
  expect(again.route).toBe('/plugins/partner/bonus')
})

it('lists the dividends that come with the standing, and those of the pool', async () => {
  answer(shareholderApi.index, () =>
    standing({
      is_prize_pool: 1,
      list: {
        list: [
          { type: 4, start_time: '2026-12-01', revenue: 0, commission: '8', money_msg: '积分' },
          { type: 2, num: 3 },
        ],
        page_count: 1,
      },
    }),
  )
  const app = await openApp(centre, { as: 'promoter' })
  expect(app.mall.callsOf(shareholderApi.index)).toHaveLength(1)
  expect(app.text).toMatch(
    /开始日期 2026-12-01 结束日期 分红类型 业绩分红 到账金额 8\.00积分 .*分红人数 3 分红类型 额外分红/,
  )
  expect(app.text).not.toContain('结算营业额')

  answer(bonusPoolApi.dividends, () => ({
    list: [{ start_at: '2026-11-01', end_at: '2026-11-30', amounts: 5, user: { nickname: '阿树' } }],
  }))
  await app.tap('奖金池结算记录')
  expect(app.text).toMatch(/阿树 开始日期 2026-11-01 结束日期 2026-11-30 结算金额 5\.00元/)
  await app.tap('结算记录')
  expect(app.mall.callsOf(shareholderApi.index)).toHaveLength(2)
})

it('sends back who holds no share', async () => {
  const app = await openApp('/pages/user/index', { as: 'newcomer' })
  await app.open(centre)
  expect(app.text).toContain('您还不是股东')
  expect(app.has('取消')).toBe(false)
  await app.tap('确定')
  expect(app.route).toBe('/pages/user/index')
})

it.each([
  [0, '/plugins/partner/userDetail', /完成时间 .*南风知意 ID：201/],
  [2, '/plugins/partner/userOrderDetail', /订单编号 A1 下单用户 -- \(ID：--\) 订单金额 0 /],
])('leads from a change of type %i to what stands behind it', async (type, route, shown) => {
  answer(bossApi.getBonusList, () => ({
    list: { list: [{ id: 9, type }] },
    money_change_type_map: { 0: '推荐用户' },
  }))
  const source = type ? { order: { order_no: 'A1', user: {} } } : { user: { id: 201, nickname: '南风知意' } }
  answer(bossApi.getBonusDetailList, () => ({ list: [{ created_at: 1_798_000_000, ...source }] }))
  const app = await openApp('/plugins/partner/bonus', { as: 'promoter' })
  expect(app.text).toMatch(type ? / \(额外分红来源\) 0 变动前上限 0 ↑ 收入/ : /推荐用户 \(额外分红来源\)/)
  await app.tap('查看详情')
  expect([app.route, app.query]).toEqual([route, { id: '9' }])
  expect(app.mall.callsOf(bossApi.getBonusDetailList)[0]?.query).toMatchObject({ log_id: '9', limit: '5' })
  expect(app.text).toMatch(shown)
})
