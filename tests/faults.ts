import { appendFileSync, mkdirSync } from 'node:fs'
import { expect } from 'vitest'
import { formatAddress } from '@/platform/pages'
import { useTransport } from '@/utils/server/transport'
import type { Mall } from '@mall/index'
import { bills } from '@mall/stock/money/bills'
import type { OpenApp } from './kit'

const { FAULT, FAULT_AT = '0' } = process.env
/** What comes in the place of a reply, unless it is lost. */
const replies: Record<string, string> = {
  500: '{"code":1,"msg":"服务器开小差"}',
  null: '{"code":0,"data":null}',
  list: '{"code":0,"data":[]}',
}
/** What may go out as often as it likes, though the mall writes it down. */
const harmless = /login|upload|sms|code$|visit|browse|preview|im\/demo/

/** What the mall holds, part by part. A bill takes nobody's money before it is paid. */
function partsOf(mall: Mall) {
  const seen = new Set<unknown>([mall])
  function plain(_: string, value: unknown) {
    if (typeof value !== 'object' || !value) return value
    if (seen.has(value)) return undefined
    seen.add(value)
    return value instanceof Map || value instanceof Set ? [...value] : value
  }
  const parts = [...mall['state']].filter(([part]) => part !== bills)
  return new Map(parts.map(([part, state]) => [part, JSON.stringify(state, plain)]))
}

/** What somebody does before the same steps again. */
const ways: Record<string, (app: OpenApp) => Promise<void>> = {
  left: (app) => app.back(),
  anew: (app) => app.reload(),
}

/**
 * With `FAULT=lost` each test loses the reply of one changing call after the other, and repeats the steps that sent it;
 * with `left` it leaves the page before that, with `anew` it starts the app anew. `500` breaks the server instead, `null`
 * and `list` send no data, `FAULT_AT=1` spares the first call.
 * `.cache/faults.txt` names what the mall has done "twice" though nobody was asked, or "refused" though it was done. What
 * holds nothing before it is paid or taken may stand there, too, and what a page had found to be done.
 */
export function loseReplies(app: OpenApp) {
  if (!FAULT) return
  const away = ways[FAULT]
  const steps: { place: string; act: () => Promise<void> }[] = []
  const tried = new Set<string>()
  let lost: { sent: string; outcome?: string } | undefined

  useTransport(async (call) => {
    const before = partsOf(app.mall)
    const text = await app.mall.handle(call)
    const { code, data } = JSON.parse(text)
    const isDone = code === 0
    // The first call for a part makes it: what it changes there can't be told.
    const isChange = [...partsOf(app.mall)].some(([part, state]) =>
      before.has(part) ? before.get(part) !== state : call.method === 'POST',
    )
    const sent = `${call.method} ${call.url} ${call.body ?? ''}`
    if (sent === lost?.sent) lost.outcome ??= isDone ? (isChange ? 'twice' : 'same') : 'refused'
    const [path = ''] = call.url.split('?')
    if (lost || !isDone || !isChange || tried.has(path) || harmless.test(path)) return { status: 200, text }
    tried.add(path)
    if (tried.size <= Number(FAULT_AT)) return { status: 200, text }
    const reply = replies[FAULT]
    // Nothing is missing where there was nothing to send.
    if (reply && FAULT !== '500' && !data) return { status: 200, text }
    lost = { sent }
    if (!reply) throw new Error('connection lost')
    return { status: Number(FAULT) || 200, text: reply }
  })

  const placeOf = ({ route = '', query = {} }: OpenApp) => formatAddress({ route, query })

  /** All that was done on the page where the reply got lost, once more on a new one. */
  async function comeBack(away: (app: OpenApp) => Promise<void>) {
    const place = steps.at(-1)?.place ?? ''
    const before = steps.findLastIndex((step) => step.place !== place)
    await away(app)
    if (placeOf(app) !== place) await app.open(place)
    await app.wait(1000)
    return steps.slice(before + 1)
  }

  async function repeat() {
    if (!lost) return
    const isAsked = () => app.has('再次提交')
    const rounds = away ? [await comeBack(away)] : [1, 2, 3, 4].map((back) => steps.slice(-back))
    for (const round of rounds)
      for (const { act } of round) if (!lost.outcome && !isAsked()) await act().catch(() => {})
    const { outcome, sent } = lost
    lost = undefined
    if (isAsked()) await app.tap('先去查看')
    if (!outcome || outcome === 'same') return
    mkdirSync('.cache', { recursive: true })
    appendFileSync('.cache/faults.txt', `${outcome}: ${sent}\n  ${expect.getState().currentTestName}\n`)
  }

  for (const name of ['tap', 'doubleTap', 'type', 'press'] as const) {
    const act: (...values: never[]) => Promise<void> = app[name].bind(app)
    app[name] = async (...values: never[]) => {
      const place = placeOf(app)
      await act(...values)
      steps.push({ place, act: () => act(...values) })
      await repeat()
    }
  }
}
