import { h } from 'vue'
import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { prizeRow } from '@/modules/records/prizeRow'
import ProgressPanel from '@/modules/ledger/ProgressPanel.vue'
import { filled, withUnit } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { BonusFilter, bossBonusApi, FreezeState } from './api'

export default defineIncomeCentre({
  title: '股东分红',
  info: bossBonusApi.centre,
  infoFirst: true,
  marks: ({ is_freeze_fund, level_name }) => [
    is_freeze_fund === FreezeState.released ? '已达标' : undefined,
    level_name,
  ],
  rights: 'BossBonus',
  buttons: [{ name: '我的客户', opens: '/plugins3/BossBonus/myClient' }],
  tiles: ({ income = {}, ...centre }) =>
    Object.entries(income).map(([field, title]) => ({
      title,
      value: `${Reflect.get(centre, field) ?? 0}元`,
    })),
  panel: ({ is_freeze_fund, freeze_fund = 0, freeze_fund_data: rule, percentage = 0 }) =>
    is_freeze_fund === FreezeState.frozen && rule
      ? h(ProgressPanel, {
          label: `已冻结：${freeze_fund}元`,
          percent: percentage,
          standing: told`差${rule.differ_num}个${rule.level_name}解冻`,
          colour: '#d92d20',
          note: told`每单冻结${rule.frozen_scale}%收益,渠道人数达到${rule.level_name}${rule.level_num}个可全部解冻`,
        })
      : undefined,
  tabs: [
    { name: '全部', query: { type: BonusFilter.all } },
    { name: '已结算', query: { type: BonusFilter.settled } },
    { name: '未结算', query: { type: BonusFilter.unsettled } },
  ],
  list: bossBonusApi.bonuses,
  limit: 10,
  row: (bonus) => ({
    ...prizeRow.timed(bonus),
    time: `下单时间: ${handleTime(bonus.created_at)}`,
    lines: filled({
      订单编号: bonus.order_no,
      订单金额: withUnit(bonus.order_money),
      分红金额: { text: withUnit(bonus.bonus_money), tone: 'good' },
      冻结金额: Number(bonus.frozen_money) > 0 ? withUnit(bonus.frozen_money) : undefined,
    }),
  }),
})
