import { expect, it, vi } from 'vitest'
import { NoReply } from '@/utils/server/transport'
import { openApp } from '@tests/kit'
import type { PostCategory } from './definePostFeed'
import { lateCategories } from './releaseFields'

it('asks again for categories that got lost when the one above them is chosen again', async () => {
  const app = await openApp('/nowhere')
  const cups = [{ id: 11, name: '茶杯' }]
  const load = vi.fn<(parentId: number) => Promise<PostCategory[]>>().mockResolvedValue(cups)
  load.mockRejectedValueOnce(new NoReply('lost'))
  const below = lateCategories(load)
  const choose = async (category: number) => {
    below(category)
    await app.settle()
    return below(category)
  }
  expect(await choose(1)).toEqual([])
  expect(load).toHaveBeenCalledTimes(1)
  await choose(2)
  expect(await choose(1)).toEqual(cups)
  expect(load).toHaveBeenCalledTimes(3)
})
