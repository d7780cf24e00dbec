import { describe, expect, it } from 'vitest'
import { redpackDrawApi, RewardStatus, toBeAccepted } from '@/routes/customAddons2/RedpackDraw/api'
import { sudokuApi } from '@/routes/plugins/sudoku/api'
import { scratchApi, ScratchPrizeType } from '@/routes/plugins3/Scratch/api'
import { addonCalls } from '@/utils/api/addons'
import { answer } from '@mall/engine'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople } from '@mall/stock/people/people'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'

const ordersOf = ({ mall }: OpenApp) => mall.of(orders).ofUser(demoPeople.shopper.user_id)

describe('the grid of prizes', () => {
  const open = () => openApp('/plugins/sudoku/index', { as: 'shopper' })
  const light = () => document.querySelector('.lit')?.textContent
  const runMs = 6000

  it('runs from the tap on, stops on what the server has drawn, and then tells it', async () => {
    const app = await open()
    const release = app.mall.hold(sudokuApi.draw)
    await app.doubleTap('抽奖')
    await app.wait(runMs)
    expect(light()).toBeTruthy()
    expect(app.has('再来一次')).toBe(false)
    release()
    await app.settle()
    await app.wait(runMs)
    expect(app.text).toContain('谢谢参与 再来一次')
    expect(light()).toContain('谢谢参与')
    expect(app.mall.callsOf(sudokuApi.draw)).toHaveLength(1)
    expect(app.text).toContain('您还有 4 次抽奖机会')
  })

  it('tells the prize, but no chances of before, when those that are left get lost', async () => {
    const app = await open()
    app.mall.lose(sudokuApi.home)
    await app.tap('抽奖')
    await app.wait(runMs)
    expect([app.has('再来一次'), app.text.includes('您还有 -- 次抽奖机会')]).toEqual([true, true])
  })

  it('goes on where it was when another page has covered it', async () => {
    const app = await open()
    await app.tap('抽奖')
    await app.open('/plugins/sudoku/winRecord')
    await app.wait(runMs)
    expect(app.has('再来一次')).toBe(false)
    await app.back()
    await app.wait(runMs)
    expect(app.has('再来一次')).toBe(true)
  })

  it('ends a refused draw without a prize, with the chances that the server then knows', async () => {
    const app = await open()
    app.mall.refuseNext(sudokuApi.draw, '活动已结束')
    answer(sudokuApi.home, () => ({ count: 0, list: [], is_show: 0, setting: null }))
    await app.tap('抽奖')
    expect(app.text).toContain('活动已结束')
    await app.wait(runMs)
    expect(app.has('再来一次')).toBe(false)
    expect(app.text).toContain('您还有 0 次抽奖机会')
    await app.tap('抽奖')
    expect(app.mall.callsOf(sudokuApi.draw)).toHaveLength(1)
    await app.tap('查看我的奖品')
    expect(app.route).toBe('/plugins/sudoku/winRecord')
  })

  it.each([null, []])(
    'leads to the winnings where a draw answers %j, and asks before the next',
    async (nothing) => {
      const app = await open()
      answer(sudokuApi.draw, () => nothing as never)
      await app.tap('抽奖')
      expect([app.route, app.has('网络异常，操作可能已经成功，请先查看结果')]).toEqual([
        '/plugins/sudoku/winRecord',
        true,
      ])
      await app.back()
      await app.wait(runMs)
      await app.tap('抽奖')
      expect(app.has('再次提交')).toBe(true)
    },
  )

  it('sends a goods that was won once its freight is paid, by one order', async () => {
    const app = await open()
    for (let draws = 0; draws < 2; draws += 1) {
      await app.tap('抽奖')
      await app.wait(runMs)
      await app.tap('再来一次')
      await app.wait(500)
    }
    const before = ordersOf(app).length
    await app.tap('我的中奖记录')
    expect(app.text).toContain('您已刮中手工拉坯马克杯奖励')
    await app.tap('立即兑换')
    await app.type('备注', '放门口')
    app.mall.loseReply(sudokuApi.exchange)
    await app.tap('提交订单')
    expect(app.text).toContain('可能已经成功')
    await app.tap('提交订单')
    expect(app.mall.callsOf(sudokuApi.exchange)).toHaveLength(1)
    await app.tap('关闭')
    await app.tap('离开')
    expect(app.route).toBe('/plugins/sudoku/exchangeGood')
    await app.tap('去支付')
    await payFromBalance(app, '8.00')
    expect(ordersOf(app)).toHaveLength(before + 1)
    expect(ordersOf(app)[0]).toMatchObject({ remark: '放门口', price: { total: 800 } })
    await app.open('/plugins/sudoku/winRecord')
    await app.tap('已兑换')
    expect([app.route, app.query]).toEqual([
      '/plugins/pages/order/detail',
      { id: String(ordersOf(app)[0]?.id) },
    ])
  })
})

