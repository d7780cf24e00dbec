/*
 * Converts points or drinks into another asset through the shared transfer form. The query picks a
 * kind, which settles the balance used, the rate, the decimals and the request. From the loaded
 * account `termsOf` derives rate and fee, which feed both the terms shown and the preview of what
 * is received; only the typed amount is sent.
 */
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import type { ApiReply } from '@/utils/server/contract'
import { withQuery } from '@/utils/page/withQuery'
import { safeParseJSON } from '@/utils/values/data'
import { cutDecimals, exactDivide, exactMultiply, exactSubtract } from '@/utils/values/exact'
import type { Amount } from '@/utils/values/money'
import { pubMethodApi, type PubMethodConfig, type PubMethodUser } from '../api'

interface ConversionKind {
  holds: 'score' | 'drinks_num'
  /** What one gives of the other. */
  rate(config: PubMethodConfig): Amount
  /**
   * Digits kept when the rate and the result are shown; the rest is cut off.
   */
  decimals: number
  send(amount: string): Promise<ApiReply<null>>
  /** Less a fee, and in whole numbers only. */
  isCharged?: true
}

const kinds: Record<string, ConversionKind> = {
  drinksGrains: {
    holds: 'drinks_num',
    // Drinks turn into grain one to one, whatever rates the config holds.
    rate: () => 1,
    decimals: 6,
    send: (drinks_num) => pubMethodApi.getDrinksTransferGrain.reply({ drinks_num }),
  },
  drinksScore: {
    holds: 'drinks_num',
    rate: ({ trans_score_pre }) => trans_score_pre,
    decimals: 2,
    send: (drinks_num) => pubMethodApi.getDrinksTransferScore.reply({ drinks_num }),
    isCharged: true,
  },
}
const pointsToGrain: ConversionKind = {
  holds: 'score',
  rate: ({ trans_pre }) => trans_pre,
  decimals: 6,
  send: (score) => pubMethodApi.getTransferGrain.reply({ score }),
}

export default withQuery({ modal_type: '', name: '', changeName: '' }, (query) => {
  // Kinds not listed, 'balance' among them, convert points to grain.
  const kind = kinds[query.modal_type] ?? pointsToGrain
  const given = safeParseJSON(query.name, '')
  const gained = safeParseJSON(query.changeName, '')

  // Until the config is there the rate is 1; a rate that can't be read as a number becomes 0. A
  // fee applies to charged kinds only.
  const termsOf = ({ config }: Partial<PubMethodUser>) => ({
    rate: config ? Number(kind.rate(config)) || 0 : 1,
    fee: (kind.isCharged && config?.charge_pre) || 0,
  })

  return defineTransfer({
    title: `${given}转${gained}`,
    load: pubMethodApi.getPubMethodUser,
    holding: (account) => ({ label: `当前${given}`, amount: account[kind.holds] }),
    // Charged kinds take whole amounts, so 376.5 drinks allow 376 at most; for the others `most`
    // is false.
    amount: (account) => ({
      label: `转换${gained}`,
      placeholder: `请输入${given}`,
      all: '全部转换',
      most: kind.isCharged && Math.floor(Number(account[kind.holds]) || 0),
    }),
    tooMuch: () => `输入${given}超过当前${given}`,
    terms: (account) => {
      const { rate, fee } = termsOf(account)
      // The rate is quoted before the fee, which follows separately.
      const ratio = `1${given}可转换${cutDecimals(rate, kind.decimals)}${gained}`
      return kind.isCharged ? `${ratio}(整数转换) 服务费：${fee} %` : ratio
    },
    gives: (amount, account) => {
      const { rate, fee } = termsOf(account)
      // The fee comes off the rate: 1.5 at 10% gives 1.5 × 90 / 100 = 1.35, so 10 drinks bring
      // 13.5 points. Exact arithmetic matters because the result is cut: a float just below 2.1
      // would lose its last digit.
      const net = exactDivide(exactMultiply(rate, exactSubtract(100, fee)), 100)
      const received = cutDecimals(exactMultiply(Number(amount) || 0, net), kind.decimals)
      return { label: '可兑换', value: `${received} ${gained}` }
    },
    button: '确认兑换',
    // Returning false stops the conversion. Whole numbers are checked only after the member has
    // agreed, and only for charged kinds.
    async question({ amount }) {
      if (!(await askModal({ content: '您确定要兑换吗？' }))) return false
      if (!kind.isCharged || Number.isInteger(Number(amount))) return true
      toast('请输入整数')
      return false
    },
    password: 'never',
    done: '转换成功',
    send: ({ amount }) => kind.send(amount),
  })
})
