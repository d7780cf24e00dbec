import { joinPayCardApi, joinPaySigningApi } from '@/routes/plugins/JoinPay/api'
import type { SigningRequest } from '@/utils/api/records/bankCards'
import { PayType } from '@/utils/api/records/payment'
import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import { answer, slice, type Visit } from '../../engine'
import { sample } from '../../engine/samples'
import { bankCards } from '../../stock/money/bankCards'
import { outsidePage } from '../../stock/outsidePages'
import { answerQuickPay, beginSigning } from '../../stock/money/quickPay'

sample('/plugins/JoinPay/certification', { id: 2, pay_type: 8 })
sample('/plugins/JoinPay/faceCallback', {}, { openedBy: 'the face check' })

answerQuickPay(joinPayCardApi, PayType.joinPayCard)

/** Face checks by their number, and the people who have passed one. */
const faceChecks = slice(() => ({ waiting: new Map<number, number>(), passed: new Set<number>() }))

/** Where the service of the face checks reports; the app never calls it. */
export const { faceResult } = coreApi('join-pay/v1/default', {
  // It comes in the address.
  faceResult: post<{ check: number }, null>('face-result', { numbers: ['check'] }),
})

const openFaceCheck = outsidePage(
  'face-check',
  '人脸识别',
  `<h3>人脸识别</h3>
<p>请正对手机，确认是您本人在签约银行卡。</p>
<button>完成识别</button>
<script>
  document.querySelector('button').onclick = async () => {
    await fetch('${faceResult.url}' + location.search, { method: 'POST' })
    // The mall's web pages lie on this very server.
    location.replace('/#/plugins/JoinPay/faceCallback')
  }
</script>`,
)

answer(faceResult, ({ check }, visit) => {
  const { waiting, passed } = visit.of(faceChecks)
  const userId = waiting.get(check)
  if (userId) passed.add(userId)
  return null
})

/** Cards whose number ends in 8 need the check, so that both ways can be tried. */
function sign(request: SigningRequest, visit: Visit) {
  const { user_id } = visit.user
  const number = request.bank_card_no ?? visit.of(bankCards).own(user_id, request.card_id).bank_card_no
  const { waiting, passed } = visit.of(faceChecks)
  if (!number.endsWith('8') || passed.has(user_id)) return beginSigning(request, visit)
  const check = visit.mall.nextId()
  waiting.set(check, user_id)
  return { is_need_face_verify: 1 as const, face_url: openFaceCheck(visit, { check: String(check) }) }
}
answer(joinPaySigningApi.toSign, sign)
answer(joinPaySigningApi.addCardAndSign, sign)