describe('the scratch card', () => {
  async function scratch(app: OpenApp) {
    const card = app.find('刮奖区')
    for (const type of ['pointerdown', 'pointermove', 'pointerup'])
      card.dispatchEvent(new MouseEvent(type, { buttons: 1, bubbles: true }))
    await app.settle()
  }

  it.each([
    [ScratchPrizeType.none, /谢谢参与 再来一次/],
    [ScratchPrizeType.balance, /恭喜中奖 .*恭喜您获得 2元余额 再来一次/],
  ])('opens for a prize of type %i once that is known: %s', async (type, words) => {
    answer(scratchApi.scratch, () => ({ type, name: '2元余额' }))
    const app = await openApp('/plugins3/Scratch/index', { as: 'shopper' })
    const release = app.mall.hold(scratchApi.scratch)
    await scratch(app)
    await scratch(app)
    expect(app.has('刮奖区')).toBe(true)
    release()
    await app.settle()
    expect(app.text).toMatch(words)
    expect(app.mall.callsOf(scratchApi.scratch)).toHaveLength(1)
    await app.tap('再来一次')
    await app.wait(500)
    expect(app.has('刮奖区')).toBe(true)
  })

  it('names a winner and the prize by its kind', async () => {
    const won = { name: '积分', price: '5.00', num: 3, raffled_at: '2024-05-06 12:34:56' }
    const types = [ScratchPrizeType.score, ScratchPrizeType.chance, ScratchPrizeType.goods]
    answer(scratchApi.winners, () => ({ list: types.map((type, id) => ({ id, type, ...won })) }))
    const app = await openApp('/plugins3/Scratch/index', { as: 'shopper' })
    expect(app.text).toContain(
      '普通用户 积分 +5 05-06 12:34 普通用户 积分 +3 05-06 12:34 普通用户 积分 05-06 12:34',
    )
  })

  it('shows what was won before many cards without a prize', async () => {
    const card = { title: '积分奖励', status: 0, raffled_at: '2026-12-30 10:00:00' }
    answer(scratchApi.winnings, ({ page }) => ({
      list: [
        { ...card, id: Number(page), type: page === 1 ? ScratchPrizeType.none : ScratchPrizeType.score },
      ],
      page_count: 2,
    }))
    const app = await openApp('/plugins3/Scratch/winRecord', { as: 'shopper' })
    await app.reachBottom()
    expect(app.text.match(/积分奖励/g)).toHaveLength(1)
  })

  it('sends a goods that was won by an order of which only the way is paid', async () => {
    const app = await openApp('/plugins3/Scratch/winRecord', { as: 'shopper' })
    await app.tap('立即兑换')
    await app.tap('提交订单')
    expect(app.mall.callsOf(addonCalls.scratch.orderSubmit)[0]?.query).toMatchObject({ marketing_id: 2 })
    expect(ordersOf(app)[0]?.price.total).toBe(800)
    await app.open('/plugins3/Scratch/winRecord')
    await app.tap('已兑换')
    expect(app.text).toContain('奖品已兑换')
  })
})

it('opens the red packets of a scanned code, whose money waits in WeChat', async () => {
  const app = await openApp('/pages/index/index?rpd=7,abc', { as: 'shopper' })
  await app.tap('拆红包')
  await app.tap('再来一次')
  await app.wait(500)
  await app.tap('拆红包')
  expect(app.mall.callsOf(redpackDrawApi.draw)[1]?.query).toEqual({ scene: '7', sign: 'abc' })
  expect(app.text).toMatch(/恭喜您获得 ￥[\d.]+红包/)
  await app.tap('再来一次')
  await app.wait(500)
  await app.tap('我的中奖记录')
  expect(app.text).toMatch(/待收款 收款时效为24小时，超过时效则资金退回/)
  await app.tap('确认收款')
  expect(app.text).toContain('请在微信中打开')
})

it.each([
  [RewardStatus.waiting, toBeAccepted, 'DONE', /待收款 收款时效/],
  [RewardStatus.waiting, 0, 'WAIT_USER_CONFIRM', /待收款 没有更多/],
  [RewardStatus.failed, toBeAccepted, 'WAIT_USER_CONFIRM', /到账失败 没有更多/],
  [2, toBeAccepted, 'WAIT_USER_CONFIRM', /到账成功 没有更多/],
])(
  'has nothing to accept of a reward with status %i and type %i, whose transfer is %s',
  async (status, reward_type, state, words) => {
    const transfer_result = { state, mchId: 1, appId: '', package_info: '' }
    const reward = { id: 1, created_at: 1, desc: '', reward_money: 5, status, reward_type, transfer_result }
    answer(redpackDrawApi.getRewardLog, () => ({ list: [reward] }))
    const app = await openApp('/customAddons2/RedpackDraw/winningRecord', { as: 'shopper' })
    expect(app.text).toMatch(words)
    expect(app.has('确认收款')).toBe(false)
  },
)
