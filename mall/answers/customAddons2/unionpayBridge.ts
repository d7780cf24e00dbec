import { sample } from '../../engine/samples'

sample(
  '/customAddons2/unionpayBridge/index',
  { appId: 'demo', path: 'pages/pay/index', order_id: 17 },
  { title: '云闪付支付' },
)
