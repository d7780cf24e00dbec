/*
 * Collects a company's bank card for withdrawals and adds it through the area management API. The
 * card types are loaded first, as they fill the select.
 */
import { cardFields } from '@/modules/cards/cardFields'
import { defineCardForm } from '@/modules/cards/defineCardForm'
import { useLoad } from '@/utils/server/useLoad'
import { areaManagementApi, type CompanyCard } from '../../api'

/**
 * `Name` keeps the literal field name in the type, where a plain string would lose its tie to the
 * form's keys. The label also makes the placeholder: '预留手机号' gives '请输入预留手机号'.
 */
const asked = <Name extends string>(name: Name, label: string) => ({
  name,
  label,
  kind: 'text' as const,
  placeholder: `请输入${label}`,
})
/**
 * Adds the message for an empty field, worded like the placeholder.
 */
const needed = <Name extends string>(name: Name, label: string) => ({
  ...asked(name, label),
  required: `请输入${label}`,
})

export default defineCardForm<CompanyCard>(() => {
  const types = useLoad(() => areaManagementApi.cardTypes())
  return {
    needs: types,
    values: {
      payer_name: '',
      card_type: '',
      bank_no: '',
      bank_name: '',
      bank_card_no: '',
      mobile_no: '',
      business_license_no: '',
    },
    // A function, so that the options are read again when `types.data` arrives; until then the
    // select has none.
    fields: () => [
      needed('payer_name', '企业名称'),
      {
        name: 'card_type',
        kind: 'select',
        label: '银行卡类型',
        placeholder: '请选择银行卡类型',
        required: '请选择银行卡类型',
        options: (types.data ?? []).map(({ id, name }) => ({ text: name, value: id })),
      },
      needed('bank_no', '银行行号'),
      needed('bank_name', '开户行名称'),
      { ...cardFields.bank_card_no, placeholder: '请输入银行卡号', required: '请输入银行卡号' },
      asked('mobile_no', '预留手机号'),
      asked('business_license_no', '营业执照编号'),
    ],
    send: (card) => areaManagementApi.addCard(card, { showLoading: true }),
  }
})
