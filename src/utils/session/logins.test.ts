import { expect, it } from 'vitest'
import { TooLate } from '@/utils/server/failure'
import { createLogins } from './logins'

/** What becomes of two logins whose replies and records come, or get lost, in this order. */
async function play(steps: readonly string[]) {
  const turns = new Map<string, { come: () => void; lose: (failure: Error) => void }>()
  const turn = (name: string) =>
    new Promise<void>((come, lose) => {
      turns.set(name, { come, lose })
    })
  const logIn = createLogins()
  const ends = ['first', 'second'].map(async (login) => {
    try {
      await logIn(
        () => turn(`${login} reply`),
        () => turn(`${login} record`),
      )
      return 'in'
    } catch (failure) {
      return failure instanceof TooLate ? 'overtaken' : 'failed'
    }
  })
  for (const step of steps) {
    const { come, lose } = turns.get(step.replace('no ', '')) ?? {}
    if (step.startsWith('no ')) lose?.(new Error('connection lost'))
    else come?.()
    await new Promise((resolve) => setTimeout(resolve))
  }
  return Promise.all(ends)
}

it.each([
  [
    ['second reply', 'second record', 'first reply'],
    ['overtaken', 'in'],
  ],
  [
    ['second reply', 'first reply', 'second record'],
    ['overtaken', 'in'],
  ],
  [
    ['second reply', 'second record', 'no first reply'],
    ['overtaken', 'in'],
  ],
  [
    ['first reply', 'second reply', 'no first record', 'second record'],
    ['overtaken', 'in'],
  ],
  [
    ['no second reply', 'first reply', 'first record'],
    ['in', 'failed'],
  ],
  [
    ['second reply', 'no second record', 'first reply', 'first record'],
    ['in', 'failed'],
  ],
])('after %j the two are %j', async (steps, ends) => {
  expect(await play(steps)).toEqual(ends)
})
