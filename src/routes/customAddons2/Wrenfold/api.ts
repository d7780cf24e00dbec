import { avoidTaxApi, bankTaxApi } from '@/editions/signedAccounts/taxApi'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface SignerQuery {
  uid: string
  mobile: string
  id_card: string
}

export const signingResultApi = coreApi('', {
  alipay: get<SignerQuery, { is_sign: boolean }>('avoid-tax/user/check-sign-result'),
  bank: get<SignerQuery & { bank_card: string }, { is_sign: boolean }>('bank-tax/auth/check-sign-result'),
})

/** People are paid out to Alipay ("zfb") or to a bank card; each way is signed for by itself. */
export function signingWay(type: string) {
  return type === 'zfb'
    ? {
        isCardNeeded: false,
        create: avoidTaxApi.createAccount,
        isSigned: async ({ uid, mobile, id_card }: SignerQuery) =>
          (await signingResultApi.alipay({ uid, mobile, id_card })).is_sign,
        list: '/plugins3/AvoidTax/signList',
        name: '支付宝',
      }
    : {
        isCardNeeded: true,
        create: bankTaxApi.createAccount,
        isSigned: async (signer: SignerQuery & { bank_card: string }) =>
          (await signingResultApi.bank(signer)).is_sign,
        list: '/plugins3/BankTax/signList',
        name: '银企',
      }
}
