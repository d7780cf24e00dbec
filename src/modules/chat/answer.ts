import { failureText, Refusal } from '@/utils/server/failure'
import { useRootStore } from '@/store/root'

/** What a store's action answers: it never rejects, and callers test `code`. */
export type Answer<Data> = { code: 0; data: Data } | { code: number; msg: string; data?: unknown }

/**
 * Awaits a call and keeps what it brought, unless the person has changed since; `task` names it in the log when it fails.
 */
export async function answerOf<Data>(
  task: string,
  call: Promise<Data>,
  keep: (data: Data) => void = () => {},
): Promise<Answer<Data>> {
  const root = useRootStore()
  const asked = root.token
  try {
    const data = await call
    if (asked === root.token) keep(data)
    return { code: 0, data }
  } catch (failure) {
    const msg = failure instanceof Error ? failure.message : String(failure)
    console.info(`${task}失败: ${msg}`)
    // Callers show it.
    if (!(failure instanceof Refusal)) return { code: -1, msg: failureText(failure) ?? msg }
    const { code, data } = failure.reply
    return { code, msg, data }
  }
}
