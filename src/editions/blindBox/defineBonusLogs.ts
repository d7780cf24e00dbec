import { formatAddress } from '@/platform/pages'
import type { BonusLog } from '@/utils/api/blindBox'
import { static_img_url } from '@/utils/mall/mall'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { BlindBoxEdition } from './editions'

const sources: Record<string, string> = { x: '直推消费', t: '拉新奖励' }

function bonusLog(log: BonusLog) {
  const opens = formatAddress({ route: './bonusDetail', query: { bonus_log_id: log.id } })
  return {
    lines: {
      '订单编号: ': log.order_no,
      已分次数: log.divided_times,
      总分红次数: log.total_times,
      '来源: ': sources[log.type ?? ''] ?? '购买商品',
      '贡献值: ': log.contribution,
      '已分总额: ': moneyText(log.divided_money),
    },
    time: handleTime(log.created_at),
    actions: [{ name: '查看详情', opens }],
  }
}

/** What a member's purchases of boxes have earned so far. */
export function defineBonusLogs({ api }: BlindBoxEdition) {
  return defineLedger({
    title: '奖金明细',
    info: api.userInfo,
    head: ({ total_commission, frozen_commission, promotion_money = 0 }) => ({
      buttons: [{ name: '须知', icon: static_img_url('addons/BlindBox/notice.png'), opens: './notice' }],
      figures: [
        { title: '已结算奖金（元）', value: total_commission, meanwhile: '0' },
        { title: '待结算奖金（元）', value: frozen_commission, meanwhile: '0' },
        { title: '推广金额（元）', value: promotion_money, meanwhile: '0' },
      ],
    }),
    list: api.bonusLog,
    limit: 20,
    row: bonusLog,
  })
}
