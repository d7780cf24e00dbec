import { defineOfficeHome } from '@/modules/backOffice/defineOfficeHome'
import { dravikMerchant } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

const orders = '/customDesigns/DravikStore/merchant/order'
const picture = (name: string) => `/addons/Store/${name}.png`

/** Nothing earned shows no more than an amount that hasn't come. */
const figure = (title: string, amount?: Amount) => ({ title, value: amount || '*' })

export default defineOfficeHome({
  title: '商家管理',
  load: () => dravikMerchant.session.load({}, { showLoading: true }),
  picture: picture('store_bg'),
  card: ({ id, store_name, shop_mobile, logo_img, balance, unsettled_amount }) => ({
    avatar_url: logo_img,
    name: store_name,
    lines: [`账号:${shop_mobile ?? ''}`, `ID:${id ?? ''}`],
    figures: [figure('可提现', balance), figure('待结算', unsettled_amount)],
    buttons: shop_mobile
      ? [{ name: '设置', icon: 'setting-o', opens: '/customDesigns/DravikStore/merchant/setting/index' }]
      : [],
  }),
  menus: ({ id = '', take_num = 0, pay_num = 0 }) => [
    {
      title: '店铺订单',
      more: { name: '全部订单', opens: `${orders}/orderList?tabIndex=0` },
      entries: [
        { name: '待付款', icon: picture('weizhifu'), opens: `${orders}/orderList?tabIndex=1` },
        {
          name: '待自提',
          icon: picture('daiziti'),
          opens: `${orders}/orderList?tabIndex=2`,
          count: take_num,
        },
        {
          name: '待配送',
          icon: picture('daifahuo'),
          opens: `${orders}/orderList?tabIndex=3`,
          count: pay_num,
        },
        { name: '已送达', icon: picture('daishouhuo'), opens: `${orders}/orderList?tabIndex=4` },
        { name: '售后', icon: picture('shouhou'), opens: `${orders}/refundList` },
      ],
    },
    {
      title: '店铺功能',
      entries: [
        {
          name: '核销',
          icon: picture('hexiao'),
          opens: `/customDesigns/DravikStore/merchant/WriteOff/index?type=admin&store_id=${id}`,
        },
      ],
    },
  ],
})
