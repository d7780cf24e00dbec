import { describe, expect, it } from 'vitest'
import { redpackAccountApi, redpackApi } from '@/routes/plugins/Redpack/api'
import { scoreExpansionApi } from '@/routes/plugins2/ScoreExpansion/api'
import { answer, refuse } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { noCampaign, type RedpackData } from './grabCalls'

const folder = '/plugins/Redpack'
const campaign: RedpackData = {
  rid: 7,
  redpack_name: '福袋',
  integral_name: '茶豆',
  redpack_type: 0,
  redpack_wallet: '3.50',
  all_award: '900.00',
  limit_user_level_num: 4,
  grab_money: '已抢到1.20',
  grab_status: 1,
  btn_text: '开抢',
}

it('grabs once for two taps, counts it, and lets who has invited friends grab again', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.doubleTap('立即开抢')
  expect(app.mall.callsOf(redpackApi.grab)).toHaveLength(1)
  await app.tap('确认')
  expect(app.text).toContain('还可以抢2次')
  expect(app.text).toContain('138****0001')
  for (let left = 2; left > 0; left -= 1) {
    await app.tap('立即开抢')
    await app.tap('确认')
  }
  await app.tap('邀请好友')
  await app.tap('复制链接')
  expect(phone.clipboard).toContain('/plugins/Redpack/index?')
  expect(app.text).toContain('还可以抢1次')
  await app.tap('查看我的红包')
  expect(app.text).toContain('抢红包')
})

it('shows the last red packet before the campaign’s end', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  answer(redpackApi.campaign, () => refuse('活动已结束', noCampaign))
  await app.tap('立即开抢')
  expect([app.has('确认'), app.has('活动已结束')]).toEqual([true, false])
  await app.tap('确认')
  expect(app.text).toContain('活动已结束')
})

it('shows no red packet that the server has refused, and what is left then', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  app.mall.refuseNext(redpackApi.grab, '手慢了，红包已抢完')
  await app.tap('立即开抢')
  expect(app.text).toContain('手慢了，红包已抢完')
  expect(app.has('确认')).toBe(false)
  expect(app.mall.callsOf(redpackApi.campaign)).toHaveLength(2)
})

it('follows nobody with a red packet who has left the page', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  const answerNow = app.mall.hold(redpackApi.grab)
  await app.tap('立即开抢')
  await app.open('/pages/user/index')
  answerNow()
  await app.settle()
  expect(app.has('确认')).toBe(false)
})

it('offers a packet to whom a friend has invited', async () => {
  const app = await openApp(`${folder}/index?rid=2&mtaShareFlag=1`, { as: 'newcomer' })
  expect(app.text).toContain('好运红包，快来领')
  await app.tap('去抢红包')
  expect(app.mall.callsOf(redpackApi.grab)).toMatchObject([{ query: { rid: 2 } }])
  expect(app.has('确认')).toBe(true)
})

it('says so when no campaign runs', async () => {
  answer(redpackApi.campaign, () => refuse('活动已结束', noCampaign))
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect([app.route, app.has('活动已结束')]).toEqual([`${folder}/noactive`, true])
})

describe('a campaign', () => {
  const redpack = `${folder}/index`
  const points = '/plugins2/ScoreExpansion/index'

  it.each<[string, string, Partial<RedpackData>, string[], string[]]>([
    ['shows its award', redpack, {}, ['抢福袋', '￥900.00', '福袋记录', '开抢'], ['已抢到', '活动商品']],
    ['shows what is frozen', redpack, { redpack_type: 1 }, ['我的冻结福袋 ￥3.50'], ['900']],
    ['counts grabs', redpack, { is_show_red_envelope_num: 1 }, ['可抢福袋总次数 4次'], ['900.00']],
    ['tells what was grabbed', redpack, { is_show_reward_amount: 1 }, ['已抢到1.20'], []],
    ['may not invite', redpack, { grab_status: 2 }, [], ['开抢']],
    ['may invite', redpack, { grab_status: 2, is_show_invite_button: 1 }, ['开抢'], []],
    ['is over', redpack, { grab_status: 0, is_show_goods: 1 }, ['开抢', '活动商品'], []],
    ['gives points', points, { is_show_red_envelope_num: 1 }, ['抢红包', ' 900.00 已抢到1.20'], ['￥']],
    ['always invites for points', points, { grab_status: 2 }, ['开抢', '茶豆记录'], ['活动商品']],
  ])('%s', async (_, page, fields, shown, missing) => {
    const { campaign: call } = page === points ? scoreExpansionApi : redpackApi
    answer(call, () => ({ ...campaign, ...fields }))
    const app = await openApp(page, { as: 'shopper' })
    for (const words of shown) expect(app.text).toContain(words)
    for (const words of missing) expect(app.text).not.toContain(words)
  })
})

