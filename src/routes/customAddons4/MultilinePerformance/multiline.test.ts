import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { multilinePerformanceApi } from './api'

it('narrows the referrals by level and words, each sent only when set', async () => {
  answer(multilinePerformanceApi.userData, () => ({ user_id: 5, level_list: { 3: '钻石', 1: '普通' } }))
  const app = await openApp('/customAddons4/MultilinePerformance/index', { as: 'shopper' })
  expect(app.text).toMatch(/-- ID：5 分享数据 0 本月业绩\(元\) 0 上月业绩\(元\) 全部 普通 钻石/)
  const search = async (words: string) => {
    await app.type('请输入用户昵称/手机号', words)
    await app.tap('搜索')
  }
  await search('阿')
  await app.tap('普通')
  await search('  ')
  expect(app.mall.callsOf(multilinePerformanceApi.referrals).map(({ query }) => query)).toEqual([
    { page: '1', limit: '10' },
    { page: '1', limit: '10', keyword: '阿' },
    { page: '1', limit: '10', keyword: '阿', level_id: '1' },
    { page: '1', limit: '10', level_id: '1' },
  ])
})
