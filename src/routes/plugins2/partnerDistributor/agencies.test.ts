import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { partnerDistributorApi } from './api'

const folder = '/plugins2/partnerDistributor'
const initiator = '所属服务商发起人代理区域'

it.each([
  ['partner', 0, 3, [initiator]],
  ['partner', 1, 3, ['所属区域']],
  ['distributor', 0, 3, ['所属区域', initiator]],
  ['distributor', 0, 2, ['所属区域']],
] as const)(
  'shows on the %s page of an agency with is_channel_provider %i and level %i: %j',
  async (type, is_channel_provider, regional_level, shown) => {
    answer(partnerDistributorApi.centre, () => ({
      nickname: '林小满',
      user_id: 101,
      optionList: [],
      proxy: { id: 5, is_channel_provider, regional_level, cate_id: 8, parent: { city: '杭州市' } },
    }))
    const app = await openApp(`${folder}/${type}/index`, { as: 'shopper' })
    expect(['所属区域', initiator].filter((line) => app.text.includes(line))).toEqual(shown)
    expect(app.has('代理商品')).toBe(type === 'distributor')
  },
)

it('takes an application, which waits for its review and then opens the centre', async () => {
  const app = await openApp('/pages/user/index', { as: 'newcomer' })
  await app.open(`${folder}/partner/index`)
  expect(app.text).toContain('您还没有代理身份')
  await app.tap('确定')
  expect(app.route).toBe('/pages/user/index')

  await app.open(`${folder}/apply/applyForm`)
  await app.tap('请选择申请身份')
  await app.tap('城市合伙人')
  await app.tap('确认')
  await app.type('请输入真实姓名', '陈新')
  await app.type('请输入手机号', '123')
  await app.tap('请选择地区')
  await app.tap('确认')
  await app.tap('提交申请')
  expect(app.text).toContain('请输入正确的手机号')
  await app.type('请输入手机号', '13800000002')
  await app.tap('提交申请')
  expect(app.route).toBe(`${folder}/apply/myApply`)
  expect(app.text).toMatch(
    /真实姓名 陈新 合伙人身份 城市合伙人 申请区域 浙江省杭州市西湖区 .*审核状态 待审核 没有/,
  )

  await app.wait(60_000)
  await app.open(`${folder}/partner/index`)
  expect(app.text).toContain('当前身份：城市合伙人')
})
