import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { seedApi } from './api'

const releaseIn = (seconds: number) =>
  answer(seedApi.poolIndex, () => ({
    total_energy_pool: 5,
    release_energy_pool: 3,
    next_release_at: Math.floor(Date.now() / 1000) + seconds,
    list: [],
  }))

it('counts down to the release, says when it is due, and counts again for the next one', async () => {
  releaseIn(90)
  const app = await openApp('/customAddons1/Seed/seedManage/seedPool', { as: 'shopper' })
  expect(app.text).toContain('下次释放时间 00 时 01 分 30 秒')
  await app.wait(91_000)
  expect(app.text).toContain('待释放')
  expect(app.text).not.toContain('下次释放时间')
  releaseIn(3600)
  await app.pullDown()
  expect(app.text).toContain('下次释放时间')
})