it.each([
  [`${folder}/index`, '抢红包'],
  [`${folder}/redEnvelopes`, '红包'],
  ['/plugins2/ScoreExpansion/redEnvelopes', '积分'],
])('has a title for guests, too: %s', async (page, title) => {
  const app = await openApp(page)
  expect(app.text.trim().split(' ')[0]).toBe(title)
})

describe('the account', () => {
  const change = { desc: '说明', created_at: '2027-01-01 08:00:00', num: '2.00' }

  it('words what it has words for, and keeps its changes from tab to tab', async () => {
    answer(redpackAccountApi.redpackindex, () => ({
      redpack_name: '福袋',
      frozen_redpack: '5.00',
      redpack: '8.00',
      form_type: { 3: '购物返利' },
      redpack_type: { 1: '冻结福袋' },
      list: {
        list: [
          { ...change, from_type: 3, redpack_wallet_type: '1', direction: 1 },
          { ...change, from_type: 88, redpack_wallet_type: 2, direction: 0 },
        ],
        page_count: 1,
      },
    }))
    const app = await openApp(`${folder}/redEnvelopes`, { as: 'shopper' })
    expect(app.text).toMatch(/购物返利 .*\+2\.00元 冻结福袋.* 88 .*-2\.00元 2/)
    await app.tap('激活明细')
    expect(app.text).toContain('购物返利')
    expect(app.mall.callsOf(redpackAccountApi.redpackindex)).toHaveLength(1)
    await app.tap('转账')
    expect(app.text).toContain('转出类型 激活红包')
  })

  it('shows no amount that the mall leaves out', async () => {
    answer(redpackAccountApi.redpackindex, () => ({ redpack_name: '福袋', redpack: 0, list: { list: [] } }))
    const app = await openApp(`${folder}/redEnvelopes`, { as: 'shopper' })
    expect([app.has('冻结福袋'), app.has('激活福袋')]).toEqual([false, true])
  })
})

describe('points', () => {
  const transfers = '/plugins2/ScoreExpansion'

  it('change into balance for the estimated amount', async () => {
    const app = await openApp(`${transfers}/transferMoney`, { as: 'shopper' })
    expect(app.text).toContain('转出手续费：2%，比例：1积分转0.1余额')
    await app.type('请输入转账数量', '55')
    expect(app.text).toContain('预计余额到账： 5.39')
    await app.tap('到账类型')
    await app.tap('红包')
    expect(app.text).toContain('预计红包到账： 6.46')
    await app.tap('转账')
    await app.tap('确定')
    expect(app.text).toContain('可转积分 3565')
    expect(app.mall.callsOf(scoreExpansionApi.convert)).toMatchObject([
      { query: { transfertype: 'integral', accountType: 1, num: '55' } },
    ])
  })

  it('are called by their own name on each page, and say nothing of a fee of 0', async () => {
    const mall = new Mall()
    answer(scoreExpansionApi.account, () => ({
      config: { integral_name: '茶豆', money_service: '0' },
      typeArr: { frozen_integral: '冻结豆', integral: '活豆' },
      redpacknum: { frozen_integral: 1, integral: 2 },
      accountTypeArr: [{ name: '余额', ratioNum: 1 }],
    }))
    const out = await openApp(`${transfers}/transferMoney`, { as: 'shopper', mall })
    expect(out.text).toMatch(/积分转出 .*可转积分 2/)
    expect(out.text).not.toContain('手续费')
    const gift = await openApp(`${transfers}/transferMoneyFriend`, { as: 'shopper', mall })
    expect(gift.text).toMatch(/转给好友 .*可转茶豆 2 .*转活豆/)
    expect(gift.text).not.toContain('手续费')
  })
})
