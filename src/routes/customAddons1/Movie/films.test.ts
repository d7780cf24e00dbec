import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { filmApi } from './api'
import { filmCity } from './filmCity'
import { movieBreaks } from './showTimes'

const folder = '/customAddons1/Movie'

it('sells the seats that were chosen, from the city to the codes', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('请选择城市')
  await app.tap('杭州市')
  await app.tap('长夜行船')
  await app.tap('立即购票')
  await app.tap('明天 01-02')
  await app.tap('运河国际影城')
  await app.tap('购票', 2)
  const { showId } = app.query ?? {}

  await app.tap('2人')
  expect(app.text).toContain('6排6座 ￥49.90 6排7座 ￥49.90')
  await app.tap('6排7座')
  await app.tap('8排8座')
  await app.tap('￥ 109.80 确认座位')
  await app.tap('购物卡')
  await app.tap('确认支付')
  await payFromBalance(app, '109.80')
  expect(app.route).toBe(`${folder}/order/list`)

  await app.wait(60_000)
  await app.tap('长夜行船')
  expect(app.text.match(/取票码 \d+/g)).toHaveLength(2)
  expect(app.text).toContain('￥109.80（2张电影票）')
  expect(app.mall.callsOf(filmApi.order.create)[0]?.query).toMatchObject({
    cityCode: '330100',
    regionName: '拱墅区',
  })

  const next = await openApp(`${folder}/movie_seat?showId=${showId}`, { as: 'newcomer', mall: app.mall })
  await next.tap('6排6座')
  expect(next.has('请选座位')).toBe(true)
  await next.tap('6排7座')
  expect(next.has('￥ 49.90 确认座位')).toBe(true)
})

it('takes no more seats than an order may have, and lets go of those that others buy meanwhile', async () => {
  const seat = (code: string, Status: 0 | 2 = 0) => ({
    SeatCode: code,
    SeatNo: `1排${code}座`,
    Price: '39.9',
    Row: 1,
    Column: Number(code),
    RowName: '1',
    Status,
  })
  const plan = {
    cinemaId: '1',
    movieId: '1',
    movieName: '长夜行船',
    hallName: '1号厅',
    showTime: '1798891200',
    showVersionType: '国语',
    max: 2,
  }
  let seatList = [seat('1'), seat('2'), seat('3')]
  answer(filmApi.seats, () => ({ ...plan, seatList }))
  const app = await openApp(`${folder}/movie_seat?showId=1`, { as: 'shopper' })
  expect([app.has('2人'), app.has('3人'), app.text.includes('今天')]).toEqual([true, false, false])
  for (const code of [1, 2, 3]) await app.tap(`1排${code}座`)
  expect(app.has('￥ 79.80 确认座位')).toBe(true)

  seatList = [seat('1', 2), seat('2'), seat('3')]
  await app.open(`${folder}/selectCity`)
  await app.back()
  expect(app.has('￥ 39.90 确认座位')).toBe(true)
})

it('finds cinemas by name, part of the city and day', async () => {
  filmCity.set({ cityCode: '330100', cityName: '杭州市' })
  const app = await openApp(`${folder}/index`, { as: 'shopper', freshPhone: false })
  await app.tap('影院')
  expect(app.has('城西影城')).toBe(true)
  await app.type('搜索内容', '国际')
  app.find('搜索内容').dispatchEvent(new KeyboardEvent('keypress', { keyCode: 13 }))
  await app.settle()
  expect([app.has('运河国际影城'), app.has('城西影城')]).toEqual([true, false])

  await app.open(`${folder}/cinema_buy?cinemaId=1&movieId=2`)
  await app.tap('周日 01-03')
  expect(app.has('暂无场次')).toBe(true)
  await app.tap('长夜行船')
  await app.tap('今天 01-01')
  expect([app.has('暂无场次'), app.text.includes('长夜行船 9.1分 126分钟')]).toEqual([false, true])
})

it('opens a cinema on the film that was asked for, also where films have numbers', async () => {
  const films = '[{ "movieId": 1, "name": "长夜行船" }, { "movieId": 2, "name": "山茶花开时" }]'
  answer(filmApi.cinema, () => ({ cinemaName: '', cinemaAddress: '', movies: JSON.parse(films) }))
  const app = await openApp(`${folder}/cinema_buy?cinemaId=1&movieId=2`)
  expect(app.has('山茶花开时')).toBe(true)
  expect(app.mall.callsOf(filmApi.showings).map(({ query }) => query.movieId)).toEqual(['2'])
})

it('tells when a film is over that runs past midnight', () => {
  expect(movieBreaks(new Date(2027, 0, 1, 23, 10), 108)).toBe('00:58')
})

it('names roles, and leaves out what a film doesn’t have', async () => {
  const app = await openApp(`${folder}/movie_details?movieId=2`)
  expect(app.text).toContain('苏晚 导演 陈一舟 饰：阿岩')
  expect(app.text).not.toContain('类型：')
})
