import type { Action, Figure } from '@/modules/records/types'
import { isInstallAddons } from '@/utils/mall/addons'
import { keepDecimal } from '@/utils/values/money'
import type { CentreEntry, ShareholderCentre } from './api'

type Known = Pick<CentreEntry, 'title' | 'key' | 'url'>

const channelTotal = 'ambrel_double_copy_achievement'

/** What the app knows of each entry: the field of its figure and the page behind it. */
const known: Record<string, Known> = {
  agent_stock_goods_amount: { title: '权益中心', url: '/plugins/public/promotion/rights?type=boss' },
  agent_frozen_price: { title: '往期营业额', url: '/plugins3/Boss/revenueLog' },
  agent_price: { title: '渠道业绩', key: 'performance' },
  cloud_warehouse_frozen_price: {
    title: '直推渠道总业绩',
    key: channelTotal,
    url: '/customAddons1/AmbrelDoubleCopy/myClient',
  },
  cloud_warehouse_price: { title: '业绩分红', key: 'performance_commission' },
  pending_level_reward: { title: '昨日分红池', key: 'amounts' },
  settled_level_reward: { title: '本期股东收益', key: 'commission' },
  price_difference: { title: '待结算分红', key: 'unsettled_commission' },
  forfeited_amount: { title: '额外分红上限', key: 'extra_commission_money', url: '/plugins/partner/bonus' },
  temp_amount: { title: '已分额外分红', key: 'temp_extra_commission' },
  leave_amount: { title: '剩余额外分红上限', key: 'leave_extra_commission' },
}
const usual = Object.keys(known).map((code): CentreEntry => ({ code, is_show: 1, ...known[code] }))

const buttonCodes = ['agent_stock_goods_amount', 'agent_frozen_price']

/** The mall decides what is shown, in which order and under which name. */
function shown({ boss_page_index = usual }: Partial<ShareholderCentre>, areButtons: boolean) {
  return boss_page_index
    .filter(({ code, is_show }) => is_show === 1 && buttonCodes.includes(code) === areButtons)
    .map((entry) => {
      const { key, url } = known[entry.code] ?? entry
      return { title: entry.title || '--', key, url: url || undefined }
    })
}

export const buttonsOf = (centre: Partial<ShareholderCentre>) =>
  shown(centre, true).map(({ title, url }): Action => ({ name: title, opens: url }))

export function tilesOf(centre: Partial<ShareholderCentre>): Figure[] {
  return shown(centre, false)
    .filter(({ key }) => key !== channelTotal || isInstallAddons('AmbrelDoubleCopy'))
    .map(({ title, key = '', url }) => {
      const amount = Number(Reflect.get(centre, key)) || 0
      const figure = amount && keepDecimal(amount)
      return { title, value: key === channelTotal ? figure : `${figure}元`, opens: url }
    })
}
