/*
 * Plays through the group purchase in the whole app against a simulated mall: its home, buying by
 * a scanned code, paying later, the mall's own words, the ranking and the income. Where a case
 * needs a particular reply, `answer` sets it before the page that asks for it is opened.
 */
import { describe, expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { Mall } from '@mall/index'
import { posters } from '@mall/stock/posters'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { luckyGroupApi } from './api'
import { luckyWords } from './words'

const folder = '/plugins/LuckyGroup'

describe('the home', () => {
  it('closes where the mall has never decorated it, whatever the code', async () => {
    // The refusal brings an empty array as its data. `load` looks at that before it checks the
    // code, so the page closes with its own notice instead of failing with the mall's message.
    answer(luckyGroupApi.index, () => refuse('未装修', 1, []))
    const app = await openApp('/pages/menu/index')
    await app.open(`${folder}/index`)
    expect(app.text).toContain('您还未装修,正在返回上一页')
    await app.wait(1000)
    expect(app.route).toBe('/pages/menu/index')
  })

  // Neither content is a list of blocks, so `load` turns both into `[]`. The data itself is no
  // array, which keeps the page open past the second after which an undecorated one has closed.
  it.each([{ content: undefined }, { content: '{}' }])('stays without blocks for %o', async (page) => {
    answer(luckyGroupApi.index, () => page)
    const app = await openApp(`${folder}/index`)
    await app.wait(1000)
    expect([app.route, app.text.trim()]).toEqual([`${folder}/index`, '幸运拼团'])
  })
})

it('sells the goods of a scanned code, and shows the group that its order waits in', async () => {
  const mall = new Mall()
  // The address has no `goods_id`: goods 35 can be known only from the code.
  const scene = mall.of(posters).make({ source: 3, goods_id: 35 }, 77)
  const app = await openApp(`${folder}/productDetail?scene=${scene}`, { as: 'shopper', mall })
  await app.tap('立即拼团')
  await app.tap('2.5kg')
  await app.tap('立即拼团')
  await app.tap('提交订单')
  await payFromBalance(app)
  expect(app.route).toBe(`${folder}/paySuccess`)
  expect(app.text).toContain('等待开团')
})

it('pays an order that was left unpaid', async () => {
  const app = await openApp(`${folder}/list?tabIndex=1`, { as: 'shopper' })
  await app.tap('待付款')
  await app.tap('待参团')
  expect(app.route).toBe(`${folder}/listDetail`)
  // `payButton` gives this button to unpaid orders alone.
  await app.tap('去支付')
  expect(app.has('收银台')).toBe(true)
})

describe('the mall’s words', () => {
  it('stand in place of the usual ones, where there are any', () => {
    // An empty text counts as none: `fail_text` falls back to 不成功, as does the absent
    // `join_finish_text` to 成团.
    const words = luckyWords({ text_custom: { join_team_text: '拼好物', fail_text: '' } })
    expect([words.join_team_text, words.fail_text, words.join_finish_text]).toEqual([
      '拼好物',
      '不成功',
      '成团',
    ])
  })

  // Period 2 has a picture but no winning order, so it reads 拼好物不成功. Period 1 has order 7, so it
  // shows members and no such text, although its picture is empty.
  it('change the results of a period, of which an empty text says that nobody was lucky', async () => {
    answer(luckyGroupApi.config, () => ({ text_custom: { join_team_text: '拼好物' } }))
    answer(luckyGroupApi.periods, () => ({
      list: [
        { number: 2, win_order_ids: '', win_avatar_url: ['/a.png'] },
        { number: 1, win_order_ids: '7', win_avatar_url: [''] },
      ],
    }))
    const app = await openApp(`${folder}/collageShow`)
    expect(app.text).toContain('成团期数 拼中人员 第2期 拼好物不成功 第1期')
  })
})

it('keeps the best in sight when the ranking goes on', async () => {
  const row = (rank: number) => ({
    rank,
    user: { nickname: `会员${rank}` },
    win_num: 1,
    pool_commission: '1',
  })
  // The page is turned into a number before it is compared, so it may also come as text.
  answer(luckyGroupApi.rankList, ({ page }) => ({
    list: Number(page) === 1 ? [row(1), row(2)] : [row(3)],
    page_count: 2,
  }))
  const app = await openApp(`${folder}/ranking`)
  await app.reachBottom()
  // The podium puts the second before the first. Its third place stays empty, since page 1 had two
  // rows; member 3 comes with page 2 and appears in the table only.
  expect(app.text).toMatch(/会员2 第二名 会员1 第一名 第三名 排名.*会员3/)
})

it('lists income by account and by whether it is settled', async () => {
  const app = await openApp(`${folder}/myProfit`, { as: 'promoter' })
  // The same word titles a figure in the head, hence the index.
  await app.tap('收入', 1)
  await app.tap('已结算')
  // One call on opening, one for the account, one for the tab: the chosen account outlasts the
  // change of tab.
  expect(
    app.mall.callsOf(luckyGroupApi.myProfitList).map(({ query }) => [query.send_type, query.money_type]),
  ).toEqual([
    ['wait', 'balance'],
    ['wait', 'commission'],
    ['finish', 'commission'],
  ])
})
