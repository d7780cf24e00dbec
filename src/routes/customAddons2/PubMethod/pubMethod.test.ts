/*
 * Checks the conversions of points, grain and drinks, then the account lists, the names and the
 * release of drinks. Some tests set the mall's config through `mallWith` to fix rates and fees;
 * the others use the mock mall's own balances and follow a change from one page to the next.
 */
import { describe, expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { pubMethodApi, type PubMethodConfig } from './api'

const details = '/customAddons2/PubMethod/pubMethodDetails'

/**
 * The given config is spread last, so a test states only what differs from a rate of 1 and no fee.
 */
const mallWith = (config: Partial<PubMethodConfig>) =>
  answer(pubMethodApi.getPubMethodUser, () => ({
    grain_num: 5,
    drinks_num: 20,
    score: 30,
    total: 25,
    config: { is_enable: 1, pub_name: '酒馆', trans_pre: 1, trans_score_pre: 1, ...config },
  }))

async function openConversion(modal_type: string) {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  // The names are JSON text, quotes included, as the page parses them.
  await app.open('/customAddons2/PubMethod/pubMethodConvert/pubMethodConvert', {
    modal_type,
    name: '"甲"',
    changeName: '"乙"',
  })
  return app
}

describe('a conversion', () => {
  // Results are cut, not rounded: 3 × 0.3333333 is 0.9999999 and shows as 0.999999. Plain floating
  // point would spoil 3 × 0.7. Drinks become grain one to one whatever the rate and fee say, while
  // 10 drinks at 1.5 less 10% give 13.5 points.
  it.each([
    ['balance', { trans_pre: '0.3333333' }, '3', '0.999999', '1甲可转换0.333333乙'],
    ['balance', { trans_pre: 0.7 }, '3', '2.1', '1甲可转换0.7乙'],
    ['drinksGrains', { trans_pre: 4, charge_pre: 50 }, '2.5', '2.5', '1甲可转换1乙'],
    ['drinksScore', { trans_score_pre: 1.5, charge_pre: 10 }, '10', '13.5', '1.5乙(整数转换) 服务费：10 %'],
    ['drinksScore', { trans_score_pre: 0.333 }, '7', '2.33', '0.33乙(整数转换) 服务费：0 %'],
  ])('of the kind %s at %j gives for %s %s', async (kind, config, amount, gives, terms) => {
    mallWith(config)
    const app = await openConversion(kind)
    await app.type('请输入甲', amount)
    expect(app.text).toContain(`可兑换 ${gives} 乙`)
    expect(app.text).toContain(terms)
  })

  it('of drinks into points sends whole numbers only', async () => {
    const app = await openConversion('drinksScore')
    await app.type('请输入甲', '2.5')
    await app.tap('确认兑换')
    await app.tap('确定')
    expect(app.text).toContain('请输入整数')
    // Of the 376.50 drinks held, the button fills in only the whole 376.
    await app.tap('全部转换')
    await app.tap('确认兑换')
    await app.tap('确定')
    const sent = app.mall.callsOf(pubMethodApi.getDrinksTransferScore).map(({ query }) => query)
    // A single entry shows that the attempt with 2.5 never reached the mall.
    expect(sent).toEqual([{ drinks_num: '376' }])
  })

  it('shows in both accounts of the page that it was started from', async () => {
    const app = await openApp(details, { as: 'shopper' })
    expect(app.text).toContain('酒粮 366.00 酒水 376.50 积分 3620')
    await app.tap('去转换')
    await app.tap('积分转酒粮')
    await app.type('请输入积分', '100')
    await app.doubleTap('确认兑换')
    await app.tap('确定')
    expect(app.text).toContain('转换成功')
    expect(app.text).toContain('当前积分 3520')
    await app.back()
    // 100 points gave 50 grain: 366 + 50 is 416, and 3620 - 100 leaves 3520. Going back has to
    // show both new balances.
    expect(app.text).toContain('酒粮 416.00 酒水 376.50 积分 3520')
    await app.tap('酒粮明细')
    expect(app.text).toMatch(/积分转入 [-\d]+ [:\d]+ \+50\.00/)
  })
})

it('lists each account, settled or not, and keeps that choice from tab to tab', async () => {
  const app = await openApp(details, { as: 'shopper' })
  await app.tap('酒粮明细')
  await app.tap('未结算')
  await app.tap('积分明细')
  await app.tap('酒水明细')
  // The second tap changes only the status, and the later tabs keep it at 0. Points have their own
  // request, so they are missing from this list and checked below.
  expect(app.mall.callsOf(pubMethodApi.getFinanceList).map(({ query }) => query)).toEqual([
    { page: '1', limit: '10', type: '3', status: '1' },
    { page: '1', limit: '10', type: '1', status: '1' },
    { page: '1', limit: '10', type: '1', status: '0' },
    { page: '1', limit: '10', type: '2', status: '0' },
  ])
  expect(app.mall.callsOf(pubMethodApi.getScoreList).map(({ query }) => query)).toEqual([
    { page: '1', limit: '10', type: '3', status: '0' },
  ])
})

it('offers conversions only where the mall does, and has names of its own for what the mall leaves unnamed', async () => {
  // Empty names must fall back to the app's words, and 0 must remove the button for conversions.
  mallWith({ grain_name: '', drinks_name: '', trans_finance: 0 })
  const app = await openApp(details, { as: 'shopper' })
  expect(app.has('前往酒馆')).toBe(true)
  expect(app.has('去转换')).toBe(false)
  expect(app.text).toContain('总数量(酒粮+酒水) 25')
  await app.tap('分红中心')
  expect(app.text).toMatch(/累计获得分红 [\d.]+ 当前待分红 [\d.]+ 当前酒水 [\d.]+/)
})

it('releases drinks of each barrel once the videos of the day have been watched', async () => {
  const app = await openApp(details, { as: 'shopper' })
  await app.tap('前往青禾酒馆')
  await app.tap('投桶')
  await app.tap('确定')
  // The barrel took 10 grain: 366 before, 356 now.
  expect(app.text).toMatch(/待释放酒水 20\.40 .* 当前酒粮 356\.00/)
  await app.back()

  await app.tap('去领取')
  expect(app.text).toContain('看满每日短视频(1/3) 去完成')
  await app.tap('去完成')
  expect(app.route).toBe('/plugins/short_video/index')
  // Three calls for two different videos take the count from 1 to 3. They aren't awaited, so
  // `settle` has to run before going back.
  for (const video_id of [7, 7, 8]) void pubMethodApi.setTransferGrain({ video_id, read_second: 15 })
  await app.settle()
  await app.back()
  expect(app.text).toContain('看满每日短视频(3/3) 已完成')
  // The balance was 376.50, so finishing the tasks released 3.60.
  expect(app.text).toContain('酒水 380.10')
})
