import { isLoginMissing, logInFirst, Refusal } from '@/utils/server/failure'

const msg = '扫码核销要用核销员的商城会员账号，请先登录该账号'

/** The mall itself writes codes off, for members who are its clerks: to it the staff's own login counts for nothing. */
export async function asClerk<Data>(call: Promise<Data>) {
  try {
    return await call
  } catch (failure) {
    throw isLoginMissing(failure) ? new Refusal({ code: logInFirst, msg, data: null }) : failure
  }
}
