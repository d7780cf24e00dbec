/*
 * Lets a member sign up accounts for withdrawals, list them and choose the default one. Signing
 * takes two requests: sign begins a signing and returns an address, and a later call to signed
 * finishes it by id. Between the two, waiting can return the signing's name and id_card.
 */
import { pastruneApi } from '@/routes/customAddons2/Pastrune/api'
import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { signingAddress, signingPlatform } from '../../stock/money/signings'

sample('/customAddons2/Pastrune/contractList', {}, { title: '提现签约' })
sample('/customAddons2/Pastrune/userInfo')

const platform = signingPlatform()
/**
 * An extra endpoint declared here, because sign builds it into the address it returns. The answer
 * at the end takes the call.
 */
const { signed } = coreApi('pastrune', { signed: post<{ id: number }, null>('signed') })

answer(pastruneApi.signList, (page, visit) => ({
  ...paged(
    visit
      .of(platform)
      .of(visit.user.user_id)
      .map(({ id, name, mobile, id_card, isDefault }) => ({
        id,
        name,
        mobile,
        id_card,
        is_default: Number(isDefault),
      })),
    page,
  ),
  rule: '<p>每位会员可签约多个账户，提现时打入默认账户。</p>',
  common_problem: '<p><b>签约需要多久？</b></p><p>通常几分钟内完成，请准备好身份证。</p>',
}))
answer(pastruneApi.setDefault, ({ id }, visit) => {
  visit.of(platform).makeDefault(visit.user.user_id, id)
  return null
})
answer(pastruneApi.waiting, (_, visit) => {
  const signing = visit.of(platform).waiting(visit.user.user_id)
  return signing ? { name: signing.name, id_card: signing.id_card } : null
})
answer(pastruneApi.sign, ({ name, id_card }, visit) => {
  const { user_id: userId, mobile } = visit.user
  const signings = visit.of(platform)
  // The same user, name and id_card already signed ends here, so no second signing is begun for
  // them.
  if (signings.find({ userId, name, id_card })?.isSigned) return { is_sign: true }
  const signing = signings.begin(userId, { name, mobile, id_card, bank_card: '' })
  return { is_sign: false, url: signingAddress(visit, signed, signing) }
})
answer(signed, ({ id }, visit) => {
  visit.of(platform).finish(id)
  return null
})
