import { describe, expect, it } from 'vitest'
import { frameApi, mallApi } from '@/utils/api'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { decoratedPages } from '@mall/decoration'
import { block, nav } from '@mall/decoration/block'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { startSession } from '@/utils/session/session'
import { businessActivityApi } from '../../customAddons1/BusinessActivity/api'
import { advertisingFeeApi } from '../../customAddons3/AdvertisingFee/api'
import { userCentreApi } from './api'

function mallWith(...addons: string[]) {
  const mall = new Mall()
  mall.of(mallConfig).addons = addons
  const shown = { typeIndex: 1, contentList2: ['balance', 'score', 'coupon'], levelSel: {} }
  mall.of(decoratedPages).user_center = () => [nav({}), block('member-info', shown)]
  return mall
}

describe('the user centre', () => {
  it('asks only for what the mall has, and again on each showing and pull', async () => {
    const mall = mallWith()
    const app = await openApp('/pages/user/index', { as: 'shopper', mall })
    expect(app.text).toContain('林小满')
    expect(app.has('优惠券')).toBe(false)
    const asked = () =>
      mall.callsOf(frameApi.userInfo).filter(({ query }) => query.capital === '["balance","score"]')
    expect(asked()).toHaveLength(1)
    await app.tap('设置')
    await app.back()
    expect(asked()).toHaveLength(2)
    await app.pullDown()
    expect(asked()).toHaveLength(3)
  })

  it('counts what the person owns', async () => {
    const app = await openApp('/pages/user/index', { as: 'shopper', mall: mallWith('coupon') })
    expect(app.text).toMatch(/1688\.00 余额 3620 积分 \d+ 优惠券/)
  })

  it('reads assets from the record itself where the mall has no list of them', async () => {
    answer(frameApi.userInfo, () => ({ user_id: 101, is_login: true, balance: '12.50', score: 7 }))
    const app = await openApp('/pages/user/index', { as: 'shopper', mall: mallWith() })
    expect(app.text).toContain('12.50 余额 7 积分')
  })

  it('still knows what the person owns after a page that has not asked for it', async () => {
    answer(frameApi.userInfo, ({ capital }) => ({
      user_id: 101,
      is_login: true,
      ...(capital ? { capital: [{ code: 'balance', value: '12.50' }] } : {}),
    }))
    const app = await openApp('/pages/user/index', { as: 'shopper', mall: mallWith() })
    await app.open('/plugins/pages/settings/userInfo')
    app.mall.hold(frameApi.userInfo)
    await app.back()
    expect(app.text).toContain('12.50 余额')
  })

  it('marks money that waits to be confirmed also for who logs in on the page', async () => {
    answer(userCentreApi.withdrawReminder, () => ({ is_wechat_withdraw: true }))
    const app = await openApp('/pages/user/index', { mall: mallWith() })
    const isMarked = () => app.find('余额').closest('button')?.querySelector('.dot') !== null
    expect(isMarked()).toBe(false)
    await startSession('demo-101')
    await app.settle()
    expect(isMarked()).toBe(true)
  })

  it.each(['', '[]'])(
    'has login, orders and settings also where the mall has composed %j',
    async (content) => {
      answer(mallApi.index.diyIndex, () => ({ id: 0, content }))
      const app = await openApp('/pages/user/index')
      expect(['待付款', '设置'].map((words) => app.has(words))).toEqual([true, true])
    },
  )

  it('sends a visitor to the login, whatever they tap', async () => {
    const app = await openApp('/pages/user/index')
    await app.tap('待付款')
    expect(app.route).toBe('/pages/public/login')
  })

  it('reminds of the advertising fee as often a day as the mall wants', async () => {
    answer(advertisingFeeApi.userCentre, () => ({
      reminder_times: 2,
      is_reminder: true,
      reminder_text: '请续费',
    }))
    const app = await openApp('/pages/user/index', { as: 'shopper', mall: mallWith('AdvertisingFee') })
    for (const isDue of [true, true, false]) {
      expect(app.has('请续费')).toBe(isDue)
      if (isDue) await app.tap('取消')
      await app.open('/pages/index/index')
      await app.open('/pages/user/index')
    }
    await app.wait(24 * 3_600_000)
    await app.open('/pages/index/index')
    await app.open('/pages/user/index')
    expect(app.has('请续费')).toBe(true)
  })
})

describe('the sign-in to an activity', () => {
  const calls = (mall: Mall) => mall.callsOf(businessActivityApi.signIn).length

  async function openWithActivity(mall: Mall) {
    localStorage.setItem('business_activity_id', '8')
    return openApp('/pages/index/index', { as: 'shopper', mall, freshPhone: false })
  }

  it('runs once, though home and user centre both ask for it', async () => {
    answer(businessActivityApi.signIn, () => null)
    const mall = mallWith('BusinessActivity')
    const release = mall.hold(businessActivityApi.signIn)
    const app = await openWithActivity(mall)
    await app.open('/pages/user/index')
    release()
    await app.settle()
    await app.open('/pages/index/index')
    await app.open('/pages/user/index')
    expect(calls(mall)).toBe(1)
  })

  it('leaves an activity that was scanned meanwhile to the next time', async () => {
    answer(businessActivityApi.signIn, () => null)
    const mall = mallWith('BusinessActivity')
    const release = mall.hold(businessActivityApi.signIn)
    const app = await openWithActivity(mall)
    localStorage.setItem('business_activity_id', '9')
    release()
    await app.settle()
    await app.open('/pages/user/index')
    expect(mall.callsOf(businessActivityApi.signIn).map(({ query }) => query.id)).toEqual(['8', '9'])
  })

  it.each([
    ['a call to come again', 999, 2],
    ['a call for the login', -1000, 2],
    ['a refusal', 500, 1],
  ])('after %s (%i) has been tried %i times', async (_, code, times) => {
    const mall = mallWith('BusinessActivity')
    mall.refuseNext(businessActivityApi.signIn, '不行', { code, times: 9 })
    const app = await openWithActivity(mall)
    await app.open('/pages/user/index')
    expect(calls(mall)).toBe(times)
  })
})
