import { expect, it } from 'vitest'
import { NoReply } from './transport'
import { turnRound } from './sendOnce'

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
