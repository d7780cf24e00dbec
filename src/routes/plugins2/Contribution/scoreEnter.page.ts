import { defineLedger } from '@/modules/ledger/defineLedger'
import { static_img_url } from '@/utils/mall/mall'

const records = '/plugins1/Draw/drawLog'
const icon = (name: string) => static_img_url(`addons/Contribution/${name}.png`)

export default defineLedger({
  title: '积分',
  head: () => ({
    tiles: [
      { name: '积分转入', icon: icon('icon-zhuanru'), opens: `${records}?type=4` },
      { name: '积分转出', icon: icon('icon-zhuanchu'), opens: `${records}?type=5` },
      {
        name: '积分转余额',
        icon: icon('icon-zhuanye'),
        opens: '/plugins/pages/assets/balance/transferMoney?modal_type=score_balance',
      },
    ],
  }),
})
