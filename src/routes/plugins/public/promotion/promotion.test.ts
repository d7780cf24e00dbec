import { describe, expect, it } from 'vitest'
import { playsWeChat } from '@/platform/weChatBrowser'
import type { CashRecord } from '@/utils/api/records/team'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { teamOrders } from '@mall/stock/people/teamOrders'
import { openApp, type OpenApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { buyerOrderApi, cloudStockOrderApi, promotionApi, teamApi } from './api'

const folder = '/plugins/public/promotion'

it('leads from the centre to the order behind a commission, and to the withdrawals that wait for payment', async () => {
  const app = await openApp('/pages/user/index', { as: 'promoter' })
  await app.tap('推广中心')
  await app.tap('待结算')
  const [order] = app.mall.of(teamOrders)
  expect(app.text).toMatch(new RegExp(`销售收入 .* 来源 ${order?.buyer.nickname}.* 订单编号 ${order?.no}`))
  await app.tap('查看详情', 0)
  expect(app.query).toEqual({ order_no: order?.no, type: '1' })
  expect(app.text).toContain(order?.buyer.nickname)
  expect(app.text).toContain(order?.goods[0]?.goods_name)

  await app.open(`${folder}/cash?status=2`)
  expect(app.mall.callsOf(promotionApi.cashList).at(-1)?.query).toMatchObject({ status: '1' })
  expect(app.text).toMatch(/提现状态 待打款 扣除手续费 -0\.25元 .*审核时间 .* 实际到账 \+24\.75元 没有更多了/)
})

it.each([
  ['0.00', () => {}],
  // Never what it held before.
  ['--', ({ mall }: OpenApp) => mall.lose(promotionApi.cashDetail)],
])('shows %s once the commission was withdrawn', async (left, meanwhile) => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  const [held = ''] = /可提现佣金\(元\) [\d.]+/.exec(app.text) ?? []
  await app.tap('提现')
  await app.tap('提现到支付宝')
  await app.type('支付宝用户名', '周启航')
  await app.type('支付宝账号', 'zhou@example.com')
  await app.tap('全部提现')
  await app.tap('确认提现')
  meanwhile(app)
  await app.press('123456')
  await app.tap('完成')
  expect(app.route).toBe(`${folder}/cash`)
  expect(app.text).toContain(`累计提现 ${(Number(held.split(' ')[1]) + 100).toFixed(2)}元`)
  meanwhile(app)
  await app.back()
  expect(app.text).toContain(`可提现佣金(元) ${left}`)
})

describe('income sources', () => {
  const pages = { '/plugins3/agent/index': async () => ({ default: () => '代理中心' }) }
  const source = (key: string, name: string) => ({ key, name, money: 5 })

  it('lead on where the app has their page', async () => {
    answer(promotionApi.centre, () => ({
      customers: [],
      income_list: [source('Agent', '代理'), source('team_edu', '培训'), source('DailyDividend', '日分红')],
    }))
    const app = await openApp(`${folder}/index`, { as: 'promoter', pages })
    await app.tap('收入来源')
    for (const name of ['培训', '日分红']) await app.tap(name)
    expect(app.route).toBe(`${folder}/index`)
    await app.tap('代理')
    expect(app.text).toContain('代理中心')
  })
})

describe('commissions', () => {
  const row = { id: 1, desc: '好友购买陶花瓶', change_num: '5.00', created_at: 1_798_000_000, order_no: 'A1' }

  it.each([
    ['?is_hide_detail_btn=0', 2, true],
    ['?is_hide_detail_btn=0', 3, false],
    ['?is_hide_detail_btn=1', 1, false],
    ['', 1, false],
  ])('opened with "%s" offer the order of kind %i: %s', async (query, show_detail, isOffered) => {
    answer(promotionApi.commissionList, () => ({ list: [{ ...row, change_type: 'add', show_detail }] }))
    const app = await openApp(`${folder}/unsettlement${query}`, { as: 'promoter' })
    expect(app.has('查看详情')).toBe(isOffered)
  })

  it('hide their orders while the centre’s settings are missing', async () => {
    answer(promotionApi.commissionList, () => ({ list: [{ ...row, change_type: 'add', show_detail: 2 }] }))
    const mall = new Mall()
    mall.lose(promotionApi.centre)
    const app = await openApp(`${folder}/index`, { as: 'promoter', mall })
    expect(app.text).toContain(row.desc)
    expect(app.has('查看详情')).toBe(false)
    await app.tap('待结算')
    expect(app.has('查看详情')).toBe(false)
  })

  it('tell where an outgoing amount went, whole after a tap', async () => {
    answer(promotionApi.commissionList, () => ({ list: [{ ...row, change_type: 'sub' }] }))
    const app = await openApp(`${folder}/unsettlement`, { as: 'promoter' })
    expect(app.text).toMatch(/收入提现 .*-5\.00 去向 好友购买陶花瓶/)
    await app.tap('收入提现')
    expect(app.text.match(/好友购买陶花瓶/g)).toHaveLength(2)
    expect(app.has('确定')).toBe(false)
  })
})

