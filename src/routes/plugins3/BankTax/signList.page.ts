import { defineSignedAccounts } from '@/editions/signedAccounts/defineSignedAccounts'
import { bankTaxApi } from '@/editions/signedAccounts/taxApi'

export default defineSignedAccounts({
  list: () => bankTaxApi.authList(),
  unpaged: true,
  account: ({ name, mobile, bank_card, default: isDefault }) => ({
    name,
    mobile,
    ending: String(bank_card ?? '').slice(-3),
    isDefault: isDefault > 0,
  }),
  // Refused or not: the list that follows shows what holds.
  makeDefault: (account) => bankTaxApi.setDefault.reply(account, { showLoading: true }),
  newAccountPage: '/customAddons2/Wrenfold/contract-editor?type=bankTax',
  notes: ({ show_data }) => ({ html: show_data?.text, picture: show_data?.pic_url }),
})
