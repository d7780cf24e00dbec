import { expect, it } from 'vitest'
import { areaManagementApi } from '@/routes/plugins1/AreaManagement/api'
import { addonCalls } from '@/utils/api/addons'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'

const minute = 60_000
/** By then a notice no longer lies over what it names. */
const noticeMs = 3000

it.each([
  ['/plugins/area', addonCalls.area],
  ['/customAddons4/AreaAgent', addonCalls.areaAgent],
] as const)('%s leads from the regions to an agency of one', async (folder, calls) => {
  const app = await openApp('/pages/index/index', { as: 'newcomer' })
  await app.open(`${folder}/index`)
  expect(app.route).toBe(`${folder}/my-area`)
  await app.tap('申请代理', 1)
  await app.type('真实姓名', '沈星')
  await app.type('联系电话', '13800000002')
  await app.tap('请选择代理身份')
  await app.tap('市代')
  await app.tap('确认')
  await app.tap('提交')
  expect(app.text).toContain('请选择代理区域')
  await app.wait(noticeMs)
  await app.tap('请选择代理区域')
  // A mall may have this add-on alone.
  expect(app.mall.callsOf(calls.getDistrictList)).toHaveLength(1)
  await app.tap('确认')
  await app.doubleTap('提交')
  expect(app.mall.callsOf(calls.apply).map(({ query }) => query)).toEqual([
    expect.objectContaining({ realname: '沈星', level: 2, district_id: 0, town_id: 0 }),
  ])
  expect([app.route, app.has('待审核'), app.has('重新申请')]).toEqual([`${folder}/audit-list`, true, false])

  await app.wait(minute)
  await app.open(`${folder}/index`)
  expect([app.route, app.has('市级代理（浙江省杭州市）')]).toEqual([`${folder}/index`, true])
})

it.each(['/plugins/area', '/customAddons4/AreaAgent'])(
  '%s fills the form with what a refused application said',
  async (folder) => {
    const app = await openApp(`${folder}/index`, { as: 'shopper' })
    expect([app.route, app.has('500.00元 已退回')]).toEqual([`${folder}/audit-list`, true])
    await app.tap('重新申请')
    expect(app.route).toBe(`${folder}/apply`)
    for (const known of ['林小满', '13800000001', '区代']) expect(app.text).toContain(known)
  },
)

it('takes no application that waits for another region for the one that got lost', async () => {
  const waiting = { realname: '沈星', level: 2, created_at: 1, check_status: 0 }
  answer(addonCalls.area.applyList, () => ({ list: [waiting], page_count: 1 }))
  const form = { realname: '沈星', mobile: '13800000002', level: 2 }
  const app = await openApp('/plugins/area/my-area', { as: 'newcomer' })
  await app.open('/plugins/area/apply', { dataForm: JSON.stringify(form) })
  await app.tap('请选择代理区域')
  await app.tap('确认')
  app.mall.lose(addonCalls.area.apply)
  await app.tap('提交')
  expect(app.route).toBe('/plugins/area/apply')
})

it('offers another application only after a refusal, also where the mall writes states as text', async () => {
  const state = (check_status: unknown) =>
    ({ level: 3, created_at: 1, check_status, is_refund: '0' }) as never
  answer(addonCalls.area.applyList, () => ({ list: [state('0'), state('2'), state('1')], page_count: 1 }))
  const app = await openApp('/plugins/area/audit-list', { as: 'promoter' })
  expect(app.text.match(/待退回|重新申请|查看/g)).toEqual(['待退回', '重新申请', '查看'])
})

it('walks down to the communities and back, and stays where it is when a region is refused', async () => {
  const app = await openApp('/plugins/area/my-area', { as: 'newcomer' })
  for (const region of ['浙江省 1', '杭州市 2', '西湖区 3']) await app.tap(region)
  expect(app.text).toContain('该区域已有用户申请')
  app.mall.refuseNext(addonCalls.area.getCommunityList, '暂不可看')
  await app.tap('翠苑街道 4')
  expect([app.has('暂不可看'), app.has('文新街道 4'), app.has('翠苑街道')]).toEqual([true, true, false])
  await app.tap('翠苑街道 4')
  await app.tap('青禾苑 5')
  expect([app.has('翠苑街道'), app.has('青禾苑 5')]).toEqual([true, true])
  await app.tap('全国')
  expect([app.has('江苏省 1'), app.has('杭州市')]).toEqual([true, false])
})

it('shows one of several regions until somebody unfolds them', async () => {
  const place = (address: string) => ({ level_name: '区级代理', address })
  answer(addonCalls.area.center, () => ({ area_agent_list: [place('西湖区'), place('余杭区')] }))
  const app = await openApp('/plugins/area/index', { as: 'promoter' })
  expect([app.has('区级代理（西湖区）'), app.has('区级代理（余杭区）')]).toEqual([true, false])
  await app.tap('展开')
  expect(app.has('区级代理（余杭区）')).toBe(true)
})

