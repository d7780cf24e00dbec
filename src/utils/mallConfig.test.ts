import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { frameApi } from './api'
import { refreshMallConfig } from './mallConfig'
import { startSession } from './session'

it('is asked for again by who logs in while it is on its way to a visitor', async () => {
  const mall = new Mall(() => Date.now())
  const app = await openApp('/nowhere', { mall })
  mall.calls.length = 0
  const release = mall.hold(frameApi.config)
  void refreshMallConfig()
  void refreshMallConfig()
  await startSession('demo-101')
  release()
  await app.settle()
  expect(mall.callsOf(frameApi.config).map(({ headers }) => headers['x-access-token'])).toEqual([
    '',
    'demo-101',
  ])
})
