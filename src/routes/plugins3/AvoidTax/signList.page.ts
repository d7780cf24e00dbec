import { defineSignedAccounts } from '@/editions/signedAccounts/defineSignedAccounts'
import { mallApi } from '@/utils/api'

export default defineSignedAccounts({
  list: () => mallApi.AvoidTax.authList(),
  unpaged: true,
  account: ({ name, mobile, id_card, default: isDefault }) => ({
    name,
    mobile,
    ending: String(id_card).slice(14, 18),
    isDefault: isDefault > 0,
  }),
  // Refused or not: the list that follows shows what holds.
  makeDefault: (account) => mallApi.AvoidTax.setDefault.reply(account, { showLoading: true }),
  newAccountPage: '/customAddons2/Wrenfold/contract-editor?type=zfb',
  notes: ({ show_data }) => ({ html: show_data?.text, picture: show_data?.pic_url }),
})
