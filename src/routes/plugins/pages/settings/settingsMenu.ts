import type { MallConfig } from '@/store/records'
import type { RealNameSetting } from '@/modules/account/api'

export interface SettingsEntry {
  title: string
  /** Opens a page; "update" looks for a new version instead. Without either there is nothing to open yet. */
  url?: string
  action?: 'update'
}

const ownEntries: SettingsEntry[] = [
  { title: '地址管理', url: '/plugins/pages/settings/address?type=setting' },
  { title: '银行卡管理', url: '/plugins/pages/bank/list' },
  { title: '支付密码设置', url: '/plugins/pages/settings/paypass' },
  { title: '登录密码设置', url: '/plugins/pages/settings/loginpaypass' },
  { title: '隐私设置', url: '/plugins/pages/privacySetting/privacySetting' },
  { title: '关于我们', url: '/plugins7/AboutUs/index' },
  { title: '检测更新', action: 'update' },
]

const companies = 2

function realNameUrl({ auth, auth_type }: RealNameSetting) {
  if (auth === 1) return '/plugins2/RealProof/authentication_details'
  if (auth !== 0) return undefined
  return auth_type === companies
    ? '/plugins2/RealProof/enterprise_authentication?enterprise_upgrade=1'
    : '/plugins2/RealProof/index'
}

/** The settings that this mall offers. `realName` is there once the mall has answered for it. */
export function settingsMenu(config: MallConfig, realName?: RealNameSetting): SettingsEntry[] {
  const { addons = [], user_setting = {}, is_show_huifu } = config
  const isKnown = Object.keys(config).length > 0
  const offers: [offered: boolean, entry: SettingsEntry][] = [
    [addons.includes('Plovi'), { title: '第三方地址', url: '/plugins/Plovi/setting/third_withdraw_address' }],
    [
      addons.includes('HuifuPay') && is_show_huifu === 1,
      { title: '汇付签约', url: '/plugins/pages/remittance/index' },
    ],
    [isKnown && user_setting.is_show_logoff !== 1, { title: '注销账号', url: '/customAddons2/logoff/index' }],
    [user_setting.is_show_report === 1, { title: '用户举报', url: '/plugins4/userReports/index' }],
  ]
  const offered = offers.filter(([isOffered]) => isOffered).map(([, entry]) => entry)
  // Last, because it comes later: no row moves away under a finger.
  const checked = realName?.setting_status === 1 ? [{ title: '实名认证', url: realNameUrl(realName) }] : []
  return [...ownEntries, ...offered, ...checked]
}
