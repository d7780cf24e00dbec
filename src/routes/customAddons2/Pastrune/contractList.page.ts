/*
 * Lists signed accounts, marks the default one and shows the rules.
 */
import { defineSignedAccounts } from '@/editions/signedAccounts/defineSignedAccounts'
import { pastruneApi } from './api'

export default defineSignedAccounts({
  list: ({ page }) => pastruneApi.signList({ page }),
  // Characters 15 to 18 are the last four of an 18-character number; `String` allows for a numeric
  // `id_card`.
  account: ({ name, mobile, id_card, is_default }) => ({
    name,
    mobile,
    ending: String(id_card).slice(14, 18),
    isDefault: is_default > 0,
  }),
  makeDefault: pastruneApi.setDefault,
  newAccountPage: './userInfo',
  notes: ({ rule }) => ({ html: rule }),
})
