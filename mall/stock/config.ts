import type { MallConfig } from '@/store/records'
import { slice } from '../engine'
import { demoPeople } from './people/people'

const { shopper } = demoPeople

/** The demo mall's configuration. An add-on's answers may switch their own settings on here. */
export const mallConfig = slice((): MallConfig => ({
  mall_name: '青禾生活馆',
  copyright: `演示商城，可用 ${shopper.mobile} / ${shopper.password} 登录`,
  theme_color: '#e3342f',
  default_avatar: '/static/avatar/0.svg',
  is_show_huifu: 1,
  addons: [
    'coupon',
    'Store',
    'RealAuth',
    'recharge_balance',
    'JoinPay',
    'HuifuPay',
    'UnionPay',
    'Solmarek',
    'Plovi',
    'PlatformStoreClerk',
    'MembersCard',
    'CardCoupons',
    'MiniMall',
    'VostraneSupplyChain',
    'DoubleCopy',
    'ThreeCopy',
    'AmbrelDoubleCopy',
    'Gravenel',
    'DepositPresale',
    'Subscribe',
    'Draw',
    'InvitationBonus',
    'TessrinEquity',
    'GoldBadge',
    'AgriculturalSubsidies',
    'BusinessActivity',
    'AdvertisingFee',
  ],
  basic: { logo: '/static/mall/logo.svg', dollars_symbol: '￥', is_real_time_location: 0, is_write_name: 0 },
  store: { dollars_symbol: '￥' },
  global_text: { score_name: '积分', balance_name: '余额' },
  user_setting: {
    check_sms_code: 1,
    check_agreement: 1,
    preferred_login_type: 0,
    invite_mobile_required: 0,
    is_invite_register: 0,
    is_show_report: 1,
    is_show_logoff: 0,
  },
  become_child_way: [],
  balance_pay_setting: { pay_password_status: 1, is_setting_pay_password: 0 },
  share: { share_title: '青禾生活馆', share_desc: '好好生活，慢慢挑选', share_pic: '/static/mall/share.svg' },
  addons_config: { Quillon: { is_enable: 0 } },
}))
