/*
 * Shows the area management centre: the income totals on top, links to the region and the
 * sub-agents, and the income records under tabs by status. `forAgents` receives the person's
 * standing and the centre's figures to decide on entry, and `head` and `row` turn the answers into
 * what is displayed.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, personOf, signed } from '@/modules/records/recordParts'
import { forAgents } from '@/editions/regionAgents/gate'
import { Refusal } from '@/utils/server/failure'
import { handleTime } from '@/utils/values/dates'
import { areaManagementApi, IncomeState } from './api'

const folder = '/plugins1/AreaManagement'

const states = {
  [IncomeState.waiting]: { text: '待结算', tone: 'waiting' },
  [IncomeState.settled]: { text: '已结算', tone: 'good' },
  [IncomeState.invalid]: { text: '已无效', tone: 'over' },
} as const

/**
 * Turns an empty answer into a refusal, so whoever awaits this gets a standing or an error, never
 * null.
 */
async function standing() {
  const known = await areaManagementApi.isAreaAgent()
  if (known) return known
  throw new Refusal({ code: 1, msg: '获取代理信息失败，请稍后重试', data: null })
}

export default defineLedger({
  title: '区域管理',
  ...forAgents(folder, standing, areaManagementApi.center),
  // `||` replaces an empty string as well as a missing sum by 0, but leaves a text such as "0.00"
  // as it is.
  head: (centre) => ({
    person: oneself(),
    figures: [
      { title: '未结算', value: centre.frozen_price || 0 },
      { title: '已结算', value: centre.total_price || 0 },
      { title: '昨日收益', value: centre.yesterday_price || 0 },
      { title: '总收益', value: centre.total_income || 0 },
    ],
    tiles: [
      { name: '代理区域', icon: 'location-o', opens: `${folder}/my-area` },
      { name: '我的代理', icon: 'friends-o', opens: `${folder}/my-agent` },
    ],
  }),
  tabs: [
    { name: '全部' },
    { name: '待结算', query: { status: IncomeState.waiting } },
    { name: '已结算', query: { status: IncomeState.settled } },
    { name: '已无效', query: { status: IncomeState.invalid } },
  ],
  list: areaManagementApi.logList,
  limit: 10,
  // The type's name comes from the map delivered with the list; without that map the line has no
  // value.
  row: (income, { capital_type_map }) => ({
    person: personOf(income),
    amount: signed(income.change_type, income.change_num),
    status: states[income.status],
    lines: {
      类型: capital_type_map?.[income.capital_type],
      订单编号: { text: income.order_no, copy: true },
      时间: handleTime(income.created_at),
    },
  }),
})
