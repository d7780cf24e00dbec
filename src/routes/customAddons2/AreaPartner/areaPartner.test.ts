import { describe, expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { areaPartnerApi } from './api'

const folder = '/customAddons2/AreaPartner'

describe('the way into the add-on', () => {
  it.each([
    [{ is_jump_goods: 1, is_audit: 1, audit_status: 1 }, '', 'goodsList'],
    [{ is_audit: 0 }, '', 'index'],
    [null, '', 'index'],
    [{ is_audit: 1, audit_status: 1 }, '?isAgainApply=1', 'performanceReview'],
    [{ is_audit: 1, audit_status: 0 }, '', 'applyPending'],
    [{ is_audit: 1, audit_status: -1 }, '?isAgainApply=1', 'index'],
  ])('with %j and the query "%s" leads to %s', async (status, query, page) => {
    const usual = { is_jump_goods: 0, audit_status: 0, desc: '' }
    answer(areaPartnerApi.getUserStatus, () => status && { ...usual, ...status })
    const app = await openApp(`${folder}/index${query}`, { as: 'shopper' })
    expect(app.route).toBe(`${folder}/${page}`)
  })

  it('tells who was refused why, and lets them apply for another district', async () => {
    const app = await openApp(`${folder}/index`, { as: 'shopper' })
    expect(app.text).toContain('驳回原因：该区域已有合伙人')
    await app.tap('重新提交')
    await app.tap('选择城市')
    expect(app.text).toContain('请先选择省份~')
    await app.tap('选择省份')
    await app.tap('浙江省')
    await app.tap('杭州市')
    await app.tap('上城区')
    // Another province takes back what lay in the first.
    await app.tap('选择省份')
    await app.tap('江苏省')
    await app.tap('苏州市')
    await app.tap('申请成为区域合伙人')
    expect(app.text).toContain('请选择省份，城市，区域！')
    await app.tap('姑苏区')
    app.mall.loseReply(areaPartnerApi.applyAudit)
    await app.tap('申请成为区域合伙人')
    expect(app.mall.callsOf(areaPartnerApi.applyAudit).map(({ query }) => query)).toEqual([
      { province: 20_000, city: 20_200, area: 20_201 },
    ])
    expect(app.text).toContain('我们将在1-3个工作日完成审核')
  })
})

it('leads from a reward down to the districts of its province, and narrows them to a city', async () => {
  const app = await openApp(`${folder}/performanceReview?tabIndex=2`, { as: 'promoter' })
  const asked = (call: Parameters<typeof app.mall.callsOf>[0]) => app.mall.callsOf(call).at(-1)?.query
  expect(asked(areaPartnerApi.getUserDataList)).toMatchObject({ status: '1', limit: '5' })
  await app.tap('总计')
  expect(asked(areaPartnerApi.getUserDataList)).not.toHaveProperty('status')
  await app.tap('省级总业绩(元)')
  expect(asked(areaPartnerApi.getProvinceAchievement)).toMatchObject({ province: '10000', city: '' })
  await app.tap('请选择市级')
  await app.tap('宁波市')
  await app.tap('确认')
  expect(asked(areaPartnerApi.getProvinceAchievement)).toMatchObject({ province: '10000', city: '10200' })
  await app.tap('浙江省 宁波市 江北区')
  expect(app.route).toBe(`${folder}/performanceReviewCity`)
  expect(app.text).toContain('区域：江北区')
})
