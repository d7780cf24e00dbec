import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { useRootStore } from '@/store/root'
import { NoReply } from './transport'
import { sendOnce, sendOneMore, turnRound } from './sendOnce'
import { sendChange, Tap } from './unanswered'

beforeEach(() => setActivePinia(createPinia()))

it('turns nothing back whose reply got lost, also from the next page', async () => {
  let [isLiked, isOffline] = [false, false]
  const reply = <Data>(data: Data) =>
    isOffline ? Promise.reject(new NoReply('lost')) : Promise.resolve(data)
  async function tapLike(wanted: boolean) {
    const setLike = turnRound(
      () => sendChange('like 1', () => reply((isLiked = !isLiked))),
      () => reply(isLiked),
    )
    const tap = new Tap()
    await setLike(1, wanted)
      .catch((failure: unknown) => expect(tap.doubt(failure)).toBe(isOffline))
      .finally(() => tap.end())
  }
  isOffline = true
  await tapLike(true)
  isOffline = false
  await tapLike(true)
  expect(isLiked).toBe(true)
  await tapLike(false)
  expect(isLiked).toBe(false)
})

it.each([
  ['the same again', ['1.80', '1.80']],
  ['a correction', ['1.80', '18']],
  ['what was first typed, after a correction whose reply got lost too', ['1.80', '18', '1.80']],
])('takes %s to what has arrived without a reply', async (_, prices) => {
  const mall: { price: string }[] = []
  const lost = () => Promise.reject(new NoReply('lost'))
  // Its values change while one types on.
  const form = { price: '' }
  let looks = 0
  const add = sendOnce(
    ({ price }: typeof form) => {
      mall.push({ price })
      return lost()
    },
    async ({ price }) => (looks++ ? mall.find((goods) => goods.price === price) : lost()),
    async ({ price }, arrived) => {
      arrived.price = price
      if (prices.length) await lost()
    },
  )
  while (prices.length) {
    form.price = prices.shift() ?? ''
    const outcome = add(form).then(
      () => 'told',
      () => 'lost',
    )
    expect(await outcome).toBe(prices.length ? 'lost' : 'told')
  }
  expect(mall).toEqual([{ price: form.price }])
})

it('takes nothing that was there before for what has just been sent', async () => {
  const mall = ['客服不回复']
  let isReached = false
  const complain = sendOneMore(
    async (text: string) => {
      if (isReached) mall.push(text)
      throw new NoReply('lost')
    },
    async (text) => mall.filter((one) => one === text).length,
  )
  await expect(complain('客服不回复')).rejects.toThrow('lost')
  isReached = true
  expect(await complain('客服不回复')).toBe(true)
  expect(mall).toHaveLength(2)
})

it.each([
  ['ten minutes later', () => vi.setSystemTime(Date.now() + 600_000)],
  ['after another login', () => (useRootStore().token = 'another')],
])('knows nothing any more of what was sent %s', async (_, pass) => {
  const mall: string[] = []
  let isLost = true
  const apply = sendOnce(
    async (name: string) => {
      mall.push(name)
      if (isLost) throw new NoReply('lost')
    },
    async () => (isLost ? Promise.reject(new NoReply('lost')) : mall.length > 0),
  )
  await expect(apply('林小满')).rejects.toThrow('lost')
  isLost = false
  pass()
  expect(await apply('周启航')).toBeUndefined()
  expect(mall).toEqual(['林小满', '周启航'])
})
