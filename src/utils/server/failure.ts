import { toast } from '@/platform/toast'
import type { ApiReply } from './contract'
import { mayHaveArrived, NoReply, refusalText } from './transport'

/** The code of a reply when the server wants to know who asks. */
export const logInFirst = -1000

export { refusalText }

/** The server said no; `reply` holds its code and words, the message the usual ones where it has none. */
export class Refusal extends Error {
  override name = 'Refusal'
  constructor(readonly reply: ApiReply) {
    super(reply.msg || refusalText)
  }
}

/** Names a failure to get code that went with a former release: what the tap sent before has been done all the same. */
export const lostCode = 'LostCode'

/** An answer without what it has to bring says as little as none: what was asked for may have been done. */
export class EmptyReply extends Error {
  override name = 'EmptyReply'
}

/** The person doesn't want to send again what may have arrived: there is nothing to tell. */
export class NotSentAgain extends Error {
  override name = 'NotSentAgain'
}

/** Somebody else has logged in since it was asked for: there is nothing to tell. */
export class TooLate extends NotSentAgain {}

/** The code of a reply for people who must prove first who they are. */
const unverified = -201

/** Whether the server wants that proof, for which there is `verifiedCard`. */
export function isUnverified(failure: unknown) {
  return failure instanceof Refusal && failure.reply.code === unverified
}

/** The server wants to know who asks before it answers. */
export function isLoginMissing(failure: unknown) {
  return failure instanceof Refusal && failure.reply.code === logInFirst
}

export const noReplyText = '网络不给力，请稍后重试'
export const unsureText = '网络异常，操作可能已经成功，请先查看结果'

/** The reply's data when its code is one of `codes`; any other reply is a `Refusal`. */
export async function accepted<Data>(
  call: ApiReply<Data> | Promise<ApiReply<Data>>,
  codes: readonly number[] = [0],
): Promise<Data> {
  const reply = await call
  if (!codes.includes(reply.code)) throw new Refusal(reply)
  return reply.data
}

/** Servers write what isn't there as null or, in the place of a record too, as an empty list. */
export const isNothing = (data: unknown): data is null =>
  data === null || (Array.isArray(data) && !data.length)

/** What `getRecord` does, for one page alone: a reply that brings no data is a refusal, with another try. */
export async function given<Data>(call: Promise<Data | null>): Promise<Data> {
  const data = await call
  if (isNothing(data)) throw new Refusal({ code: -1, msg: '暂无数据', data })
  return data
}

/** For a change that answers a record, such as a draw its prize: without one nobody knows what has been done. */
export async function recordOf<Data>(call: Promise<Data>): Promise<Data> {
  const data = await call
  if (isNothing(data)) throw new EmptyReply('the reply came without its record')
  return data
}

/** What there is, where a page can do with nothing: servers have many ways to write that. */
export async function listed<Row>(call: Promise<Row[] | { list?: Row[] } | null>): Promise<Row[]> {
  const data = await call
  return (Array.isArray(data) ? data : data?.list) ?? []
}

/** A call's outcome as a reply, also where it was refused. */
export async function answered<Data>(call: Promise<Data>): Promise<ApiReply<Data>> {
  try {
    return { code: 0, msg: '', data: await call }
  } catch (failure) {
    if (failure instanceof Refusal) return failure.reply as ApiReply<Data>
    throw failure
  }
}

/** Lends words to a server that refuses without any: `accepted(orSay(call, '保存失败'))`. */
export async function orSay<Data>(call: Promise<ApiReply<Data>>, words: string): Promise<ApiReply<Data>> {
  const reply = await call
  return reply.code === 0 || reply.msg ? reply : { ...reply, msg: words }
}

/** Says what is missing when a call stays without a reply: `orLost(api.towns(), '加载乡镇失败，请稍后重试')`. */
export async function orLost<Data>(call: Promise<Data>, words: string): Promise<Data> {
  try {
    return await call
  } catch (failure) {
    throw failure instanceof NoReply ? Object.assign(failure, { msg: words }) : failure
  }
}

/** Tells what to do, better than the usual words, when a call stays without a reply though it may have arrived. */
export async function orAdvise<Data>(call: Promise<Data>, advice: string): Promise<Data> {
  try {
    return await call
  } catch (failure) {
    throw mayHaveArrived(failure) ? Object.assign(failure, { advice }) : failure
  }
}

/** What a person is told of a success, also when the server adds no words to it. */
export const successText = ({ msg }: ApiReply, words = '操作成功') => msg || words

/** What `showDone` does, for a reply that was asked for elsewhere: the success is told in the server's words, else in `words`. */
export async function confirmed<Data>(call: Promise<ApiReply<Data>>, words?: string): Promise<Data> {
  const reply = await call
  const data = await accepted(reply)
  toast(successText(reply, words))
  return data
}

/** What a person is told of a failure; nothing for a fault of our own, which belongs into the log. */
export function failureText(failure: unknown) {
  if (failure instanceof Refusal) return failure.message
  if (failure instanceof NotSentAgain) return ''
  // A failed upload comes with its words, and so may a lost call.
  if (failure instanceof Error && 'msg' in failure) return String(failure.msg || refusalText)
  if (failure instanceof NoReply || failure instanceof EmptyReply) return noReplyText
  return undefined
}

/** What was to be changed without a reply may have been, whatever words the failure brings. */
function adviceOf(failure: unknown) {
  return failure instanceof NoReply ? (failure.advice ?? (failure.change && unsureText)) : undefined
}

/**
 * The one road of failures: words of the server and a missing reply are shown, faults are logged. `isInDoubt`: what was
 * asked for may have been done though the reply can't be used.
 */
export function reportFailure(failure: unknown, isInDoubt = false) {
  const text = failureText(failure)
  if (text === undefined) console.error(failure)
  toast(adviceOf(failure) ?? (isInDoubt ? unsureText : (text ?? '页面出了点问题，请稍后重试')))
}
