import { h } from 'vue'
import krEmpty from '@/components/krEmpty.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import EntryList from '@/modules/records/EntryList.vue'
import { withUnit } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { useLoad } from '@/utils/server/useLoad'
import { promotionApi, type IncomeSource } from './api'
import { commissionRow } from './commissionRow'
import CustomerFigures from './CustomerFigures.vue'
import { incomeRoute } from './incomeRoutes'

const entryOf = async ({ key, name, money }: IncomeSource) => ({
  name,
  value: withUnit(money),
  opens: await incomeRoute(key),
})

async function loadCentre() {
  const { income_list = [], ...centre } = await promotionApi.centre()
  return { ...centre, sources: await Promise.all(income_list.map(entryOf)) }
}

export default withQuery({}, () => {
  const cash = useLoad(() => promotionApi.cashDetail(), { immediate: false, isPart: true, isHolding: true })
  return defineLedger({
    title: '推广中心',
    info: () => {
      // Much of it may have been withdrawn since.
      void cash.renew()
      return loadCentre()
    },
    // Orders of others stay hidden until the mall has said that they may be looked at.
    head: ({ is_hide_detail_btn = 1 }) => ({
      main: { title: '可提现佣金(元)', value: cash.data?.commission, meanwhile: cash.data?.commission },
      buttons: [
        { name: '提现', opens: '/plugins/pages/assets/withdraw/edit?from=1' },
        { name: '提现明细', opens: '/plugins/public/promotion/cash' },
      ],
      tiles: [
        { name: '收入明细', icon: 'balance-list-o', opens: '/plugins/public/promotion/income' },
        {
          name: '待结算',
          icon: 'clock-o',
          opens: `/plugins/public/promotion/unsettlement?is_hide_detail_btn=${is_hide_detail_btn}`,
        },
        { name: '团队业绩', icon: 'bar-chart-o', opens: '/plugins/public/promotion/achievement' },
        { name: '我的客户', icon: 'friends-o', opens: '/plugins/public/promotion/client' },
      ],
    }),
    panel: ({ customers }) => customers && h(CustomerFigures, { levels: customers }),
    tabs: ({ sources = [] }) => [
      { name: '最新佣金' },
      {
        name: '收入来源',
        content: () =>
          sources.length ? h(EntryList, { entries: sources }) : h(krEmpty, { text: '暂无收入来源' }),
      },
    ],
    list: promotionApi.commissionList,
    limit: 10,
    row: (row, _, { is_hide_detail_btn }) => commissionRow(row, is_hide_detail_btn !== 0),
  })
})
