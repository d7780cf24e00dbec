import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { pemroseApi } from './api'

const folder = '/customAddons/BodyFatScale'

it('tests who has scanned a station’s code and logged in, and shows the report when it is made', async () => {
  const app = await openApp(`${folder}/device/index?scene=station-2`)
  expect(app.mall.callsOf(pemroseApi.bodyData)).toEqual([])
  await logIn(app, demoPeople.shopper.mobile)
  expect(app.route).toBe(`${folder}/device/index`)
  expect(app.mall.callsOf(pemroseApi.station)).toHaveLength(2)
  expect(app.text).toMatch(/林小满 .*女 .*34 .*13800000001 .*165/)

  await app.doubleTap('启动设备')
  expect(app.mall.callsOf(pemroseApi.startExam).map(({ query }) => query)).toEqual([
    { store_id: 2, name: '林小满', sex: 'F', age: '34', phone: '13800000001', height: '165' },
  ])
  expect(app.text).toContain('设备准备就绪，正在检测中 重置状态 返回')

  await app.wait(60_000)
  await app.tap('返回')
  expect(app.route).toBe(`${folder}/kivrel-scale/index`)
  expect(app.text).toMatch(/2027-01-01 10:01.* 62\.4 体重\(kg\).* 标准型 形体判定 较最近体重变化 -0\.3/)
  await app.tap('62.4')
  expect(app.text).toContain('报告编号：')
  await app.tap('知道了')
  await app.back()
  expect(app.route).toBe('/pages/index/index')
})

it('tests whom somebody has begun to type before the mall told who is logged in', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  const release = app.mall.hold(pemroseApi.bodyData)
  await app.open(`${folder}/device/index`, { scene: 'station-2' })
  await app.type('姓名', '林小圆')
  release()
  await app.settle()
  await app.tap('启动设备')
  expect(app.mall.callsOf(pemroseApi.startExam)[0]?.query).toMatchObject({
    name: '林小圆',
    age: '',
    phone: '',
  })
})

it.each([
  ['B', '设备掉线，请稍后重新扫码', true],
  ['E', '设备故障，请稍后重新扫码', true],
  ['W', '设备待付 款状态，请稍后重新扫码', false],
  ['X', '暂时无法获取设备状态', true],
])('says of a station in state %s: %s', async (state, words, canReset) => {
  answer(pemroseApi.examState, () => ({ state: state as 'B' }))
  const app = await openApp(`${folder}/device/equipmentStatus?store_id=1`, { as: 'shopper' })
  expect(app.text).toContain(words)
  expect(app.has('重置状态')).toBe(canReset)
  expect(app.has('重新加载')).toBe(state === 'X')
})

it('goes back to the form once a station is reset', async () => {
  const app = await openApp(`${folder}/device/index?scene=station-5`, { as: 'shopper' })
  await app.tap('启动设备')
  app.mall.refuseNext(pemroseApi.cancelExam, '设备忙')
  await app.tap('重置状态')
  expect(app.route).toBe(`${folder}/device/equipmentStatus`)
  await app.tap('重置状态')
  expect(app.route).toBe(`${folder}/device/index`)
})

it('takes points from the member on the screen alone', async () => {
  const { newcomer, shopper } = demoPeople
  const app = await openApp(`${folder}/manager/index`, { as: 'promoter' })
  expect(app.mall.callsOf(pemroseApi.storeReports)[0]?.query).toMatchObject({ store_id: '2', limit: '5' })
  await app.tap('划扣')
  expect(app.query).toEqual({ storeId: '2' })

  const type = (id: number) => app.type('请输入会员ID/手机号', String(id))
  await type(newcomer.user_id)
  await app.wait(500)
  await app.type('请输入积分', '60')
  expect(app.text).toContain('新朋友')
  expect(app.text).toContain('划扣积分不能大于当前积分')

  // Another one is typed, and not found at first.
  app.mall.refuseNext(pemroseApi.member, '系统繁忙')
  await type(shopper.user_id)
  await app.wait(500)
  expect(app.text).not.toContain('新朋友')
  await app.tap('确认划扣')
  expect(app.has('确认')).toBe(false)

  await app.tap('搜索')
  await app.type('划扣积分', '30')
  await app.type('请填写备注', '换购毛巾')
  await app.tap('确认划扣')
  expect(app.text).toContain('您确认划扣吗？')
  await app.tap('确认')
  expect(app.mall.callsOf(pemroseApi.deduct).map(({ query }) => query)).toEqual([
    { store_id: '2', user_id: shopper.user_id, score: '30', desc: '换购毛巾' },
  ])
  expect(app.text).toMatch(/当前用户积分： 25 .*请输入积分 .*请填写备注/)

  const theirs = await openApp(`${folder}/store-score/index`, { as: 'shopper', mall: app.mall })
  await theirs.tap('积分记录')
  await theirs.tap('划扣积分')
  expect(theirs.text).toMatch(/-30 类型： 划扣积分 时间： 2027-01-01 .*备注： 换购毛巾/)
})

it('turns away who manages no store', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(`${folder}/manager/index`)
  expect(app.text).toContain('您不是门店店长')
  await app.wait(1500)
  expect(app.route).toBe('/pages/user/index')
})
