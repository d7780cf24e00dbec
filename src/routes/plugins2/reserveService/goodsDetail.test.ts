import { describe, expect, it, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { reserveApi, type ProviderChoice } from './api'
import { shortList, withChosen, type Provider } from './providers'
import { serviceOrderApi } from '@/modules/booking/orderApi'
import { isPageLocked } from '@/platform/loading'
import { usePage } from '@/platform/pages'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { coupons } from '@mall/stock/money/coupons'
import { demoPeople } from '@mall/stock/people/people'
import { technicians } from '@mall/stock/people/technicians'
import { posters } from '@mall/stock/posters'
import { openApp, type OpenApp } from '@tests/kit'

const cleaning = '/plugins2/reserveService/goodsDetail?goods_id=801'
const massage = '/plugins2/reserveService/goodsDetail?goods_id=802'
const airConditioning = '/plugins2/reserveService/goodsDetail?goods_id=803'
const teaClass = '/plugins2/reserveService/goodsDetail?pageType=1&store_id=1&goods_id=805'

/** The pages that a booking leads to, with a button that answers for them. */
function others(choice?: ProviderChoice) {
  const page = (name: string, act: (page: ReturnType<typeof usePage>) => void) => async () => ({
    default: defineComponent({
      setup() {
        const own = usePage()
        return () => h('button', { onClick: () => act(own) }, name)
      },
    }),
  })
  return {
    '/plugins4/Housekeeping/order/submit': page('确认订单', (own) => {
      own.answer('refresh', undefined)
      own.back()
    }),
    '/plugins2/reserveService/technicianSelect': page('选好了', (own) => {
      own.answer('update', choice)
      own.back()
    }),
  }
}

const previews = ({ mall }: OpenApp) =>
  mall.calls
    .filter(({ path }) => path.endsWith('order/preview'))
    .map(({ path, query }) => ({ path, ...query }))

describe('a service of the mall', () => {
  it('is booked for the person and the minute that were handed back, once its notice is agreed to', async () => {
    const selectedTech = { id: 8, user_id: 307, name: '田桂香' }
    const selectedDate = { date: '2027-01-03', week_day: '周日', time: '10:00' }
    const app = await openApp(cleaning, { as: 'shopper', pages: others({ selectedTech, selectedDate }) })
    await app.tap('60-100㎡')
    expect(app.text).toContain('￥ 158 .00')
    await app.tap('更多技师')
    expect(app.query).toEqual({ pageType: '0', goods_id: '801', sku_id: '80102' })
    await app.tap('选好了')
    expect(app.text).toContain('周日 10:00')

    await app.tap('立即预约')
    await app.tap('确定')
    expect(app.text).toContain('请先阅读并勾选同意订购须知')
    await app.tap('知道了')
    await app.tap('我已阅读并同意')
    await app.tap('确定')
    expect(app.route).toBe('/plugins4/Housekeeping/order/submit')
    const order = JSON.parse(app.query?.params ?? '')
    expect(order).toMatchObject({
      attr_id: 80102,
      tech_id: 8,
      select_time: '2027-01-03 10:00',
      service_type: 1,
    })
    expect(order).not.toHaveProperty('store_id')
    expect(app.query).toMatchObject({
      type: 'reserve_now',
      formatTime: '2027-01-03（周日）10:00',
      good_id: '801',
    })
    expect(app.query).not.toHaveProperty('key')
    expect(previews(app)).toMatchObject([
      { path: expect.stringMatching(/\/v1\/order\/order\/preview$/), type: 'reserve_now' },
    ])

    // Refused there: the service is loaded anew, and what was chosen stays.
    await app.tap('确认订单')
    expect(app.text).toContain('周日 10:00')
    expect(app.text).toContain('田桂香')
  })

  it('takes no time of a provider for another, nor one that failed to load', async () => {
    const app = await openApp(massage, { as: 'shopper', pages: others() })
    expect(app.text).not.toContain('到店分配')
    await app.tap('贺知远')
    expect(app.text).toContain('暂无可预约的时间')
    answer(reserveApi.platform.serviceTimeList, () => [])
    await app.tap('沈若溪')
    await app.tap('立即预约')
    expect(app.text).toContain('请选择预约时间')
    expect(previews(app)).toEqual([])
  })

  it('offers no time of an hour that was taken while another page was shown', async () => {
    const app = await openApp(massage, { as: 'shopper', pages: others() })
    expect(app.text).toContain('周五 11:30 最早可约')
    await app.open('/plugins2/reserveService/commentList?scoreType=2&goods_id=802')
    const team = app.mall.of(technicians)
    for (const one of team.team(0, 802))
      if (team.isFree(one, '2027-01-01', '11:30')) team.book(one, '2027-01-01 11:30', 60)
    await app.back()
    expect(app.text).toContain('周五 12:30 最早可约')
  })

  it('offers the times anew that are left when somebody else was faster', async () => {
    const app = await openApp(massage, { as: 'shopper', pages: others() })
    expect(app.text).toContain('周五 11:30 最早可约')
    const team = app.mall.of(technicians)
    for (const one of team.team(0, 802))
      if (team.isFree(one, '2027-01-01', '11:30')) team.book(one, '2027-01-01 11:30', 60)
    app.mall.refuseNext(serviceOrderApi.mall.preview, '该时间已被预约')
    await app.tap('立即预约')
    expect(app.has('该时间已被预约')).toBe(true)
    expect(app.text).toContain('周五 12:30 最早可约')
  })

  it.each([
    ['some hours', '2027-01-01T14:10:00', '周五 15:00 最早可约'],
    ['a day', '2027-01-01T23:10:00', '周六 00:00'],
    ['a night', '2027-01-02T08:10:00', '周六 09:00 最早可约'],
  ])('offers no time that has gone by to who comes back to the app after %s', async (_, now, time) => {
    const app = await openApp('/plugins2/reserveService/goodsDetail?goods_id=804', { as: 'shopper' })
    vi.setSystemTime(now)
    document.dispatchEvent(new Event('visibilitychange'))
    await app.settle()
    expect(app.text).toContain(time)
  })

  it('offers another day for another specification, but never in place of one that was chosen', async () => {
    const slots = (isFree: boolean) => [{ time: '10:00', is_reserve: isFree ? 1 : 0 }]
    answer(reserveApi.platform.serviceTimeList, ({ sku_id }) => [
      { date: '2027-01-02', time_list: slots(sku_id === 80201) },
      { date: '2027-01-03', time_list: slots(true) },
    ])
    const app = await openApp(massage, { as: 'shopper' })
    expect(app.text).toContain('周六 10:00')
    await app.tap('全身')
    expect(app.text).toContain('周日 10:00')
    for (const words of ['肩颈', '预约时间', '周六', '确定', '全身']) await app.tap(words)
    expect(app.text).toContain('暂无可预约的时间')
  })

  it('claims no lack of times while a part of the specification is missing', async () => {
    const app = await openApp(massage, { as: 'shopper' })
    await app.tap('90 分钟')
    expect(app.text).toContain('预约时间 请先选择完整的规格')
  })

  it.each([
    ['whether a time is full', () => answer(reserveApi.checkReserveFull, () => null)],
    ['what has to be agreed to', () => answer(reserveApi.platform.reserveDetail, () => null)],
  ])('is booked also when the mall leaves out %s', async (_, leaveOut) => {
    leaveOut()
    const app = await openApp(cleaning, { as: 'shopper', pages: others() })
    expect(app.text).not.toContain('出了点问题')
    await app.tap('立即预约')
    await app.tap('我已阅读并同意')
    await app.tap('确定')
    expect(app.route).toBe('/plugins4/Housekeeping/order/submit')
  })

  it('says that a time is full, and orders nothing', async () => {
    const app = await openApp(cleaning, { as: 'shopper', pages: others() })
    await app.tap('预约时间')
    await app.tap('12时')
    await app.tap('12:20')
    await app.tap('确定')
    await app.tap('该时间已约满')
    expect(previews(app)).toEqual([])
  })

  it('has times of its own where nobody is booked by name', async () => {
    const app = await openApp(airConditioning, { as: 'shopper', pages: others() })
    expect(app.text).not.toContain('选择技师')
    await app.tap('预约时间')
    await app.tap('14:00-16:00')
    await app.tap('确定')
    await app.tap('立即预约')
    await app.tap('我已阅读并同意')
    await app.tap('确定')
    expect(JSON.parse(app.query?.params ?? '')).toMatchObject({ time_id: 8030, time_spec_id: 3 })
  })

  it('takes no time of a specification for the one that was chosen after it', async () => {
    const app = await openApp(airConditioning, { as: 'shopper', pages: others() })
    answer(reserveApi.ownTimes, ({ sku_id }) => [
      {
        id: 1,
        reserve_time: '2027-01-02',
        week_day: '周六',
        specs: [
          { reserve_time_id: 1, time_spec_id: Number(sku_id), spec_time: '09:00-11:00', is_reserve: 1 },
        ],
      },
    ])
    const release = app.mall.hold(reserveApi.ownTimes)
    await app.tap('柜机')
    await app.tap('挂机')
    release()
    await app.settle()
    await app.tap('09:00-11:00')
    await app.tap('确定')
    await app.tap('立即预约')
    await app.tap('我已阅读并同意')
    await app.tap('确定')
    const { attr_id, time_spec_id } = JSON.parse(app.query?.params ?? '')
    expect(time_spec_id).toBe(attr_id)
  })
})

it('books in a store with its staff, its server and the coupon that led there', async () => {
  const mall = new Mall()
  const bought = [{ goodsId: 805, price: 7800, count: 1 }]
  const [{ user_coupon_id = 0 } = {}] = mall.of(coupons).usable(demoPeople.shopper.user_id, bought, 1)
  const link = `${teaClass}&coupon_id=${user_coupon_id}`
  const app = await openApp(link, { as: 'shopper', pages: others(), mall })
  expect(app.text).toContain('门店分配')
  await app.tap('立即预约')
  expect(app.query).toMatchObject({ key: 'Store' })
  const order = {
    store_id: 1,
    marketing_type: 'Store',
    user_coupon_ids: [user_coupon_id],
    select_time: '2027-01-01 11:30',
  }
  expect(previews(app)).toMatchObject([
    { path: expect.stringContaining('/store/v1/order/preview'), data: order },
  ])
})

it('books without the coupon that led there once that is used up', async () => {
  const mall = new Mall()
  const bought = [{ goodsId: 805, price: 7800, count: 1 }]
  const [{ user_coupon_id = 0 } = {}] = mall.of(coupons).usable(demoPeople.shopper.user_id, bought, 1)
  mall.of(coupons).setUsed([user_coupon_id], true)
  const link = `${teaClass}&coupon_id=${user_coupon_id}`
  const app = await openApp(link, { as: 'shopper', pages: others(), mall })
  await app.tap('立即预约')
  expect(app.text).toContain('优惠券不可用')
  expect(app.route).toBe('/plugins4/Housekeeping/order/submit')
  expect(app.query?.params).not.toContain('user_coupon_ids')
})

it('leaves a store that no longer serves', async () => {
  answer(reserveApi.storeGoods, () => ({ goods: { id: 805 }, store: { id: '' } }) as never)
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  await app.open(teaClass)
  expect(app.text).toContain('当前门店已关闭服务')
  await app.wait(1000)
  expect(app.route).toBe('/pages/index/index')
})

const entry: Provider = { user_id: 0, isStore: true, name: '门店分配' }
const people = Array.from({ length: 9 }, (_, index): Provider => ({ id: index + 1, user_id: index + 1 }))
const ids = (shown: readonly Provider[]) => shown.map(({ user_id }) => user_id)

it.each([
  ['may be chosen', 1, [0, 1, 2]],
  ['have to be chosen', 2, [1, 2]],
  ['are sent by the store', 3, [0]],
])('offers those who %s', (_, selection, expected) => {
  expect(ids(shortList(people.slice(0, 2), entry, selection))).toEqual(expected)
})

it.each([
  ["a store's staff beside six others", [entry, ...people], true, [0, 99, 1, 2, 3, 4, 5, 6]],
  ["a store's staff beside seven, where the store sends nobody", people, true, [99, 1, 2, 3, 4, 5, 6, 7]],
  ["the mall's people alone", [entry, ...people], false, [99]],
])('shows somebody found among %s', (_, shown, isOfStore, expected) => {
  expect(ids(withChosen(shown, { id: 99, user_id: 99 }, isOfStore))).toEqual(expected)
})

it('says of no time that it is full that was chosen for somebody else before', async () => {
  answer(reserveApi.checkReserveFull, () => ({ is_full: true }))
  const app = await openApp(massage, { as: 'shopper', pages: others() })
  const release = app.mall.hold(reserveApi.checkReserveFull)
  await app.tap('沈若溪')
  await app.tap('贺知远')
  release()
  await app.settle()
  expect(app.text).toContain('暂无可预约的时间')
  expect(app.has('该时间已约满')).toBe(false)
})

it('offers none of a service’s own times that has gone by since the app was left', async () => {
  const app = await openApp(airConditioning, { as: 'shopper', pages: others() })
  await app.tap('预约时间')
  await app.tap('14:00-16:00')
  await app.tap('确定')
  expect(app.text).toContain('2027-01-02(周六) 14:00-16:00')
  vi.setSystemTime('2027-01-04T08:10:00')
  document.dispatchEvent(new Event('visibilitychange'))
  await app.settle()
  expect(app.text).toContain('预约时间 周二 ')
})

it('takes no other choice while what was chosen is being ordered', async () => {
  const app = await openApp(cleaning, { as: 'shopper', pages: others() })
  const releases = [reserveApi.platform.reserveDetail, serviceOrderApi.mall.preview].map((call) =>
    app.mall.hold(call),
  )
  await app.tap('立即预约')
  expect(isPageLocked.value).toBe(true)
  releases[0]?.()
  await app.settle()
  expect(isPageLocked.value).toBe(false)
  await app.tap('我已阅读并同意')
  await app.tap('确定')
  expect(isPageLocked.value).toBe(true)
  releases[1]?.()
  await app.settle()
  expect([isPageLocked.value, app.route]).toEqual([false, '/plugins4/Housekeeping/order/submit'])
})

it('claims no lack of times while it is unknown who serves, and asks again', async () => {
  const mall = new Mall()
  mall.refuseNext(reserveApi.platform.technicianList, '系统繁忙')
  const app = await openApp(massage, { as: 'shopper', mall })
  expect(app.text).not.toContain('暂无可预约的时间')
  await app.tap('预约时间')
  expect(app.text).toContain('最早可约')
})

it('asks for the mall’s people with an id, also where nobody in particular is wanted', async () => {
  const app = await openApp(massage, { as: 'shopper' })
  expect(app.mall.callsOf(reserveApi.platform.technicianList)[0]?.query).toMatchObject({ id: '0' })
})

it('is served by the store that a poster’s link names where its code names none', async () => {
  const mall = new Mall()
  const scene = mall.of(posters).make({ goods_id: 805 }, demoPeople.promoter.user_id)
  const link = `/plugins2/reserveService/goodsDetail?scene=${scene}&pageType=1&store_id=1`
  const app = await openApp(link, { as: 'shopper', mall })
  expect(app.mall.callsOf(reserveApi.storeGoods)[0]?.query).toMatchObject({ goods_id: '805', store_id: '1' })
})

it('begins with who was chosen before, also where they come late in the list', async () => {
  answer(reserveApi.platform.technicianList, ({ page = 1 }) => ({
    list: people
      .slice(page * 8 - 8, page * 8)
      .map(({ id = 0, user_id }) => ({ id, user_id, name: `技师${id}` })),
    page_count: 2,
  }))
  const app = await openApp(`${massage}&technicianId=9`, { as: 'shopper' })
  expect(document.querySelector('.team .chosen')?.textContent).toContain('技师9')
  expect(app.has('技师1')).toBe(true)
})
