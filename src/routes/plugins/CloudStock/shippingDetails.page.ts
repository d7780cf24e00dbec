import { agentPerson } from '@/editions/cloudStock/agentPerson'
import { cloudStockApi } from '@/editions/cloudStock/api'
import { ShipmentKind, stockLedgerApi } from '@/editions/cloudStock/ledgerApi'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'

/** What has been shipped to members and agents below, which counts as the agent's performance. */
export default defineLedger({
  title: '云库存',
  info: cloudStockApi.index,
  head: ({ parent_user_nickname, ...agent }) => ({
    person: agentPerson(agent),
    lines: [agent.agent_user_id && `推荐人：${parent_user_nickname ?? ''}`],
  }),
  filters: [
    {
      kind: 'choice',
      title: '请选择业绩数量明细',
      options: [
        { name: '全部', query: { type: '' } },
        { name: '会员补货', query: { type: ShipmentKind.restocked } },
        { name: '会员买货', query: { type: ShipmentKind.bought } },
        { name: '升级礼包', query: { type: ShipmentKind.upgradeGift } },
        { name: '代理商提货', query: { type: ShipmentKind.pickedUp } },
      ],
    },
    {
      kind: 'range',
      placeholder: '开始时间 至 结束时间',
      query: ({ startDate, endDate }) => ({ start_time: startDate, end_time: endDate }),
    },
  ],
  list: stockLedgerApi.shipments,
  query: { start_time: '', end_time: '' },
  emptyText: '暂无数据',
  row: ({ user, ...shipment }) => ({
    title: shipment.type_name,
    time: handleTime(shipment.created_at),
    person: personOf(user),
    lines: { 订单编号: shipment.order_no, 商品名称: shipment.goods_name, 数量: shipment.num },
  }),
})
