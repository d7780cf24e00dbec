import { defineLedger } from '@/modules/ledger/defineLedger'
import { ContributionRecord } from '@/utils/api/records/contribution'
import { static_img_url } from '@/utils/mall/mall'
import { recordTile } from './recordTile'

export default defineLedger({
  title: '积分',
  head: () => ({
    tiles: [
      recordTile('积分转入', ContributionRecord.scoreIn, 'icon-zhuanru'),
      recordTile('积分转出', ContributionRecord.scoreOut, 'icon-zhuanchu'),
      {
        name: '积分转余额',
        icon: static_img_url('addons/Contribution/icon-zhuanye.png'),
        opens: '/plugins/pages/assets/balance/transferMoney?modal_type=score_balance',
      },
    ],
  }),
})
