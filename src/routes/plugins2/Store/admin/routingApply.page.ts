import { defineApplication } from '@/modules/application/defineApplication'
import AccountLink from './AccountLink.vue'
import { storeProfitApi, type RoutingForm } from './api'

const empty: RoutingForm = { mcht_cd: '', bank_account: '', name: '', bank_account_type: '' }

export default defineApplication({
  title: '分账申请',
  load: () => storeProfitApi.routing(),
  values: ({ routing_url = '', apply }) => ({ routing_url, ...empty, ...apply }),
  fields: ({ routing_url }, { link_tips, bank_account_tips, account_list = [] }) => [
    {
      name: 'routing_url',
      kind: 'own',
      component: AccountLink,
      label: '分账账户申请链接',
      // Marked as the others; who has an account already needs no link.
      required: routing_url && '请打开链接申请分账账户',
      note: link_tips,
    },
    { name: 'mcht_cd', kind: 'account', label: '商户编号', required: '请输入商户编号' },
    {
      name: 'bank_account',
      kind: 'account',
      label: '银行卡账户',
      required: '请输入银行卡账户',
      note: bank_account_tips,
    },
    { name: 'name', kind: 'text', label: '账户名称', required: '请输入账户名称' },
    account_list.length > 0 && {
      name: 'bank_account_type',
      kind: 'radio',
      label: '账户类型',
      required: '请选择账户类型',
      options: account_list.map(({ name, value }) => ({ text: name, value })),
    },
  ],
  async send(_, __, changes) {
    // A colleague may have changed the rest meanwhile.
    const { apply } = await storeProfitApi.routing()
    const { mcht_cd, bank_account, name, bank_account_type } = { ...empty, ...apply, ...changes }
    await storeProfitApi.applyRouting(
      { mcht_cd, bank_account, name, bank_account_type },
      { showLoading: true, showDone: true },
    )
  },
})
