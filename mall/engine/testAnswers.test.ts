import { expect, it } from 'vitest'
import { accountApi } from '@/modules/account/api'
import { answer, keepAnswers, loadAnswers, Visit } from '@mall/engine'
import { Mall } from '@mall/index'

it('forgets what a test has answered, also while the mall was loading its own answers', async () => {
  const ask = () => new Visit(new Mall(), { headers: {} }).ask(accountApi.deletionNotice, {})
  const usual = await ask()
  const endTest = keepAnswers()
  const loading = loadAnswers('account')
  answer(accountApi.deletionNotice, () => ({ html: 'of this test' }))
  await loading
  expect(await ask()).toEqual({ html: 'of this test' })
  endTest()
  expect(await ask()).toEqual(usual)
})
