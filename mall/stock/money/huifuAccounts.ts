/*
 * Sample accounts for paying members out through an outside provider. One table holds what the
 * provider itself knows, a person and a company by their ids there; the slice holds, by member id,
 * the accounts that the mall has on record, at first just the promoter's.
 */
import type {
  HuifuAccountInfo,
  HuifuCompany,
  HuifuPerson,
  HuifuQueriedAccount,
} from '@/routes/plugins/pages/remittance/api'
import { slice } from '../../engine'
import { demoPeople } from '../people/people'
import { regions } from '../regions'

export const person: HuifuPerson = {
  name: '周启航',
  mobile_no: demoPeople.promoter.mobile,
  cert_no: '330106199001010011',
  cert_validity_type: '0',
  cert_begin_date: '20180601',
  cert_end_date: '20380601',
}

/**
 * The first region of that name counts, wherever it lies, and a name that isn't listed gives 0
 * instead of an error.
 */
const idOf = (name: string) => regions.find((region) => region.name === name)?.id ?? 0

const company: HuifuCompany = {
  contact_name: '林小满',
  contact_mobile: demoPeople.shopper.mobile,
  reg_name: '杭州小满食品有限公司',
  license_code: '91330106MA2H00000X',
  license_validity_type: '1',
  license_begin_date: '20200105',
  license_end_date: 0,
  reg_prov_id: idOf('浙江省'),
  reg_prov_name: '浙江省',
  reg_area_id: idOf('杭州市'),
  reg_area_name: '杭州市',
  reg_district_id: idOf('西湖区'),
  reg_district_name: '西湖区',
  reg_detail: '文三路 478 号',
  legal_name: '林小满',
  legal_cert_no: '330106199205140028',
  legal_cert_validity_type: '0',
  legal_cert_begin_date: '20190301',
  legal_cert_end_date: '20390301',
}

/** Accounts that the provider knows and the mall doesn't, by their ids there. */
export const providerAccounts: Record<string, HuifuQueriedAccount> = {
  '66661': { indv_base_info: person },
  '66662': { ent_base_info: company },
}

/** Through which account at the provider each person is paid out. */
export const huifuAccounts = slice(() => {
  const bankSigning = [{ id: 1, card_no: '6222 **** **** 4567' }]
  // Spreads `person` into a new object, so that setting fields of this account leaves the
  // provider's record alone.
  const known: HuifuAccountInfo = { personal: { ...person, id: 1, huifu_id: '66660', bankSigning } }
  return new Map([[demoPeople.promoter.user_id as number, known]])
})
