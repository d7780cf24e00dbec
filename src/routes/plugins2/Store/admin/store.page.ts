import { defineOfficeHome } from '@/modules/backOffice/defineOfficeHome'
import type { Action } from '@/modules/records/types'
import { isInstallAddons } from '@/utils/mall/addons'
import { storeAdmin, type StoreAdmin } from '@/utils/session/backOffices'

const entry = (name: string, picture: string, opens: string): Action => ({
  name,
  icon: `/addons/Store/${picture}.png`,
  opens,
})

const orders = [
  entry('未支付', 'weizhifu', '/plugins2/Store/adminOrder/list?tabIndex=1'),
  entry('待发货', 'daifahuo', '/plugins2/Store/adminOrder/list?tabIndex=2'),
  entry('待收货', 'daishouhuo', '/plugins2/Store/adminOrder/list?tabIndex=3'),
  entry('售后', 'shouhou', '/plugins2/Store/adminOrder/refundList'),
]

function tools({ id, is_show_platform_store_clerk }: Partial<StoreAdmin>) {
  return [
    entry('提现', 'tixian', '/plugins2/Store/orderSales/assets/edit?from=2&type=admin'),
    entry('商品', 'shangpin', '/plugins2/Store/admin/goodsList'),
    entry('核销', 'hexiao', `/plugins2/Store/writeoff/index?type=admin&store_id=${id ?? ''}`),
    entry('商家配置', 'shangjiapeizhi', '/plugins2/Store/storeConfig/storeConfig'),
    entry('分账申请', 'fenzhangshenqing', '/plugins2/Store/admin/routingApply'),
    entry('让利设置', 'ranglishezhi', '/plugins2/Store/admin/surrenderSetting'),
    entry('次卡管理', 'cikaguanli', '/customAddons/SecondaryCard/storeOrder/list'),
    entry('收银台订单', 'shouyintaidingdan', '/plugins2/Store/admin/cashierOrder'),
    ...(isInstallAddons('GoldBadge')
      ? [entry('兑换管理', 'duihuanguanli', '/plugins3/GoldBadge/MerchantAdmin/list')]
      : []),
    ...(is_show_platform_store_clerk === 1
      ? [entry('核销统计', 'hexiaotongji', '/plugins4/platformStoreClerk/statistics_list')]
      : []),
  ]
}

/** Nothing earned shows no more than an amount that hasn't come. */
const figure = (title: string, amount: StoreAdmin['balance']) => ({
  title,
  value: amount || '*',
  opens: '/plugins2/Store/orderSales/assets/index?type=admin',
})

export default defineOfficeHome({
  title: '商家管理',
  load: () => storeAdmin.session.load(),
  picture: '/addons/Store/store_bg.png',
  ground: 'linear-gradient(133deg, #FF7171 0%, #EB3534 100%)',
  card: ({ id, store_name, shop_mobile = '', logo_img, addons_store_number_id, ...money }) => ({
    avatar_url: logo_img,
    name: store_name,
    lines: [
      `账号:${shop_mobile}`,
      `ID:${id ?? ''}`,
      ...(addons_store_number_id ? [`门店编号：${addons_store_number_id}`] : []),
    ],
    figures: [figure('可提现', money.balance), figure('待结算', money.unsettled_amount)],
    buttons: [{ name: '设置', icon: 'setting-o', opens: '/plugins2/Store/admin/setting' }],
  }),
  menus: (store) => [
    {
      title: '店铺订单',
      more: { name: '全部订单', opens: '/plugins2/Store/adminOrder/list?tabIndex=0' },
      entries: orders,
    },
    { title: '店铺功能', entries: tools(store) },
  ],
})
