import { expect, it } from 'vitest'
import { NoReply } from './transport'
import { sendOnce, turnRound } from './sendOnce'

it('turns nothing back whose reply got lost, however long nothing is heard', async () => {
  let [isLiked, isOffline] = [false, false]
  const reply = <Data>(data: Data) =>
    isOffline ? Promise.reject(new NoReply('lost')) : Promise.resolve(data)
  const setLike = turnRound(
    () => reply((isLiked = !isLiked)),
    () => reply(isLiked),
  )
  isOffline = true
  await expect(setLike(1, true)).rejects.toThrow('lost')
  await expect(setLike(1, true)).rejects.toThrow('lost')
  isOffline = false
  await setLike(1, true)
  expect(isLiked).toBe(true)
  await setLike(1, false)
  expect(isLiked).toBe(false)
})

it.each([
  ['the same again', '1.80', ['1.80']],
  ['a correction', '18', ['1.80', 'corrected: 18']],
])('takes %s to what has arrived without a reply', async (_, next, made) => {
  const mall: string[] = []
  let isOffline = true
  const add = sendOnce(
    async (price: string) => {
      mall.push(price)
      if (isOffline) throw new NoReply('lost')
    },
    async (price) => {
      if (isOffline) throw new NoReply('lost')
      return mall.includes(price)
    },
    async (price) => void mall.push(`corrected: ${price}`),
  )
  await expect(add('1.80')).rejects.toThrow('lost')
  isOffline = false
  await add(next)
  expect(mall).toEqual(made)
})
