import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { linkPurifier, openScale } from './makersKits'

const person = { appId: 'a', appSecret: 's', userId: '7', sex: 0, height: '1.75', birthday: '19900105' }

it('tells each status of the scale, the measurement twice, and nothing once it is closed', async () => {
  const app = await openApp('/nowhere')
  const heard: (number | undefined)[] = []
  const scale = openScale(person, ({ res }) => heard.push(res.errCode))
  await scale.opened
  await app.wait(7000)
  expect(heard).toEqual([200, 201, 204, 205, 205])
  await app.tap('演示设备')
  await app.tap('体脂秤：连接超时')
  expect(heard.at(-1)).toBe(10012)
  await scale.close()

  const closed = vi.fn()
  await openScale(person, closed).close()
  await app.wait(7000)
  expect(closed).not.toHaveBeenCalled()
})

it('tells that a purifier has gone, but not to who ends the link', async () => {
  const app = await openApp('/nowhere')
  const lost = vi.fn()
  const link = async () => {
    const linking = linkPurifier({ deviceId: 'F4:12:FA:00:00:01' }, lost)
    await app.wait(1000)
    return linking
  }
  const unlink = await link()
  await unlink()
  expect(lost).not.toHaveBeenCalled()
  await link()
  await app.tap('演示设备')
  await app.tap('关掉净水器')
  expect(lost).toHaveBeenCalledOnce()
})
