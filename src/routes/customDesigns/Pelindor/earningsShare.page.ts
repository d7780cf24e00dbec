import { defineLedger } from '@/modules/ledger/defineLedger'
import { toast } from '@/platform/toast'
import { withQuery } from '@/utils/page/withQuery'
import { refusalText } from '@/utils/server/failure'
import { commissionLog } from './commissionLog'
import { earningsApi, type CommissionSummary, type IncomeKind } from './earningsApi'

const titles: Record<IncomeKind, string> = {
  agent: '代理收益',
  share: '分享收益',
  command: '推广收益',
  lock: '锁定收益',
}

/** Who the member is, and the ways to the shops and agents below them. */
function standing(summary: Partial<CommissionSummary>, role: string) {
  const below = (title = '', value: number | string | undefined, type: string) => ({
    title,
    value,
    opens: `./earningsCentre?type=${type}&role=${role}`,
  })
  return [
    { title: '当前身份', value: summary.role_name },
    below('Pelindor小店', summary.store_number, 'store'),
    below(summary.province_name, summary.province_number, 'province'),
    below(summary.city_name, summary.city_number, 'city'),
    below(summary.district_name, summary.district_number, 'district'),
  ].filter(({ value }) => value && value !== '0')
}

export default withQuery({ type: '' }, ({ type }) =>
  defineLedger({
    title: titles[type as IncomeKind] ?? titles.share,
    info: () => earningsApi.summary({ type }, { showLoading: true }),
    gate({ code, msg }) {
      if (code === 0) return undefined
      toast(msg || refusalText)
      return { leavesIn: 1000 }
    },
    head: (summary) => ({
      main: { title: '可提现收益（元）', value: summary.total_commission },
      buttons: [{ name: '提现至余额', opens: '/plugins/pages/assets/withdraw/edit?from=1' }],
      lines: [{ name: '提现记录', opens: '/plugins/public/promotion/cash' }],
      figures: type === 'agent' || type === 'command' ? standing(summary, type) : [],
    }),
    ...commissionLog({ type }, type === 'agent'),
  }),
)
