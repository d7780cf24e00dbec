import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, personOf, settledStatus } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { withTabBar } from '../withTabBar'
import { declarationMemberApi } from './api'

const folder = '/customAddons2/SuperOrder/My'
const picture = (name: string) => static_img_url(`addons/SuperOrder/${name}.png`)

const apply = {
  name: '申请身份',
  icon: picture('apply-forIdentity'),
  opens: `${folder}/applyForIdentity`,
}
const service = {
  name: '服务概况',
  icon: picture('service-overview'),
  opens: `${folder}/serviceOverview`,
}

export default withTabBar(
  defineLedger({
    title: '我的',
    info: declarationMemberApi.info,
    head: ({ level, level_name, total_commission }) => ({
      person: oneself(level_name),
      figures: [{ title: '累计奖励', value: total_commission }],
      tiles: [
        { name: '申请记录', icon: picture('application-record'), opens: `${folder}/applicationRecord` },
        ...(level === undefined ? [] : [level === 0 ? apply : service]),
        {
          name: '订单中心',
          icon: picture('order-center'),
          opens: formatAddress({ route: `${folder}/OrderCenter/myOrder`, query: { level } }),
        },
      ],
    }),
    tabs: [
      { name: '全部', query: { status: 'all' } },
      { name: '已结算', query: { status: 'settle' } },
      { name: '未结算', query: { status: 'wait' } },
    ],
    list: declarationMemberApi.commissions,
    row: ({ order, settle_text, type_text, money }) => ({
      person: personOf(order?.user),
      amount: { text: `+${money ?? 0}` },
      status: settledStatus(settle_text === '已结算'),
      lines: { 下单时间: order?.created_at },
      note: type_text,
    }),
  }),
)
