/** The fields that forms for a bank card have in common. */
export const cardFields = {
  payer_name: {
    kind: 'text',
    name: 'payer_name',
    label: '持卡人姓名',
    required: '请输入持卡人姓名',
  },
  bank_name: { kind: 'text', name: 'bank_name', label: '开户行名称', required: '请输入开户行名称' },
  bank_card_no: {
    kind: 'digits',
    name: 'bank_card_no',
    maxlength: 20,
    label: '银行卡号',
    required: '请输入正确的银行卡号',
    check: (number: string) => (number.length < 9 || number.length > 19 ? '请输入正确的银行卡号' : undefined),
  },
  idcard: {
    kind: 'idCard',
    name: 'idcard',
    label: '身份证',
    required: '请输入正确的身份证',
    check: (number: string) => (number.length === 18 ? undefined : '请输入正确的身份证'),
  },
} as const
