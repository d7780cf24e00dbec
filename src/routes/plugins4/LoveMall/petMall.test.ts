import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { loveMallApiMap, PoolExchange } from './api'
import { exchanged } from './poolRates'

const folder = '/plugins4/LoveMall'

it.each([
  ['securities for ecological points', PoolExchange.toSecurities, '100', { fee: '3' }, '48.50'],
  ['green points for securities', PoolExchange.toGreen, '100', { fee: 5 }, '190.00'],
  ['everything without a fee', PoolExchange.toSecurities, '0.3', {}, '0.15'],
  ['no more than whole hundredths', PoolExchange.toSecurities, '0.37', {}, '0.18'],
  ['nothing for nothing', PoolExchange.toGreen, '', {}, ''],
])('gives %s', (_, exchange, amount, { fee }: { fee?: string | number }, received) => {
  const entry = fee === undefined ? undefined : { config_value: fee }
  const fees = {
    ecological_points_exchange_securities_handling_fee: entry,
    exchange_green_points_handling_fee: entry,
  }
  expect(exchanged(exchange, amount, { exchangeProportion: '0.5', ...fees })).toBe(received)
})

it('says that the points have no names for now, and asks for them again', async () => {
  const mall = new Mall()
  mall.refuseNext(loveMallApiMap.chageText, '系统繁忙')
  const app = await openApp(`${folder}/pool`, { as: 'shopper', mall })
  await app.tap('积分名称加载失败：系统繁忙，点击重试')
  expect(app.text).toContain('绿色积分')
  expect(app.text).not.toContain('点击重试')
})

it('gives a package for the chosen points, once, and shows what was got', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('稍后再看')
  await app.tap('兑换')
  await app.tap('确认兑换')
  expect(app.text).toContain('请输入支付密码')
  await app.tap('使用生态积分兑换')
  // Who has no password yet sets one, and finds everything as it was.
  await app.tap('如未设置支付密码,请先在我的页面-设置页面去设置支付密码')
  expect(app.route).toBe('/plugins/pages/settings/paypass')
  await app.back()
  await app.type('支付密码', '123456')
  // The mall sells it, but nobody hears of that.
  app.mall.loseReply(loveMallApiMap.petExchange)
  await app.tap('确认兑换')
  expect(app.text).toContain('操作可能已经成功')
  expect(app.text).toContain('可用生态积分: 605.00')
  await app.tap('确认兑换')
  await app.doubleTap('再次提交')
  expect(app.mall.callsOf(loveMallApiMap.petExchange).map(({ query }) => query)).toEqual(
    Array(2).fill({ id: 1, what_point: 'ecologic', num: 1, pay_password: '123456' }),
  )
  expect(app.route).toBe(`${folder}/order-detail`)
  expect(app.text).toMatch(/支付方式 生态积分 支付积分 120\.00/)
  await app.back()
  await app.tap('释放中')
  expect(app.text).toContain('释放次数：0/30')
})

it('lets packages pay out for a video that was watched to its end', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('立即观看')
  await app.tap('提前关闭')
  expect(app.mall.callsOf(loveMallApiMap.finishAd)).toEqual([])
  await app.tap('立即观看')
  app.mall.loseReply(loveMallApiMap.finishAd)
  await app.tap('看完视频')
  expect(app.has('立即观看')).toBe(false)
  await app.tap('释放中')
  expect(app.text).toContain('释放次数：13/30')
  await app.open(`${folder}/propertys`, { type: 2 })
  expect(app.text).toMatch(/生态包释放.*738\.70|738\.70.*\+13\.70/)
})

it('shows a package also where the mall has no names for its points', async () => {
  const mall = new Mall()
  mall.refuseNext(loveMallApiMap.chageText, '')
  const app = await openApp(`${folder}/order-detail?order_id=1`, { as: 'shopper', mall })
  expect(app.text).toContain('支付积分 100.00')
})

