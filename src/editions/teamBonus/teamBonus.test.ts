import { expect, it } from 'vitest'
import { coreApi } from '@/utils/server/addonApi'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { teamBonusCalls } from './calls'

const api = coreApi('gravenel/v1/default', teamBonusCalls)
const folder = '/customAddons1/Gravenel'

it.each([
  [{ reward_currency: 'score', money_msg: '积分' }, '已分金额:30积分'],
  [{}, '已分金额:￥30'],
])('writes what %j pays', async (currency, shown) => {
  answer(api.payments, () => ({ list: [{ bonus_money: 30, created_at: 1_798_000_000, ...currency }] }))
  const app = await openApp(`${folder}/bonusPool`, { as: 'promoter' })
  expect(app.text).toContain(shown)
})

it.each([
  [{ is_thaw: 1, is_show_target: 1, pool_income: 5 }, true, '5元'],
  [{ is_thaw: 1, is_show_target: 0, pool_income: 5, pool_income_msg: '积分' }, false, '5积分'],
])('tells with %j whether the target is reached: %s', async (member, isReached, income) => {
  answer(api.settled, () => ({ nickname: '周启航', ...member }))
  const app = await openApp(`${folder}/bonusPool`, { as: 'promoter' })
  expect(app.has('已达标')).toBe(isReached)
  expect(app.text).toContain(`已结算分红 ${income}`)
})

it.each([
  [1, '13800000009', true],
  [0, '13800000009', false],
  [1, '', false],
])(
  'with callPhone %i and the number "%s" a client can be called: %s',
  async (callPhone, mobile, isOffered) => {
    answer(api.clientHead, () => ({ nickname: '周启航', callPhone }))
    answer(api.clients, () => ({ list: [{ nickname: '阿树', level_name: '合伙人', user: { mobile } }] }))
    const app = await openApp(`${folder}/myClient`, { as: 'promoter' })
    expect(app.text).toContain('身份: 合伙人')
    expect(app.has('拨打电话')).toBe(isOffered)
  },
)

it('invites friends by a link that names the partner, and turns away who is none', async () => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  await app.tap('邀请好友')
  await app.tap('复制链接')
  expect(phone.clipboard).toContain('/pages/index/index?pid=77&gravenelId=77')

  const outside = await openApp('/pages/user/index', { as: 'newcomer' })
  await outside.open(`${folder}/bonusPool`)
  expect(outside.text).toContain('您还不是合伙人')
  await outside.tap('确定')
  expect(outside.route).toBe('/pages/user/index')
})

it('sells the goods that make members as an entrance to the programme', async () => {
  const app = await openApp('/plugins/DoubleCopy/goods/list', { as: 'newcomer' })
  await app.tap('布面精装笔记本')
  expect(app.query).toMatchObject({ doubleCopyFirst: 'true' })
  expect(app.has('加入购物车')).toBe(false)
})
