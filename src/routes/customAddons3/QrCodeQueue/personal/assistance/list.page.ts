import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { CountType, qrCodeQueueApi, type QrQueueBoostCountRow } from '../../api'

function origin({ order_no, goods_nums, created_at }: QrQueueBoostCountRow) {
  return {
    赠送类型: order_no ? '订单赠送' : '新用户注册',
    ...(order_no && { 订单编号: order_no, 商品数量: `${goods_nums || 0}件` }),
    赠送时间: handleTime(created_at),
  }
}

const spending = ({ activity_title, ranking, boostUser, created_at }: QrQueueBoostCountRow) => ({
  助力活动: activity_title || '--',
  助力排位: `第${ranking || '--'}位`,
  助力用户: boostUser ? `${boostUser.nickname || '--'}(id：${boostUser.id || '--'})` : '平台（后台助力）',
  时间: handleTime(created_at),
})

export default defineLedger({
  title: '助力次数',
  info: qrCodeQueueApi.getUserInfo,
  head: ({ accumulated_assistance, use_assistance }) => ({
    person: false,
    figures: [
      { title: '累计获得助力次数', value: accumulated_assistance || 0 },
      { title: '已使用助力次数', value: use_assistance || 0 },
    ],
  }),
  list: qrCodeQueueApi.getAssistanceNumber,
  limit: 10,
  row: (count) => ({
    title: '助力次数',
    amount:
      count.frequency > 0
        ? { text: told`+${count.frequency}`, tone: 'good' }
        : { text: `${count.frequency || 0}` },
    lines: count.type === CountType.given ? origin(count) : spending(count),
  }),
})
