import { expect, it } from 'vitest'
import { businessCardApi } from '@/editions/businessCards/api'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'

it('goes on with a day where the last page of the log ended', async () => {
  const entry = (date: string, nickname: string) => ({ date, nickname, user_id: 212 })
  answer(businessCardApi.behavior, ({ page }) => {
    const [may, april] = ['2027-05-01', '2027-04-30']
    const later = [[entry(may, '乙')], [entry(april, '丙')]]
    return { list: Number(page) === 1 ? [[entry(may, '甲')]] : later, page: Number(page), page_count: 2 }
  })
  const app = await openApp('/plugins2/Card/log', { as: 'shopper' })
  app.mall.lose(businessCardApi.behavior)
  await app.reachBottom()
  await app.tap('点击重试')
  expect(app.text).toMatch(/2027-05-01 甲.*乙.*2027-04-30 丙/)
  expect(app.text.split('2027-05-01')).toHaveLength(2)
  await app.reachBottom()
  expect(app.mall.callsOf(businessCardApi.behavior).map(({ query }) => query.page)).toEqual(['1', '2', '2'])
  await app.tap('咨询')
  expect(app.text).toContain('未设置电话号码')
  await app.tap('甲')
  expect(app.route).toBe('/plugins/business-card/client/detail')
})
