import { defineSignedAccounts } from '@/editions/signedAccounts/defineSignedAccounts'
import { avoidTaxApi } from '@/editions/signedAccounts/taxApi'

export default defineSignedAccounts({
  list: () => avoidTaxApi.authList(),
  unpaged: true,
  account: ({ name, mobile, id_card, default: isDefault }) => ({
    name,
    mobile,
    ending: String(id_card).slice(14, 18),
    isDefault: isDefault > 0,
  }),
  // Refused or not: the list that follows shows what holds.
  makeDefault: (account) => avoidTaxApi.setDefault.reply(account, { showLoading: true }),
  newAccountPage: '/customAddons2/Wrenfold/contract-editor?type=zfb',
  notes: ({ show_data }) => ({ html: show_data?.text, picture: show_data?.pic_url }),
})
