import type { Mall } from '../../engine'
import { demoPeople, people } from './people'
import type { DemoPerson } from './people'
import { staffSession } from './staff'
import type { StaffRole } from './staff'

/** Who holds the phone; nobody is logged in where both are absent. */
export interface Visitor {
  as?: DemoPerson
  /** The back office they work in, beside what they are as a customer. */
  staff?: StaffRole
}

function shopperSession(mall: Mall, as: DemoPerson) {
  const person = mall.of(people).byMobile(demoPeople[as].mobile)
  if (!person) throw new Error(`the demo mall doesn't know ${as}`)
  const { user_id, nickname, mobile, level, level_name, avatar_url } = person
  return {
    token: mall.of(people).logIn(person),
    userInfo: JSON.stringify({ user_id, nickname, mobile, level, level_name, avatar_url }),
  }
}

/** What a phone has stored on which they are logged in. */
export function storedSession(mall: Mall, { as, staff }: Visitor): Record<string, string> {
  return { ...(as && shopperSession(mall, as)), ...(staff && staffSession(staff, mall)) }
}
