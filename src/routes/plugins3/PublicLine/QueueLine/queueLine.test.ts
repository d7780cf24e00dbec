/*
 * Tests the wheel and its points log, partly with answers set by hand so that the drawn person or
 * the kind of change is known. The wheel is checked through its rotation, its pointer and the
 * number of `turn` calls; the log through its signs and its empty state.
 */
import { h } from 'vue'
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { queueLineApi } from './api'
import Turntable from './Turntable.vue'

const folder = '/plugins3/PublicLine/QueueLine'
/**
 * The outcome is looked for only after this wait, once the wheel has come to rest.
 */
const turnMs = 4000
/**
 * Gives the whole degrees of the dial as text, or undefined without a dial or a rotation. With
 * 'rotate(1642.5deg)' it gives '1642', and 1642 % 360 is 202: full turns drop out, and 360 - 157.5
 * = 202.5 loses its fraction.
 */
const turned = () =>
  /rotate\((\d+)/.exec(document.querySelector<HTMLElement>('.dial')?.style.transform ?? '')?.[1]
const pointer = (app: { find: (words: string) => HTMLElement }) => app.find('开始转动')

it('turns once for two taps, stops on whom the server has drawn, and pays them', async () => {
  const drawn = { id: 203, name: '阿树', img: '/static/avatar/203.svg', amount: '8.00', is_self: 0 }
  answer(queueLineApi.turn, () => drawn)
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.doubleTap('开始转动')
  // The pointer lacks its 'heart' class while the wheel turns and has it again after the wait.
  expect(pointer(app).classList.contains('heart')).toBe(false)
  // A further tap during the turn must not draw again either; the last line of the test expects a
  // single call.
  await app.tap('开始转动')
  // The fourth of eight sectors: its middle is 157.5 degrees from the top.
  expect(Number(turned()) % 360).toBe(202)
  await app.wait(turnMs)
  expect(pointer(app).classList.contains('heart')).toBe(true)
  expect(app.text).toContain('阿树获得8.00积分')
  expect(app.mall.callsOf(queueLineApi.turn)).toHaveLength(1)
})

it('tells who is paid also when another page has covered the wheel meanwhile', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('开始转动')
  await app.tap('我的中奖记录')
  expect(app.route).toBe(`${folder}/IntegralList`)
  // The turn ends while the points log covers the wheel, so its outcome has to be there on the way
  // back.
  await app.wait(turnMs)
  await app.back()
  expect(app.has('再来一次')).toBe(true)
})

it.each([true, false])(
  'shows the amount where an order is due only while it is to be shown: %s',
  async (shows) => {
    const prizeList = [
      { img: '', name: '阿树', id: 1, is_order: 1 },
      { img: '', name: '晚晴', id: 2, is_order: 0 },
    ]
    // `Turntable` is mounted in a page of its own, as `showAmount` is set here directly.
    const Page = () => h(Turntable, { prizeList, amount: '9.00', showAmount: shows })
    const app = await openApp('/wheel', { pages: { '/wheel': async () => ({ default: Page }) } })
    expect(app.text).toContain(shows ? '阿树 ID:1 9.00 晚晴 ID:2' : '阿树 ID:1 晚晴 ID:2')
  },
)

// The empty kind shows that whatever is not 'add' is written as a loss.
it.each([
  ['add', '+￥5.00'],
  ['sub', '-￥5.00'],
  ['', '-￥5.00'],
])('writes a change of the kind "%s" as %s', async (change_type, amount) => {
  answer(queueLineApi.scoreLog, () => ({
    list: [{ created_at: '', desc: '出局', change_type, change_num: 5 }],
  }))
  const app = await openApp(`${folder}/IntegralList`, { as: 'shopper' })
  expect(app.text).toContain(amount)
})

// The newcomer's log is empty: the empty text appears, and the caption has to stay away.
it('says so where nothing has been paid yet, without a heading', async () => {
  const app = await openApp(`${folder}/IntegralList`, { as: 'newcomer' })
  expect([app.has('暂无明细'), app.has('积分明细')]).toEqual([true, false])
})
