import { CustomerType } from './records'

/** What a visitor can be added as, in the order of the tabs. */
export const customerKinds = [
  { name: '商机客户', code: CustomerType.opportunity },
  { name: '跟进客户', code: CustomerType.followed },
  { name: '成交客户', code: CustomerType.dealt },
]

export const customerType: Record<number, string> = Object.fromEntries(
  [{ name: '访客', code: CustomerType.visitor }, ...customerKinds].map(({ code, name }) => [code, name]),
)
