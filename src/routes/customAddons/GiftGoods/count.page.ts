import { showGoodsPoster } from '@/components/poster'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import type { LedgerFilter } from '@/modules/ledger/types'
import { handleTime } from '@/utils/values/dates'
import { productGiftApi, type GiftIncomes, type OwnedGifts } from './api'

const anyTime = { startDate: '', endDate: '' }
const period: LedgerFilter<typeof anyTime> = {
  kind: 'range',
  placeholder: '选择日期范围',
  query: (range) => range,
}

const figures = (values: Record<string, string | number | undefined>) =>
  Object.entries(values).map(([title, value = 0]) => ({ title, value, meanwhile: '0' }))

export default defineLedger({
  title: '商品赠送',
  head: (_, data: Partial<GiftIncomes & OwnedGifts>, tab) => ({
    person: false,
    figures:
      tab === 0
        ? figures({ 总收益: data.total_profit, 未结算: data.total_unsettled, 已结算: data.total_settled })
        : figures({ 商品总数: data.total_count, 已用数量: data.already_count, 剩余数量: data.remain_count }),
  }),
  keepsFilters: true,
  tabs: [
    {
      name: '收益数据',
      own: ledgerList({
        list: productGiftApi.incomes,
        query: anyTime,
        filters: [
          period,
          {
            kind: 'choice',
            title: '结算状态',
            options: [
              { name: '未结算', query: { is_settled: 0 } },
              { name: '已结算', query: { is_settled: 1 } },
            ],
          },
        ],
        row: (income) => ({
          lines: {
            用户姓名: income.rewardUser?.nickname || '用户',
            订单编号: income.order_no,
            商品名称: income.gift?.goods_name,
            订单时间: handleTime(income.created_at),
            销售收入: `${income.income_money ?? ''}元`,
            佣金类型: income.profit_type,
          },
        }),
      }),
    },
    {
      name: '商品数据',
      own: ledgerList({
        list: productGiftApi.owned,
        query: anyTime,
        filters: [period],
        row: ({ gift_goods_id: goods_id, goods, gift_num = 0, already_count = 0 }) => ({
          goods: [{ pic_url: goods?.cover_pic ?? '', goods_name: goods?.goods_name ?? '' }],
          lines: { ID: goods_id || '--', 总数: gift_num, 剩余: gift_num - already_count },
          actions: [
            {
              name: '分享',
              run: () => showGoodsPoster({ goods_id, extra: { marketing_type: 'ProductGift' } }),
            },
          ],
        }),
      }),
    },
  ],
})