it('lists income without the figures of the centre only where the add-on does', async () => {
  const app = await openApp('/pages/index/index', { as: 'promoter' })
  app.mall.refuseNext(addonCalls.area.center, '统计中')
  await app.open('/plugins/area/index')
  expect([app.has('统计中'), app.has('已结算')]).toEqual([true, true])
  expect(app.text).toContain('昨日收益(元) --')
  await app.tap('统计中，点击重试')
  expect(app.text).not.toContain('昨日收益(元) --')
  app.mall.refuseNext(addonCalls.areaAgent.center, '统计中')
  await app.open('/customAddons4/AreaAgent/index')
  expect([app.has('统计中'), app.has('已结算')]).toEqual([true, false])
})

it('lists the agents of the level whose tab is chosen, also when the mall begins with another', async () => {
  answer(addonCalls.areaAgent.childrenList, ({ level }) => ({
    list: [
      { user_id: Number(level), user: { nickname: `级别${level}`, mobile: '13912345678' }, address: '' },
    ],
    area_agents: [{ level: 1, name: '省代', counts: 1 }],
    page_count: 1,
  }))
  const app = await openApp('/customAddons4/AreaAgent/my-agent', { as: 'promoter' })
  expect([app.has('级别1'), app.has('级别6'), app.has('139****5678')]).toEqual([true, false, true])
})

it.each([
  ['/customAddons4/AreaAgent', true],
  ['/plugins/area', false],
])('keeps the levels of %s when a later reply has none: %j', async (folder, keeps) => {
  const levels = [1, 2].map((level) => ({ level, name: `${level}级代理`, counts: 1 }))
  const { childrenList } = addonCalls[keeps ? 'areaAgent' : 'area']
  answer(childrenList, () => ({ list: [], area_agents: levels, page_count: 1 }))
  const app = await openApp(`${folder}/my-agent`, { as: 'promoter' })
  answer(childrenList, () => ({ list: [], area_agents: [], page_count: 1 }))
  await app.tap('2级代理', 1)
  expect([app.has('1级代理'), app.has('省代')]).toEqual([keeps, false])
})

it('asks managers for the town again when they choose another region or level', async () => {
  const app = await openApp('/plugins1/AreaManagement/apply?level=4', { as: 'newcomer' })
  await app.type('真实姓名', '沈星')
  await app.type('联系电话', '123')
  await app.tap('提交')
  expect(app.text).toContain('请输入正确的电话号码')
  await app.type('联系电话', '13800000002')
  await app.tap('请选择代理区域')
  await app.tap('确认')
  await app.tap('提交')
  expect(app.text).toContain('请选择乡镇')
  await app.wait(noticeMs)
  await app.tap('请选择乡镇')
  await app.tap('确认')
  expect(app.text).toContain('翠苑街道')
  await app.tap('浙江省 杭州市 西湖区')
  await app.tap('确认')
  expect(app.text).not.toContain('翠苑街道')
  await app.tap('镇代')
  await app.tap('区代')
  await app.tap('确认')
  expect(app.has('请选择代理区域')).toBe(true)
  await app.tap('请选择代理区域')
  await app.tap('确认')
  await app.tap('提交')
  const [call] = app.mall.callsOf(areaManagementApi.apply)
  expect([call?.query.level, call?.query.town_id, app.route]).toEqual([
    3,
    0,
    '/plugins1/AreaManagement/success',
  ])
})

it('gives contribution to a member and lists it', async () => {
  const app = await openApp('/plugins1/AreaManagement/contribution/contribution_transmit', { as: 'promoter' })
  await app.type('转送会员', '101')
  await app.tap('搜索')
  await app.type('转送贡献值', '20')
  await app.tap('确认转让')
  await app.tap('确定')
  await app.press('123456')
  expect(app.text).toContain('835.00')
  await app.tap('转让明细 >')
  expect(app.text).toContain('- ￥20.00')
})

it('keeps accounts for the towns of a district', async () => {
  const app = await openApp('/plugins1/AreaManagement/audit-list', { as: 'promoter' })
  await app.tap('子账号')
  await app.tap('添加子账号')
  await app.type('会员ID', '102')
  await app.tap('搜索')
  await app.type('登录密码', 'demo1234')
  await app.tap('请选择所属下级地区')
  await app.tap('确认')
  await app.tap('提交')
  await app.wait(1000)
  expect([app.route?.endsWith('bypass_account_list'), app.has('新朋友')]).toEqual([true, true])
  await app.tap('删除')
  await app.tap('确定')
  expect(app.has('新朋友')).toBe(false)
})

it('takes no account that a member had before for the one that got lost', async () => {
  const form = '/plugins1/AreaManagement/bypass_account/bypass_account_create'
  const app = await openApp(form, { as: 'promoter' })
  await app.type('会员ID', '101')
  await app.tap('搜索')
  await app.type('登录密码', 'demo1234')
  await app.tap('请选择所属下级地区')
  await app.tap('确认')
  app.mall.lose(areaManagementApi.saveSubAccount)
  await app.tap('提交')
  await app.wait(1000)
  expect(app.route).toBe(form)
})
