import { defineComponent, h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import EntryList from '@/modules/records/EntryList.vue'
import { askModal } from '@/platform/modal'
import { balanceName, keepDecimal, type Amount } from '@/utils/values/money'
import { walletApi } from '../api'
import { useBalanceExtras } from './balanceExtras'
import { balanceEntries } from './balanceEntries'

const noWithdrawal = () =>
  askModal({ title: '注意', content: '您的余额提现功能已被禁用！', confirmText: '关闭', showCancel: false })

const total = (title: string, amount: Amount = 0) => ({
  title,
  value: keepDecimal(amount),
  meanwhile: '0.00',
})

export default defineComponent(() => {
  const extras = useBalanceExtras()
  const page = defineLedger({
    title: balanceName,
    info: () => walletApi.detail({ code: 'balance' }),
    head: (info) => ({
      main: { title: `当前${balanceName()}(元)`, value: info.now_balance ?? 0, meanwhile: '0' },
      buttons: [
        ...(extras.value.isRechargeOpen
          ? [{ name: '充值', needs: 'info' as const, opens: '/plugins/pages/center/recharge/recharge' }]
          : []),
        ...((info.balance_cash_status ?? 1) === 1
          ? [
              {
                name: '提现',
                needs: 'info' as const,
                ...(info.is_prohibit_withdraw === 1
                  ? { run: noWithdrawal }
                  : { opens: '/plugins/pages/assets/withdraw/edit?from=2' }),
              },
            ]
          : []),
      ],
      figures: [
        total('累计充值(元)', info.top_up_num),
        total('累计消费(元)', info.use_num),
        total('累计提现(元)', info.withdraw_num),
      ],
      lines: [
        `今日收入${info.today_income ?? 0}元`,
        !info.is_hidden_lock_capital && info.lock_balance ? `今日已封锁：${info.lock_balance}` : undefined,
      ],
    }),
    panel: (info) => h(EntryList, { entries: balanceEntries(info, extras.value.equity) }),
  })
  return () => h(page)
})
