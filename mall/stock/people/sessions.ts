import type { Mall } from '../../engine'
import { demoPeople, people, type DemoPerson, type Person } from './people'
import { staffSession, type StaffRole } from './staff'

/** Who holds the phone; nobody is logged in where both are absent. */
export interface Visitor {
  as?: DemoPerson
  /** The back office they work in, beside what they are as a customer. */
  staff?: StaffRole
}

/** What the mall tells somebody of themselves, and their phone keeps. */
export const ownRecord = ({ user_id, nickname, avatar_url, mobile, level, level_name }: Person) => ({
  user_id,
  id: user_id,
  nickname,
  avatar_url,
  mobile,
  level,
  level_name,
  is_login: true,
  is_show_reserve_order_toolbar: 1,
})

function shopperSession(mall: Mall, as: DemoPerson) {
  const person = mall.of(people).byMobile(demoPeople[as].mobile)
  if (!person) throw new Error(`the demo mall doesn't know ${as}`)
  return { token: mall.of(people).logIn(person), userInfo: JSON.stringify(ownRecord(person)) }
}

/** What a phone has stored on which they are logged in. */
export function storedSession(mall: Mall, { as, staff }: Visitor): Record<string, string> {
  return { ...(as && shopperSession(mall, as)), ...(staff && staffSession(staff, mall)) }
}
