import { expect, it } from 'vitest'
import type { MallConfig } from '@/store/records'
import { openApp } from '@tests/kit'
import { settingsMenu } from './settingsMenu'

it('opens a guest what they tap, not the settings again', async () => {
  const app = await openApp('/plugins/pages/settings/setting')
  await app.tap('银行卡管理')
  expect(app.route).toBe('/plugins/pages/bank/list')
})

const own = ['地址管理', '银行卡管理', '支付密码设置', '登录密码设置', '隐私设置', '关于我们', '检测更新']

const hidden = { is_show_logoff: 1 }
it.each<[MallConfig, string[]]>([
  [{}, []],
  [{ user_setting: hidden }, []],
  [{ user_setting: {} }, ['注销账号']],
  [{ addons: ['HuifuPay'], is_show_huifu: 1, user_setting: hidden }, ['汇付签约']],
  [{ is_show_huifu: 1, user_setting: hidden }, []],
  [{ addons: ['Plovi'], user_setting: { is_show_report: 1 } }, ['第三方地址', '注销账号', '用户举报']],
])('a mall with %j offers %j besides its own settings', (config, offered) => {
  expect(settingsMenu(config).map(({ title }) => title)).toEqual([...own, ...offered])
})

it.each([
  [{ setting_status: 0, auth: 0 }, '注销账号', '/customAddons2/logoff/index'],
  [{ setting_status: 1, auth: 0, auth_type: 1 }, '实名认证', '/plugins2/RealProof/index'],
  [
    { setting_status: 1, auth: 0, auth_type: 2 },
    '实名认证',
    '/plugins2/RealProof/enterprise_authentication?enterprise_upgrade=1',
  ],
  [{ setting_status: 1, auth: 1 }, '实名认证', '/plugins2/RealProof/authentication_details'],
  [{ setting_status: 1, auth: 3 }, '实名认证', undefined],
])('a real-name setting of %j ends the menu with %s at %s', (realName, title, url) => {
  expect(settingsMenu({ user_setting: {} }, realName).at(-1)).toEqual({ title, url })
})
