/** The mall's icon names, as its servers and stored pages write them, in the app's own icon set. */
const mallIcons: Record<string, string> = {
  'icon-xiazai45': 'wap-home-o',
  'icon-xiazai3': 'shopping-cart-o',
  'icon-gouwu': 'bag-o',
  'icon-time_order': 'user-o',
  'icon-wode1': 'user-o',
  'icon-kefu2': 'service-o',
  'icon-sousuo': 'search',
  'icon-riqishaixuan': 'calendar-o',
  'icon-quanbu': 'apps-o',
  'icon-dianpu': 'shop-o',
  'icon-pingtai': 'cluster-o',
  'icon-set': 'setting-o',
  'icon-logout': 'revoke',
  'icon-change-password': 'lock',
  'icon-huodongzhongxin': 'gift-o',

  'icon-shouhuodizhi': 'location-o',
  'icon-position_border': 'location-o',
  'icon-dizhi1': 'location-o',
  'icon-dizhiguanli': 'map-marked',

  'icon-fanhui-zuo': 'arrow-left',
  'icon-fanhui-you': 'arrow',
  'icon-zhankai': 'arrow-down',
  'icon-shouqi': 'arrow-up',
  'icon-a-Upwardarrow': 'arrow-up',
  'icon-guanbi': 'cross',
  'icon-dagou1': 'success',
  'icon-show': 'eye-o',
  'icon-xingxing': 'star',
  'icon-fuwubiaoshi-you': 'passed',

  'icon-daifukuan': 'pending-payment',
  'icon-daifukuan3': 'pending-payment',
  'icon-daifahuo': 'send-gift-o',
  'icon-fahuo': 'logistics',
  'icon-daifuwu': 'clock-o',
  'icon-daiyanshou': 'underway-o',
  'icon-daipingjia1': 'comment-o',
  'icon-yiwancheng': 'completed-o',
  'icon-yiwancheng-1': 'completed-o',

  'icon-zijinmingxitubiao': 'balance-list-o',
  'icon-wodebaobiao': 'chart-trending-o',
  'icon-wodekucun': 'tosend',
  'icon-huoche': 'logistics',
  'icon-icon-contract': 'description-o',
  'icon-huiyuanguanli': 'friends-o',
  'icon-kaifazhezhongxin': 'certificate',

  'icon-details_weixin': 'wechat-pay',
  'icon-zhifubaozhifu': 'alipay',
}

/** What `VanIcon` draws for an icon as a mall or a page names it; a picture's address stays as it is. */
export function iconName(name: string) {
  const own = name.split(' ').find((word) => word.startsWith('icon-'))
  return own ? (mallIcons[own] ?? 'apps-o') : name
}
