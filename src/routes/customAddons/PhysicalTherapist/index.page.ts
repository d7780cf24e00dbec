import { h } from 'vue'
import { askReturn } from '@/editions/scoreGame/askReturn'
import { ScoreOrderStatus, type ScoreOrderLine, type StaffScoreOrder } from '@/editions/scoreGame/orderApi'
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Action } from '@/modules/records/types'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { therapistApi } from './api'
import ClockPanel from './ClockPanel.vue'
import { keepTherapistTitle, therapistTitle } from './therapistTitle'
import { withTabBar } from './withTabBar'

const statusTexts: Record<number, string> = {
  [ScoreOrderStatus.waiting]: '待接单',
  [ScoreOrderStatus.inService]: '服务中',
  [ScoreOrderStatus.returning]: '退单',
  [ScoreOrderStatus.returned]: '已退单',
  [ScoreOrderStatus.done]: '已完成',
}

/** Known once the service has begun. */
const endOf = ({ service_end_time: end }: ScoreOrderLine) => (end ? `服务时长：${handleTime(end)} ` : '')

async function accept(order_id: number) {
  if (!(await askModal({ content: '确定要接单吗？' }))) return undefined
  await therapistApi.accept({ order_id })
  toast('接单成功')
  return 'changed'
}
async function refuse(order_id: number) {
  const send = (refuse_desc: string) => therapistApi.refuse({ order_id, refuse_desc })
  return (await askReturn(send, '请填写退单原因')) ? 'changed' : undefined
}

function actionsOf({ id, order_status }: StaffScoreOrder): Action[] {
  const answers = [
    { name: '接单', run: () => accept(id) },
    { name: '退单', run: () => refuse(id) },
  ]
  return [
    ...(order_status === ScoreOrderStatus.waiting ? answers : []),
    { name: '查看详情', opens: `./orderDeital/index?id=${id}` },
  ]
}

async function info(query: { tid: string }) {
  const therapist = await therapistApi.info(query)
  keepTherapistTitle(therapist?.physiotherapist_name)
  return therapist
}

/** A therapist's day: clocking in and out, and the orders that are placed with them. */
export default withTabBar(
  withQuery({ tid: '' }, (query) =>
    defineLedger({
      title: therapistTitle,
      info: () => info(query),
      gate: ({ code, msg }) => (code === 0 ? undefined : { notice: msg }),
      panel: (therapist) => h(ClockPanel, { info: therapist }),
      list: therapistApi.orders,
      limit: 5,
      row: (order) => ({
        title: `用户信息：${order.user?.nickname ?? ''}`,
        time: `下单时间：${handleTime(order.created_at)}`,
        status: { text: statusTexts[order.order_status] },
        goods: order.detail.map((line) => ({
          pic_url: line.project_source_cover_pic ?? '',
          goods_name: line.project_name,
          note: `${endOf(line)}服务次数：${line.num ?? 0}`,
          price: moneyText(line.price),
          num: line.num,
        })),
        lines: { [`共${order.detail.length}件 合计`]: moneyText(order.pay_money) },
        actions: actionsOf(order),
      }),
    }),
  ),
)
