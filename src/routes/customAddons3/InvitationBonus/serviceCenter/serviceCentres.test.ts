import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { regions } from '@mall/stock/regions'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { invitationBonusApi as api } from '../api'

const folder = '/customAddons3/InvitationBonus/serviceCenter'

it('lets who was refused apply again with what they had filled in, without the town of the old district', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('下一步')
  expect(app.text).toContain('您的申请被驳回 备注信息：营业执照照片不清晰')
  await app.tap('重新申请')
  await app.tap('请选择乡/镇/街道')
  await app.tap('确认')
  expect(app.text).toContain('翠苑街道')
  await app.tap('浙江省 杭州市 西湖区')
  await app.tap('上城区')
  await app.tap('确认')
  expect(app.has('翠苑街道')).toBe(false)

  await app.type('服务中心名称', '')
  await app.tap('提交')
  expect(app.text).toContain('服务中心名称不能为空')
  await app.type('服务中心名称', '小满之家')
  await app.doubleTap('提交')
  const [sent, ...more] = app.mall.callsOf(api.applyForAudit).map(({ query }) => query)
  expect(more).toEqual([])
  expect(sent).toMatchObject({
    id: 31,
    name: '小满之家',
    area_name: '上城区',
    addressInfo: '浙江省 杭州市 上城区',
    town_id: '',
    street_id: '',
    mobile: '13800000001',
  })
  expect(app.route).toBe(`${folder}/applyPending`)
  expect(app.text).toContain('后台审核中，请稍等...')
})

it.each([
  [{ is_jump_audit: 1, is_audit: 1 }, `${folder}/toApply`],
  [{ is_audit: 1, audit_status: 0 }, `${folder}/applyPending`],
  [{}, `${folder}/index`],
])('leads who stands at %j on to %s', async (status, route) => {
  answer(api.getUserStatus, () => status)
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('下一步')
  expect(app.route).toBe(route)
})

it('sends back whose level may not apply yet', async () => {
  const app = await openApp(`${folder}/index`, { as: 'newcomer' })
  expect(app.text).toContain('您当前还未达到申请等级,请先升级为对应等级')
  await app.tap('关闭')
  expect(app.route).toBe('/pages/index/index')
})

it('binds a member to a centre, and asks the mall before they change to another', async () => {
  const app = await openApp(`${folder}/list`, { as: 'newcomer' })
  expect(app.text).toContain('暂无绑定')
  await app.tap('选择绑定', 1)
  expect(app.text).toContain('确认要绑定当前服务中心吗？')
  await app.tap('确认')
  expect(app.text).toMatch(/目前绑定的服务中心 .*南风知意 .*投诉/)
  await app.tap('选择绑定', 2)
  expect(app.text).toContain('更换服务中心，需要管理员审核，请确认是否提交')
  await app.tap('确认')
  await app.tap('绑定记录')
  expect(app.text).toMatch(/待审核 .*玉林服务中心 .*已绑定 .*平江服务中心/)
})

it('searches centres by region and name, and by nothing but the name once the region is cleared', async () => {
  const app = await openApp(`${folder}/list`, { as: 'shopper' })
  const asked = () => app.mall.callsOf(api.getServiceCenterList).at(-1)?.query
  await app.type('请输入想要绑定的服务中心', '服务')
  await app.tap('搜索')
  await app.tap('筛选')
  await app.tap('确认')
  await app.tap('乡/镇/街道')
  await app.tap('确认')
  expect(asked()).toMatchObject({ keyword: '服务', area_id: '10101', street_id: '1010101', page: '1' })
  expect(app.has('选择绑定')).toBe(true)
  await app.tap('清空')
  expect(asked()).toEqual({ keyword: '服务', page: '1', limit: '10' })
})

it('checks what a centre changes, and keeps it only when it is sent', async () => {
  const app = await openApp(`${folder}/detail`, { as: 'promoter' })
  await app.tap('编辑')
  await app.type('服务中心名称', '另一个名字')
  await app.tap('取消')
  expect(app.text).toContain('青禾西湖服务中心')

  await app.tap('编辑')
  for (const [field, text, words] of [
    ['联系方式', '12800000003', '请输入正确的手机号'],
    ['联系方式', '13800000003', ''],
    ['身份证号', '330106199013010018', '请输入正确的身份证号'],
    ['身份证号', '33010619900101001x', ''],
  ] as const) {
    await app.type(field, text)
    if (words) await app.tap('确认')
    expect(app.text).toContain(words)
  }
  await app.type('服务中心名称', '西湖之家')
  await app.tap('删除图片', 5)
  await app.tap('取消')
  await app.tap('确认')
  const save = app.mall.hold(api.editServiceCenterDetail)
  await app.tap('确定')
  await app.type('服务中心名称', '没有提交的名字')
  save()
  await app.settle()
  const [sent] = app.mall.callsOf(api.editServiceCenterDetail).map(({ query }) => query)
  expect(Object.keys(sent ?? {})).toHaveLength(14)
  expect(sent).toMatchObject({ name: '西湖之家', area_id: 10_101, business_img: { length: 2 } })
  expect(app.text).toMatch(/西湖之家 .*编辑/)

  await app.tap('编辑')
  await app.type('服务中心名称', '西湖小站')
  await app.tap('确认')
  app.mall.loseReply(api.editServiceCenterDetail)
  await app.tap('确定')
  await app.tap('取消')
  expect(app.text).toMatch(/西湖小站 .*编辑/)
})

it.each([
  ['中山市', true],
  ['广州市', false],
])('takes %s as a whole region for a centre: %s', async (city, isWhole) => {
  const { id: city_id = 0, parent_id: province_id = 0 } = regions.find(({ name }) => name === city) ?? {}
  const place = { province_name: '广东省', province_id, city_name: city, city_id, area_name: '', area_id: 0 }
  const app = await openApp(`${folder}/detail`, { as: 'promoter' })
  const centre = await api.getServiceCenterDetail()
  answer(api.getServiceCenterDetail, () => ({ ...centre, ...place, address: '中山四路 1 号' }))
  await app.open(`${folder}/detail?again=1`)
  expect(app.text).toContain(`广东省${city}中山四路 1 号`)
  await app.tap('编辑')
  await app.type('联系方式', '13800000003')
  await app.type('身份证号', '33010619900101001x')
  await app.tap('确认')
  if (app.has('确定提交修改吗？')) await app.tap('确定')
  expect([app.has('提交成功'), app.has('请选择服务中心地址')]).toEqual([isWhole, !isWhole])
})

it('sends a complaint once, and lists it above the earlier ones', async () => {
  const app = await openApp(`${folder}/toComplaint`, { as: 'shopper' })
  await app.type('请输入投诉内容~', '电话没有人接')
  await addPicture(app)
  app.mall.loseReply(api.toComplaint)
  await app.doubleTap('确认')
  expect(app.mall.callsOf(api.toComplaint).map(({ query }) => query)).toEqual([
    { desc: '电话没有人接', img: [expect.any(String)] },
  ])
  expect(app.text).toMatch(/ 0 \/50 .*投诉记录 投诉内容 电话没有人接 .*约好上门服务/)
})
