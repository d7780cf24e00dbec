import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { onPage } from '@tests/onPage'
import { openApp } from '@tests/kit'
import { h } from 'vue'
import functionDetails from './functionDetails.vue'
import { formatCountdown } from './serviceTime'

it.each([
  [undefined, '00:00'],
  [-5, '00:00'],
  [59, '00:59'],
  [600, '10:00'],
  [3725, '62:05'],
])('writes %s seconds as %s', (seconds, text) => {
  expect(formatCountdown(seconds)).toBe(text)
})

it('shows one order to its therapist, its shopper and the front desk', async () => {
  const mall = new Mall()
  const therapist = await openApp('/customAddons/PhysicalTherapist/index', { as: 'promoter', mall })
  await therapist.tap('接单')
  await therapist.tap('确定')
  expect([therapist.has('接单成功'), therapist.has('服务中')]).toEqual([true, true])
  await therapist.tap('退单')
  await therapist.tap('确定')
  expect(therapist.has('请填写退单原因')).toBe(true)
  await therapist.type('请输入退单原因', '设备检修')
  await therapist.tap('确定')
  await therapist.tap('查看详情', 2)
  expect(therapist.text).toContain('退单原因 设备检修')
  expect(therapist.text).not.toContain('到店次数')

  const shopper = await openApp('/customAddons/ScoreGame/physicalStore/orderDetail?id=1', {
    as: 'shopper',
    mall,
  })
  expect(shopper.text).toMatch(/服务中.*剩余服务时长： 59:5\d/)

  const desk = await openApp('/customAddons/ScoreGame/shopReception/orderList', { as: 'promoter', mall })
  expect(desk.text).toMatch(/用户信息：林小满 服务中/)
  await desk.tap('查看详情')
  expect(desk.text).toMatch(/服务中 .*服务时长：60分钟 .*到店次数 \d次/)
  expect(desk.text).not.toContain('剩余服务时长')
})

it('sends a therapist home, and back to work', async () => {
  const app = await openApp('/customAddons/PhysicalTherapist/index', { as: 'promoter' })
  await app.tap('下班打卡')
  expect([app.has('下班打卡成功，辛苦了'), app.has('下班中')]).toEqual([true, true])
  await app.tap('上班打卡')
  expect(app.has('上班中')).toBe(true)
})

it('turns away who is no therapist', async () => {
  const app = await openApp('/customAddons/PhysicalTherapist/index', { as: 'shopper' })
  expect(app.has('您还不是理疗师')).toBe(true)
  await app.wait(2000)
  expect(app.route).toBe('/pages/index/index')
})

it('lets the front desk take a seat out of service', async () => {
  const mall = new Mall()
  const desk = await openApp('/customAddons/ScoreGame/shopReception/manage?type=3', { as: 'promoter', mall })
  await desk.tap('设置')
  await desk.tap('1号位 暂停使用')
  expect(desk.has('设置成功')).toBe(true)
  const list = '/customAddons/ScoreGame/physicalStore/deviceList?project_id=4&shop_id=1'
  const shopper = await openApp(list, { as: 'shopper', mall })
  expect(shopper.text.match(/暂停使用/g)).toHaveLength(2)
})

it('tells what an account is for', async () => {
  const app = await onPage(() => h(functionDetails, { type: 'gold_score' }))
  await app.tap('功能介绍')
  expect(app.text).toContain('金币积分由充值得来')
})