it('gives nobody their level in the mall in the place of one that a programme has not told', async () => {
  const mall = new Mall()
  mall.lose(promotionApi.rights)
  const app = await openApp(`${folder}/rights?type=distribution`, { as: 'promoter', mall })
  expect([app.has('周启航'), app.text.includes('钻石会员')]).toEqual([true, false])
  await app.tap('点击重试')
  expect(app.text).toContain('等级: ')
})

describe('the income log', () => {
  it('keeps the header of a month and of a type without income, which leads to the others', async () => {
    const app = await openApp(`${folder}/income`, { as: 'promoter' })
    expect(app.text).toMatch(/收入明细 2026年12月 .*总收入：￥392\.68 /)
    await app.tap('类型')
    expect(app.text).toContain('请选择类型')
    await app.tap('其他')
    await app.tap('确认')
    expect(app.text).toMatch(/2027年01月 类型 总收入：￥ 暂无数据/)
    await app.tap('类型')
    await app.tap('全部类型')
    await app.tap('确认')

    await app.tap('2026年12月')
    await app.tap('2025')
    await app.tap('确认')
    expect(app.text).toMatch(/2025年12月 类型 总收入：￥0\.00 暂无数据/)
    await app.tap('2025年12月')
    await app.tap('2026')
    await app.tap('确认')
    expect(app.text).toMatch(/总收入：￥392\.68 .*佣金提现/)

    // Nor does the month keep the total of all types when that of one gets lost.
    app.mall.lose(promotionApi.incomes)
    await app.tap('类型')
    await app.tap('其他')
    await app.tap('确认')
    expect(app.text).toMatch(/2026年12月 类型 总收入：￥ /)
  })

  it('can be narrowed to its kinds, which the first page alone may name', async () => {
    const row = { desc: '佣金', change_type: 'add', change_num: '5.00', created_at: 1_798_000_000 }
    answer(promotionApi.incomes, ({ page = 1 }) => ({
      list: [{ ...row, id: page }],
      page_count: 2,
      ...(page === 1 && { type_list: [{ label: '团队奖励', value: 'team' }] }),
    }))
    const app = await openApp(`${folder}/income`, { as: 'promoter' })
    await app.reachBottom()
    await app.tap('类型')
    expect(app.has('团队奖励')).toBe(true)
  })

  it('is empty for who has earned nothing', async () => {
    const app = await openApp(`${folder}/income`, { as: 'newcomer' })
    expect(app.text).toContain('暂无数据')
    expect(app.has('类型')).toBe(false)
  })
})

describe('withdrawals of commission', () => {
  const record = (fields: Partial<CashRecord>): CashRecord => ({
    status: 0,
    poundage_num: 1,
    actual_num: 99,
    created_at: '2026-12-30 09:00:00',
    updated_at: '2026-12-31 09:00:00',
    ...fields,
  })

  it('are told in the words of the mall', async () => {
    answer(promotionApi.cashDetail, () => ({
      commission: 8,
      week_num: 1,
      month_num: 2,
      commission_withdrawal: 3,
      defaultCustomSettings: {
        yuan_unit: '贝',
        failed_payment: '没付成',
        pending_payment: '等钱',
        processing_fee: '税',
      },
    }))
    answer(promotionApi.cashList, () => ({ list: [record({ status: 4 })] }))
    const app = await openApp(`${folder}/cash`, { as: 'promoter' })
    expect(app.text).toMatch(/可提现金额 \(贝\) 8 .*本周提现 1贝 .*等钱 已打款/)
    expect(app.text).toMatch(/没付成 扣除税 -1贝 申请提现时间 2026-12-30 09:00:00 实际到账 99贝/)
  })

  it('tell the whole reason of a refusal', async () => {
    const app = await openApp(`${folder}/cash?status=4`, { as: 'promoter' })
    const reason = '开户行与银行卡不符，请重新填写'
    await app.tap(reason)
    expect(app.text.split(reason)).toHaveLength(3)
  })

  it('can be accepted in WeChat alone', async () => {
    const app = await openApp(`${folder}/cash?status=3`, { as: 'promoter' })
    expect(app.text).toContain('打款时间')
    expect(app.has('确认收款')).toBe(false)
    playsWeChat.set('1')
    await app.open(`${folder}/cash?status=3`)
    await app.tap('确认收款')
    await app.tap('确认收款')
    expect(app.text).toContain('零钱到账稍有延迟')
  })
})

