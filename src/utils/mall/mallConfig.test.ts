import { expect, it, vi } from 'vitest'
import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import { mallConfig } from '@mall/stock/config'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { isInstallAddons } from './addons'
import { frameApi } from '@/utils/api'
import { refreshMallConfig } from './mallConfig'
import { startSession } from '@/utils/session/session'

it('is asked for again by who logs in while it is on its way to a visitor', async () => {
  const mall = new Mall()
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

it('starts with gaps in the configuration, and goes on where nothing can be stored', async () => {
  const refuse = () => {
    throw new DOMException('full', 'QuotaExceededError')
  }
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(refuse)
  vi.spyOn(Storage.prototype, 'getItem').mockImplementation(refuse)
  const mall = new Mall()
  Object.assign(mall.of(mallConfig), { addons: { 0: 'coupon', 2: 'Store' }, user_setting: null, basic: null })
  const app = await openApp('/plugins/pages/settings/setting', { mall })
  expect(app.text).toContain('关于我们')
  expect([isInstallAddons('Store'), isInstallAddons('coupon'), isInstallAddons('Draw')]).toEqual([
    true,
    true,
    false,
  ])
  useRootStore().setToken('demo-101')
  expect(storedText('token').get()).toBe('demo-101')
  storedText('token').remove()
})
