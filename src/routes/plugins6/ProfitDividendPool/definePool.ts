import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { personOf, withUnit } from '@/modules/records/recordParts'
import { useRootStore } from '@/store/root'
import { withQuery } from '@/utils/page/withQuery'
import { dollarsSymbol } from '@/utils/values/money'
import { profitDividendPoolApi, type PoolDividend, type PoolKey } from './api'
import { pools } from './pools'

const nobody = '---'

function holderOf(user: PoolDividend['user']) {
  const { avatar_url, nickname, id } = user ?? {}
  return personOf({ avatar_url, nickname: nickname || nobody, id: id || nobody })
}

const isOneself = (user: PoolDividend['user']) =>
  user?.id !== undefined && String(user.id) === String(useRootStore().userInfo?.user_id)

/** What a pool has paid to its holders, and the orders that fill it. */
export const definePool = (key: PoolKey) =>
  withQuery({ id: '', total: '' }, ({ id, total }) =>
    defineLedger({
      title: '数据概况',
      head: () => ({
        main: { title: pools[key].name, value: `${dollarsSymbol()}${total || 0}` },
      }),
      tabs: [
        {
          name: '分红记录',
          own: ledgerList({
            list: profitDividendPoolApi.dividends,
            query: { id },
            emptyText: '',
            row: ({ user, amount, rate, period_txt, created_at }) => ({
              person: holderOf(user),
              status: isOneself(user) ? { text: '本人', tone: 'own' } : undefined,
              lines: {
                分红佣金: amount,
                分红比例: withUnit(rate, '%'),
                周期结算: period_txt,
                结算时间: created_at,
              },
            }),
          }),
        },
        {
          name: '资金记录',
          own: ledgerList({
            list: profitDividendPoolApi.funds,
            query: { id },
            emptyText: '',
            row: ({ orderDetail, created_at, amount }) => ({
              lines: {
                商品名称: orderDetail?.goods_name ?? '',
                订单金额: orderDetail?.goods_price ?? '',
                订单时间: created_at,
                进入分红池金额: amount,
              },
            }),
          }),
        },
      ],
    }),
  )
