import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import EntryList from '@/modules/ledger/EntryList.vue'
import { askModal } from '@/platform/modal'
import { balanceName, keepDecimal } from '@/utils/money'
import { loadBalance } from './balance'
import { balanceEntries } from './balanceEntries'

const noWithdrawal = () =>
  askModal({ title: '注意', content: '您的余额提现功能已被禁用！', confirmText: '关闭', showCancel: false })

export default defineLedger({
  title: balanceName,
  info: loadBalance,
  infoFirst: true,
  head: (info) => ({
    main: { title: `当前${balanceName()}(元)`, value: info.now_balance ?? 0 },
    buttons: [
      ...(info.is_open_recharge ? [{ name: '充值', opens: '/plugins/pages/center/recharge/recharge' }] : []),
      ...((info.balance_cash_status ?? 1) === 1
        ? [
            info.is_prohibit_withdraw === 1
              ? { name: '提现', run: noWithdrawal }
              : { name: '提现', opens: '/plugins/pages/assets/withdraw/edit?from=2' },
          ]
        : []),
    ],
    figures: [
      { title: '累计充值(元)', value: keepDecimal(info.top_up_num ?? 0) },
      { title: '累计消费(元)', value: keepDecimal(info.use_num ?? 0) },
      { title: '累计提现(元)', value: keepDecimal(info.withdraw_num ?? 0) },
    ],
    lines: [
      `今日收入${info.today_income ?? 0}元`,
      !info.is_hidden_lock_capital && info.lock_balance ? `今日已封锁：${info.lock_balance}` : undefined,
    ],
  }),
  panel: (info) => h(EntryList, { entries: balanceEntries(info) }),
})
