import type { UserInfo } from '@/store/records'
import { noAmount } from '@/utils/values/money'

/** What the person owns of an asset. Malls list it in the record's `capital`, or name the asset in the record itself. */
export function capitalOf(user: UserInfo | null | undefined, code: string) {
  return user?.capital?.find((row) => row.code === code)?.value ?? user?.[code] ?? noAmount
}
