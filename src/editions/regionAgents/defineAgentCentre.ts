import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, personOf, signed, withUnit } from '@/modules/records/recordParts'
import { useMall } from '@/utils/mall/mall'
import { handleTime } from '@/utils/values/dates'
import { noAmount } from '@/utils/values/money'
import { centreOf, type AgentEdition } from './edition'
import { forAgents } from './gate'

/** What an agent earns by the orders of the region. */
export const defineAgentCentre = (edition: AgentEdition) =>
  defineLedger({
    title: '区域代理中心',
    ...forAgents(edition.folder, edition.calls.isAreaAgent, () => centreOf(edition)),
    head: ({ area_agent_list, arrangeConfig, yesterday_price, total_price, failure }) => ({
      person: oneself(),
      lines: failure
        ? [{ name: `${failure}，点击重试`, run: () => 'changed' }]
        : (area_agent_list ?? []).map(({ level_name = '', address = '' }) => `${level_name}（${address}）`),
      foldsLines: true,
      figures: [
        { title: '昨日收益(元)', value: failure ? noAmount : yesterday_price || 0 },
        { title: '总收益(元)', value: failure ? noAmount : total_price || 0 },
      ],
      tiles: (arrangeConfig ?? [])
        .filter(({ is_show }) => is_show === 1)
        .map((tile) => ({
          name: tile.title,
          opens: tile.url,
          icon: edition.tileIcon?.(tile) || useMall().default_avatar,
        })),
    }),
    tabs: [
      { name: '已结算', query: { list_type: 2 } },
      { name: '未结算', query: { list_type: 1 } },
    ],
    chosenTabReloads: true,
    list: edition.calls.logList,
    limit: 10,
    row: (income) => {
      const time = handleTime(income.created_at)
      const amount = signed(income.change_type, income.change_num)
      return {
        person: personOf(income),
        time: `发放时间：${time}`,
        amount: { text: amount.text, tone: amount.tone ?? 'bad' },
        details: {
          title: '详情',
          lines: {
            用户昵称: income.nickname,
            用户ID: income.user_id,
            商品名称: income.goods_name,
            商品金额: withUnit(income.goods_price),
            收益: income.change_num,
            订单编号: { text: income.order_no, copy: true },
            发放时间: time,
          },
        },
      }
    },
  })
