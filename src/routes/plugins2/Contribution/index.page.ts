import { defineLedger } from '@/modules/ledger/defineLedger'
import { static_img_url } from '@/utils/mall/mall'
import { mallApi } from '@/utils/api'
import { numSystemVal } from '@/utils/values/money'

const records = '/plugins1/Draw/drawLog'
const icon = (name: string) => static_img_url(`addons/Contribution/${name}.png`)

export default defineLedger({
  title: '贡献值',
  info: mallApi.contribution.index,
  head: ({ contribution_nums, wait_send_score, total_bonus_score }) => ({
    figures: [
      { title: '贡献值数量', value: numSystemVal(contribution_nums) || 0 },
      { title: '激活账户', value: numSystemVal(wait_send_score) || 0 },
      { title: '累计收益', value: numSystemVal(total_bonus_score) || 0 },
    ],
    tiles: [
      { name: '我的贡献值', icon: icon('icon-wdgxz'), opens: `${records}?type=3` },
      { name: '我的分红', icon: icon('icon-wdfh'), opens: `${records}?type=6` },
      { name: '激活资产记录', icon: icon('icon-zcjl'), opens: `${records}?type=7` },
    ],
  }),
})
