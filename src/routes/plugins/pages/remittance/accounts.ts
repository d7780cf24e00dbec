import type { HuifuEnterpriseAccount, HuifuPersonalAccount, HuifuQueriedAccount } from './api'

export const AccountType = { person: 1, company: 2 } as const

/** An account that the mall has, or what the provider knows of one. */
export type HuifuAccount =
  | { type: typeof AccountType.person; params: Partial<HuifuPersonalAccount> }
  | { type: typeof AccountType.company; params: Partial<HuifuEnterpriseAccount> }

/** Whose account the provider has under an id; nothing when it names nobody. */
export function queriedAccount(
  { indv_base_info, ent_base_info }: HuifuQueriedAccount,
  huifu_id: string,
): HuifuAccount | undefined {
  if (indv_base_info?.name) return { type: AccountType.person, params: { ...indv_base_info, huifu_id } }
  if (ent_base_info?.contact_name)
    return { type: AccountType.company, params: { ...ent_base_info, huifu_id } }
  return undefined
}
