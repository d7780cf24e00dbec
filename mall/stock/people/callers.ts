import { refuse, type Visit } from '../../engine'
import { demoPeople, people, type Person } from './people'

/** Whoever tries a back office learns here who works there. */
export function refuseLogin(person: Pick<Person, 'mobile' | 'password'> = demoPeople.shopper): never {
  const { mobile, password } = person
  return refuse(`账号或密码不正确，演示可用 ${mobile} / ${password}`)
}

/** Who lives by spreading the mall. */
export const isPromoter = ({ user }: Visit) => user.level === 3

/** Whom somebody gives a part of an account to: another member. */
export function receiverOf(typed: number | string | undefined, visit: Visit) {
  const receiver = visit.of(people).byId(Number(typed)) ?? refuse('会员不存在')
  return receiver === visit.user ? refuse('不能转给自己') : receiver
}
