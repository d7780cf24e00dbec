import { expect, it } from 'vitest'
import { shopOutcome } from '@/modules/recruitment/shopOutcome'
import { resultOf } from '@/routes/plugins2/RealProof/proof'
import { applyTip } from '@/routes/plugins4/LoveMall/agentOutcome'
import { reviewResult } from './reviewResult'

const newer = 99

it.each([
  ['shop', shopOutcome(newer, { shop: '门店' })],
  ['partnership', reviewResult(undefined, { reason: '', entrance: { name: '进入' }, form: '/form' })],
  ['proof of identity', resultOf({ status: newer })],
  ['agency', applyTip(newer)],
])(
  'tells no result of a %s in a state that this release doesn’t know, and offers no other try',
  (_, told) => {
    expect(told).toMatchObject({ title: '暂无审核结果', buttons: [{ name: '返回' }] })
  },
)