it('keeps the total and the names of points while the offer or the balances are lost', async () => {
  const mall = new Mall()
  mall.loseReply(loveMallApiMap.adOffer)
  const app = await openApp(`${folder}/index`, { as: 'shopper', mall })
  expect(app.text).toMatch(/生态包总价值： [\d.]+ /)
  mall.refuseNext(loveMallApiMap.digitalEquityNum, '查询失败')
  await app.open(`${folder}/rights`)
  expect(app.text).toMatch(/绿色积分 --/)
})

it('exchanges one amount at a time in the pool', async () => {
  const app = await openApp(`${folder}/pool`, { as: 'shopper' })
  await app.tap('确认兑换')
  expect(app.text).toContain('请输入兑换数量')
  await app.type('生态积分兑换数量', '100')
  await app.type('通证兑换数量', '10')
  await app.tap('确认兑换')
  expect(app.mall.callsOf(loveMallApiMap.poolExchange).map(({ query }) => query)).toEqual([
    { type: PoolExchange.toGreen, num: '10' },
  ])
  expect(app.text).toMatch(/通证 可用：300\.00 .*绿色积分 已有：627\.00/)
})

it('narrows the movements of points to days in UTC, and takes that back', async () => {
  const app = await openApp(`${folder}/propertys`, { as: 'shopper' })
  expect(app.mall.callsOf(loveMallApiMap.digitalEquityList)).toEqual([])
  await app.open(`${folder}/propertys`, { type: '2' })
  const asked = () => app.mall.callsOf(loveMallApiMap.digitalEquityList).at(-1)?.query
  await app.reachBottom()
  expect(asked()).toMatchObject({ page: '2', page_size: '15', type: '2', start_at: '', end_at: '' })
  await app.tap('支出')
  expect(asked()).toMatchObject({ page: '1', collection_type: '2' })
  await app.tap('日期')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  const day = String(Date.UTC(2027, 0, 1))
  expect(asked()).toMatchObject({ collection_type: '2', start_at: day, end_at: day })
  await app.tap('清空筛选')
  expect(asked()).toMatchObject({ collection_type: '0', start_at: '', end_at: '' })
})

it('asks who is no agent to apply, and tells what has become of it', async () => {
  const app = await openApp('/pages/user/index', { as: 'newcomer' })
  await app.open(`${folder}/agent-admin`)
  await app.tap('退出')
  expect(app.route).toBe('/pages/user/index')
  await app.open(`${folder}/agent-admin`)
  await app.tap('立即申请')
  await app.tap('区域代理')
  await app.type('请输入您的真实姓名', ' 江晚 ')
  await app.type('请输入手机号', '13800000002')
  await app.tap('请选择区域')
  for (const place of ['浙江省', '杭州市', '西湖区']) await app.tap(place)
  await app.tap('确认')
  await app.tap('确定')
  expect(app.text).toContain('请先阅读并同意《区域代理协议》')
  await app.tap('阅读并同意')
  await app.tap('确定')
  expect(app.text).toContain('申请审核中')
  expect(app.mall.callsOf(loveMallApiMap.agentApply)[0]?.query).toMatchObject({
    id: 1,
    province: '浙江省',
    city: '杭州市',
    district: '西湖区',
    name: '江晚',
  })
  await app.wait(60_000)
  await app.open(`${folder}/agent-admin`)
  expect(app.text).toContain('浙江省·杭州市·西湖区 代理')
})

it('lets who was refused apply anew with what they sent before', async () => {
  const app = await openApp(`${folder}/agent-admin`, { as: 'shopper' })
  expect(app.text).toContain('原因：该区域已有代理')
  await app.tap('重新申请')
  await app.tap('城市合伙人')
  expect(app.has('《城市合伙人协议》')).toBe(true)
  expect(app.find('请输入您的真实姓名')).toHaveProperty('value', '林小满')
})