describe('customers', () => {
  it.each([
    ['', '我的客户', { level: '2', type: '1' }],
    ['?type=loss_counts&level=0', '近期未访', { level: '1', type: 'recent_inactive' }],
    ['?type=pay_order_counts&level=', '今日首购', { level: '1', type: 'today_acquisitions' }],
    ['?type=add_counts&level=1', '今日新增', { level: '2', type: 'today_new' }],
  ])('behind "%s" are listed as %s', async (query, title, sent) => {
    const app = await openApp(`${folder}/detail${query}`, { as: 'promoter' })
    expect(document.title).toContain(title)
    expect(app.mall.callsOf(promotionApi.myCustomerList)[0]?.query).toEqual({
      page: '1',
      keyword: '',
      ...sent,
    })
  })

  it.each([
    [{ nickname: '阿树', mobile: '13900000001' }, 0, '呼叫 13900000001'],
    [{ mobile: '13900000001' }, 1, '暂无权限拨打电话'],
    [{ nickname: '阿树', mobile: '139****0001' }, 0, '暂无权限拨打电话'],
    [{ nickname: '阿树' }, 0, '暂无电话号码'],
  ])('such as %j, with numbers hidden: %i, are called so: %s', async (customer, is_hide_mobile, words) => {
    answer(promotionApi.myCustomerList, () => ({ list: [{ user_id: 5, ...customer }], is_hide_mobile }))
    const app = await openApp(`${folder}/client`, { as: 'promoter' })
    await app.tap('拨打电话')
    expect(app.text).toContain(words)
    if (is_hide_mobile) expect(app.text).not.toContain('13900000001')
  })

  it.each([
    ['钻石会员', '钻石会员'],
    [{ level: 2, name: '黄金会员' }, '黄金会员'],
    [{ level: 0, name: '无' }, '2 手机号'],
  ])('with the level %j have their orders listed', async (level_name, words) => {
    const user = { id: 2, nickname: '阿树', mobile: '13900000001', level_name }
    answer(teamApi.orders, () => ({ list: [{ user, pay_money: 12.5 }], is_hide_mobile: 1 }))
    const app = await openApp(`${folder}/detail?type=total_price&level=0`, { as: 'promoter' })
    expect(app.mall.callsOf(teamApi.orders)[0]?.query).toEqual({ page: '1', level: '1' })
    expect(app.text).toContain(words)
    expect(app.text).toMatch(/139\*{4}0001 .*商品金额 12\.50元 .*商品运费 0\.00元/)
  })
})

describe('the order behind a commission', () => {
  const user = { id: 7, nickname: '阿树', mobile: '13900000001' }
  const order = { receiver_name: '树', mobile: '13700000002', address: '文三路 1 号' }

  it('hides the middle of the buyer’s number until asked, and copies it whole', async () => {
    answer(buyerOrderApi.detail, () => ({ user, product: [] }))
    const app = await openApp(`${folder}/listDetail?order_no=A1&type=2`, { as: 'promoter' })
    expect(app.text).toContain('手机号：139****0001')
    expect(app.text).toContain('暂无商品')
    expect(app.text).not.toMatch(/地址|实付金额/)
    await app.tap('复制手机号')
    expect(phone.clipboard).toBe('13900000001')
    await app.tap('显示手机号')
    expect(app.text).toContain('手机号：13900000001')
  })

  it('tells only what the mall lets be known of the buyer', async () => {
    answer(buyerOrderApi.detail, () => ({
      user,
      order,
      is_hidden_buyer_mobile: 1,
      is_hidden_buyer_nickname: 1,
    }))
    const app = await openApp(`${folder}/listDetail?order_no=A1&type=1`, { as: 'promoter' })
    expect(app.text).not.toMatch(/阿树|手机号|139/)
    await app.tap('复制地址')
    expect(phone.clipboard).toBe('树 13700000002 文三路 1 号')
  })

  it('shows what it took from a cloud stock, without prices', async () => {
    const app = await openApp(`${folder}/listDetail?order_no=A1&order_id=3&id=1`, { as: 'promoter' })
    expect(app.mall.callsOf(cloudStockOrderApi.deduction)[0]?.query).toEqual({ id: '1', order_id: '3' })
    expect(app.mall.callsOf(buyerOrderApi.detail)).toEqual([])
    expect(app.text).toContain('商品规格：默认')
    expect(app.text).not.toContain('￥')
  })
})

it.each([
  ['AmbrelDoubleCopy', '身份: 团队领袖'],
  ['boss', '等级: 金牌股东'],
])('tells the rights of the programme %s', async (type, standing) => {
  const app = await openApp(`${folder}/rights?type=${type}`, { as: 'promoter' })
  expect(app.text).toContain(standing)
  expect(app.text).toContain('等级权益')
})

it.each([
  [0, '订单数量 0 业绩总额 9 订单总额 0'],
  [1, '订单数量 0 个人(元) 0 分享(元) 0 团队 4'],
])('sums the team’s purchases up in form %i', async (show_type, words) => {
  answer(teamApi.achievements, () => ({
    list: [{ id: 1, user_id: 3, order: null }],
    show_type,
    total_pay_achievement: 9,
    total_indirect_achievement: 4,
    indirect_text: '团队',
  }))
  const app = await openApp(`${folder}/achievement`, { as: 'promoter' })
  expect(app.text).toContain(words)
  expect(app.text).toMatch(/业绩：¥0 .*订单金额 ¥0/)
  expect(app.mall.callsOf(teamApi.achievements)[0]?.query).toEqual({ page: '1', limit: '10' })
})
