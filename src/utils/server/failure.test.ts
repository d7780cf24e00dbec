import { expect, it } from 'vitest'
import { given, listed } from './failure'

it.each([
  [null, [], 'refused'],
  [[], [], 'refused'],
  [{}, [], 'taken'],
  [{ list: [7] }, [7], 'taken'],
  [[7], [7], 'taken'],
])('reads %j as the items %j, and as a record that is %s', async (data, items, outcome) => {
  expect(await listed<number>(Promise.resolve(data))).toEqual(items)
  const record = given(Promise.resolve(data)).then(
    () => 'taken',
    () => 'refused',
  )
  expect(await record).toBe(outcome)
})
