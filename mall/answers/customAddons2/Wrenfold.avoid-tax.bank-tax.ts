import { avoidTaxApi, bankTaxApi } from '@/editions/signedAccounts/taxApi'
import { signingResultApi } from '@/routes/customAddons2/Wrenfold/api'
import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'
import { signingAddress, signingPlatform } from '../../stock/money/signings'

sample('/plugins3/AvoidTax/signList', {}, { title: '支付宝签约' })
sample('/plugins3/BankTax/signList', {}, { title: '银行卡签约' })
for (const type of ['zfb', 'bankTax']) sample('/customAddons2/Wrenfold/contract-editor', { type })

const ways = [
  { calls: avoidTaxApi, result: signingResultApi.alipay, path: 'avoid-tax' },
  { calls: bankTaxApi, result: signingResultApi.bank, path: 'bank-tax' },
]
for (const { calls, result, path } of ways) {
  const platform = signingPlatform()
  const { signed } = coreApi(path, { signed: post<{ id: number }, null>('signed') })

  answer(calls.authList, (_, visit) => ({
    list: visit
      .of(platform)
      .of(visit.user.user_id)
      .map(({ id, name, mobile, id_card, bank_card, isDefault }) => ({
        id,
        name,
        mobile,
        id_card,
        bank_card,
        default: Number(isDefault),
      })),
    show_data: {
      pic_url: '/static/banner/tea.svg',
      text: '签约一次即可长期提现，佣金将打入标为“默认提现”的账户。',
    },
  }))
  answer(calls.setDefault, ({ id }, visit) => {
    visit.of(platform).makeDefault(visit.user.user_id, id)
    return null
  })
  answer(calls.createAccount, ({ redirect_url, ...signer }, visit) => {
    const signing = visit.of(platform).begin(visit.user.user_id, signer)
    return { h5_url: signingAddress(visit, signed, signing, redirect_url) }
  })
  answer(signed, ({ id }, visit) => {
    visit.of(platform).finish(id)
    return null
  })
  answer(result, ({ uid, mobile, id_card }, visit) => {
    const signing = visit.of(platform).find({ userId: Number(uid), mobile, id_card })
    return { is_sign: Boolean(signing?.isSigned) }
  })
}
