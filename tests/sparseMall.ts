import { Mall } from '@mall/index'
import type { WireCall } from '@/utils/server/transport'
import { isFields, pathOf, repliesOf } from './typedReplies'

function leaveOut(data: unknown, [name = '', ...deeper]: string[]): void {
  if (!isFields(data)) return
  if (name === '*') Object.values(data).forEach((item) => leaveOut(item, deeper))
  else if (deeper.length) leaveOut(data[name], deeper)
  else delete data[name]
}

function change(data: unknown, how: (value: unknown) => unknown): unknown {
  const changed = how(data)
  if (Array.isArray(changed)) return changed.map((item) => change(item, how))
  if (!isFields(changed)) return changed
  return Object.fromEntries(Object.entries(changed).map(([name, value]) => [name, change(value, how)]))
}

/** What the mall's own frame needs to start with stays as it is. */
const ofFrame = /\/v1\/(mall|user\/user\/get-user|diy)/
/** So do pages that the mall has composed: without their blocks there is nothing to see. */
const isComposed = (data: unknown) => isFields(data) && String(data.content).startsWith('[')

abstract class ChangedMall extends Mall {
  protected abstract changed(data: unknown, path: string): unknown

  override async handle(call: WireCall) {
    const text = await super.handle(call)
    const path = pathOf(call.url)
    const { data, ...reply } = JSON.parse(text)
    if (ofFrame.test(path) || isComposed(data)) return text
    return JSON.stringify({ ...reply, data: this.changed(data, path) })
  }
}

/** No kinder than a real mall: it sends no field that a call calls optional. */
export class SparseMall extends ChangedMall {
  protected override changed(data: unknown, path: string) {
    for (const { optional } of repliesOf(path)) for (const field of optional) leaveOut(data, field.split('.'))
    return data
  }
}

/** A mall whose replies come without their data. */
export class SilentMall extends ChangedMall {
  protected override changed() {
    return null
  }
}

/** A mall in which nothing has happened yet. */
export class EmptyMall extends ChangedMall {
  protected override changed(data: unknown) {
    return change(data, (value) => (Array.isArray(value) ? [] : value))
  }
}
