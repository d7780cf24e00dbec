import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import type { LedgerFilter } from '@/modules/ledger/types'
import { choose } from '@/platform/choice'
import { formatAddress, openPage } from '@/platform/pages'
import type { AccountLog, AssetLogRow } from '@/utils/api/records/assets'
import { handleTime } from '@/utils/values/dates'
import { LogStatus, LogType, pubMethodApi, type PubMethodConfig } from './api'
import { namesOf, points, startConversion } from './conversions'
import DayTasks from './DayTasks.vue'

const pubCentre = '/customAddons2/PubMethod/pubMethodCenter'

/** Tells what makes more drinks come sooner, and leads there. */
async function accelerate(config?: PubMethodConfig) {
  const { drinks } = namesOf(config)
  const route = await choose(
    [
      { text: '看短视频', note: `完成每日任务可释放${drinks}`, value: '/plugins/short_video/index' },
      { text: '投桶', note: `酒桶越多，每次释放的${drinks}越多`, value: pubCentre },
    ],
    { title: '加速释放' },
  )
  if (route) openPage(route)
}

const filters: LedgerFilter<{ status: 0 | 1 }>[] = [
  {
    kind: 'choice',
    title: '结算状态',
    options: [
      { name: '已结算', query: { status: LogStatus.settled } },
      { name: '未结算', query: { status: LogStatus.unsettled } },
    ],
  },
]
const log = {
  filters,
  limit: 10,
  row: (change: AssetLogRow, { capital_type_map }: AccountLog) => ({
    title: change.desc,
    time: handleTime(change.created_at),
    amount: signed(change.change_type, change.change_num),
    note: capital_type_map?.[change.capital_type ?? ''],
  }),
}
const pointsLog = ledgerList({ ...log, list: pubMethodApi.getScoreList, query: { type: 3 } })

export default defineLedger({
  ...log,
  title: '资产明细',
  info: pubMethodApi.getPubMethodUser,
  infoFirst: true,
  reload: 'show',
  keepsFilters: true,
  head: ({ config, grain_num, drinks_num, score, total }) => {
    const { grain, drinks } = namesOf(config)
    const dividends = {
      route: '/customAddons2/PubMethod/pubMethodDividend',
      query: { drinksName: JSON.stringify(drinks) },
    }
    return {
      main: { title: `总数量(${grain}+${drinks})`, value: total },
      buttons: [
        { name: `前往${config?.pub_name ?? ''}`, opens: pubCentre },
        ...(config?.trans_finance === 1 ? [{ name: '去转换', run: () => startConversion(config) }] : []),
      ],
      figures: [
        { title: grain, value: grain_num },
        { title: drinks, value: drinks_num },
        { title: points, value: score },
      ],
      tiles: [
        { name: '分红中心', icon: 'gold-coin-o', opens: formatAddress(dividends) },
        { name: '加速释放', icon: 'fire-o', run: () => accelerate(config) },
      ],
    }
  },
  panel: ({ config }) => h(DayTasks, { drinksName: namesOf(config).drinks }),
  tabs: ({ config }) => {
    const { grain, drinks } = namesOf(config)
    return [
      { name: '结算明细', query: { type: LogType.settlement } },
      { name: `${grain}明细`, query: { type: LogType.grain } },
      { name: `${drinks}明细`, query: { type: LogType.drinks } },
      { name: `${points}明细`, own: pointsLog },
    ]
  },
  list: pubMethodApi.getFinanceList,
})
