import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { operatingDividendsApi, type DividendInfo } from './api'

const index = '/customAddons4/OperatingDividends/index'
const { getUserInfo, getListData, getRewardList, getOperationOrderList } = operatingDividendsApi

it('keeps who holds both roles with the one they look at, and follows when it is lost', async () => {
  const app = await openApp(index, { as: 'promoter' })
  expect(app.text).toMatch(/第52期 .*分红人数 .*预计分红/)
  await app.tap('运营中心', 1)
  expect(app.text).not.toMatch(/分红人数|预计分红/)
  await app.tap('第51期')
  expect(app.query).toEqual({ type: '1', cycleId: '51' })
  await app.back()
  expect(app.mall.callsOf(getRewardList)).toHaveLength(2)

  answer(getUserInfo, () => ({ user_id: 77, is_partner: true, enable_frontend_turnover_detail: 1 }))
  await app.pullDown()
  expect(app.has('运营中心')).toBe(false)
  expect(app.text).toContain('分红人数')
})

it('starts the orders of a cycle with those that are counted', async () => {
  const app = await openApp('/customAddons4/OperatingDividends/cycleDetails?type=1&cycleId=50', {
    as: 'promoter',
  })
  await app.tap('订单统计')
  await app.tap('待统计')
  await app.tap('商品统计')
  await app.tap('订单统计')
  expect(app.mall.callsOf(getOperationOrderList).map(({ query }) => query)).toEqual(
    ['1', '2', '1'].map((settlement_status) => ({
      page: '1',
      limit: '5',
      cycle_id: '50',
      settlement_status,
    })),
  )
})

const conditions = [{ text: '完成实名认证', result: true }]
it.each<[string, Partial<DividendInfo>, RegExp]>([
  [
    'what is missing to who is no partner',
    { upgrade_info: { enable_upgrade_condition: true, wait_aduit: true, conditions } },
    /查看详情 同时满足以下条件即可升级至事业合伙人 已达标--待审核 1、完成实名认证 ✓ 已满足 .*暂无数据/,
  ],
  [
    'nothing of an upgrade that the mall has switched off',
    { upgrade_info: { enable_upgrade_condition: false, conditions } },
    /ID：77 -- 暂无数据/,
  ],
  [
    'no cycles where the mall hides them',
    { is_partner: true, enable_frontend_turnover_detail: 0 },
    /ID：77 -- 事业合伙人 暂无数据/,
  ],
])('shows %s', async (_, info, text) => {
  answer(getUserInfo, () => ({ user_id: 77, ...info }))
  const app = await openApp(index, { as: 'promoter' })
  expect(app.text).toMatch(text)
  expect(app.mall.callsOf(getListData)).toEqual([])
})
