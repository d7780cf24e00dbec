/*
 * Answers the calls of the signing pages: opening and editing an account, looking up regions and
 * banks, adding and removing a bank card, and the certificate and withdrawal details. A member has
 * one record in `huifuAccounts`, holding either a personal or an enterprise account. Opening
 * writes that record; editing and the card calls change the account inside it through `accountOf`,
 * which refuses when there is none yet.
 */
import { huifuSigningApi } from '@/routes/plugins/pages/remittance/api'
import { answer, refuse, type Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { huifuAccounts, person, providerAccounts } from '../../stock/money/huifuAccounts'
import { regions } from '../../stock/regions'
import { branchesOf } from '../regions'

sample('/plugins/pages/remittance/index', {}, { title: '汇付签约' })
sample('/plugins/pages/remittance/index', {}, { as: 'promoter' })
for (const type of [1, 2]) sample('/plugins/pages/remittance/bankCard', { type }, { as: 'promoter' })

/**
 * A member without a record gets an empty object, which lets `accountOf` take it apart and the
 * page receive it as a reply.
 */
const infoOf = (visit: Visit) => visit.of(huifuAccounts).get(visit.user.user_id) ?? {}

function accountOf(visit: Visit) {
  const { personal, enterprises } = infoOf(visit)
  return personal ?? enterprises ?? refuse('请先开通汇付账号')
}

/** Accounts that the provider has opened keep their id there. */
function opened<Account extends { huifu_id?: string }>(account: Account, visit: Visit) {
  // The new id comes after the spread, so it replaces any id that was sent. With 12 as the next id
  // and no `huifu_id` given, the account gets '666612'. The card list starts empty in either case.
  const id = visit.mall.nextId()
  return { ...account, id, huifu_id: account.huifu_id ?? `6666${id}`, bankSigning: [] }
}

answer(huifuSigningApi.getAccountInfo, (_, visit) => infoOf(visit))
// `set` replaces the whole record, so opening one kind of account drops the other. The parameter
// `person` hides the import of the same name inside this answer.
answer(huifuSigningApi.personalAccount, (person, visit) => {
  visit.of(huifuAccounts).set(visit.user.user_id, { personal: opened(person, visit) })
  visit.msg = ''
  return null
})
answer(huifuSigningApi.enterprisesAccount, (company, visit) => {
  visit.of(huifuAccounts).set(visit.user.user_id, { enterprises: opened(company, visit) })
  visit.msg = ''
  return null
})
answer(huifuSigningApi.editPersonalAccount, (changed, visit) => {
  // Changes the stored account in place; fields that were not sent, such as its id and cards, stay
  // as they were.
  Object.assign(accountOf(visit), changed)
  visit.msg = ''
  return null
})
answer(huifuSigningApi.editEnterprisesAccount, (changed, visit) => {
  // Region ids are converted with `Number` before the lookup. An id that is not found gives
  // undefined, which overwrites the name stored before.
  const nameOf = (id: unknown) => regions.find((region) => region.id === Number(id))?.name
  Object.assign(accountOf(visit), changed, {
    reg_prov_name: nameOf(changed.reg_prov_id),
    reg_area_name: nameOf(changed.reg_area_id),
    reg_district_name: nameOf(changed.reg_district_id),
  })
  visit.msg = ''
  return null
})
answer(huifuSigningApi.getAccountIdInfo, ({ huifu_id }) => providerAccounts[huifu_id] ?? {})

answer(huifuSigningApi.getRegionList, () => branchesOf(0))

const towns = ['杭州', '宁波', '温州', '苏州', '南京', '上海', '广州', '深圳', '成都']
/**
 * Three banks in nine towns give 27 branches. A code is the character code of the bank's first
 * character followed by the town's index from 0 to 8, so the codes are unique as long as the banks
 * begin with different characters.
 */
const banks = ['青禾银行', '江南银行', '云岭银行'].flatMap((bank) =>
  towns.map((town, index) => ({
    bank_code: `${bank.charCodeAt(0)}${index}`,
    bank_name: `${bank}${town}分行`,
  })),
)
answer(huifuSigningApi.getSearchBankList, ({ bank_name, ...page }) =>
  paged(
    banks.filter((bank) => bank.bank_name.includes(bank_name)),
    page,
  ),
)
answer(huifuSigningApi.addBankInfo, ({ card_no }, visit) => {
  // The list is replaced, not extended, so an account holds one card at most.
  accountOf(visit).bankSigning = [{ id: visit.mall.nextId(), card_no }]
  return null
})
answer(huifuSigningApi.deleteBankInfo, ({ id }, visit) => {
  const account = accountOf(visit)
  // The id is compared strictly and an unknown one removes nothing. An account without a card list
  // stays without one.
  account.bankSigning = account.bankSigning?.filter((card) => card.id !== id)
  return null
})

const { cert_no, cert_validity_type, cert_begin_date, cert_end_date } = person
/**
 * Only the four certificate fields are picked out of `person`, so its other details do not go into
 * these replies. Both calls share this object.
 */
const holder = { cert_no, cert_validity_type, cert_begin_date, cert_end_date }
answer(huifuSigningApi.getPersonalCertInfo, () => holder)
answer(huifuSigningApi.getEnterprisesCertInfo, () => holder)

answer(huifuSigningApi.getWithdrawData, () => ({
  withdrawal_text: '请上传与本次提现有关的推广截图。',
  withdrawal_pic_list: ['/static/goods/mug-mist-scene.svg', '/static/goods/tin-sage.svg'],
  picture_num: 3,
}))
