import type { Product } from './products'

/** Each is sold with a code that activates it. Their numbers begin at `firstPurifier`. */
export const purifiers: Product[] = [
  {
    name: '台上净水器 R1',
    subtitle: '反渗透过滤，手机查看滤芯',
    category: '',
    price: 1680,
    shape: 'purifier',
    tone: 'white',
    sold: 426,
    story: ['放在台面上，接上自来水就能用。', '收货后用订单中的激活码激活。'],
  },
  {
    name: '台上净水器 R2',
    subtitle: '三级过滤，一键出热水',
    category: '',
    price: 2380,
    shape: 'purifier',
    tone: 'mist',
    sold: 187,
    story: ['三秒即热，水温四档可选。', '收货后用订单中的激活码激活。'],
  },
]
export const firstPurifier = 881
