/*
 * Sets up the people who take prescription medicine, for the list they are picked from and the
 * form they are edited in. `load` fills the form, `fields` follows its current answers, and `save`
 * passes it through `answered` before it goes to the mall and the list comes back. A removal is
 * also told to the page that opened the list.
 */
import { medicationApi } from '@/modules/checkout/medicationApi'
import { checkMobile } from '@/modules/form/checks'
import { people } from '@/modules/people/people'
import { redirectTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { told } from '@/utils/values/told'
import { recipientApi, type MedicalHistory, type RecipientForm } from './api'
import HistoryField from './HistoryField.vue'

const folder = '/customAddons2/DunmerePharmacy/MedicationPersonnel'

const sexes = [
  { text: '男', value: 1 },
  { text: '女', value: 2 },
]

/**
 * Empty text means not answered yet, '0' no and '1' yes. The form needs all five keys, whatever
 * the mall has sent.
 */
const unanswered: MedicalHistory = {
  is_medical_history: '',
  is_allergy_history: '',
  is_family_history: '',
  is_organ_disorder: '',
  is_pregnancy: '',
}

/**
 * A detail of what somebody no longer suffers from goes to no doctor. What hasn't been answered here stays as the mall
 * has it, since the doctor relies on it.
 */
function answered({ history, ...typed }: RecipientForm) {
  // Drops only the empty answers, as the text '0' is truthy. With is_allergy_history '0' and the
  // rest empty, `history` holds that one answer and the allergy detail is emptied; with no answers
  // at all `history` is undefined.
  const answers = Object.entries(history).filter(([, answer]) => answer)
  return {
    ...typed,
    ...(history.is_medical_history === '0' && { sickness_detail: '' }),
    ...(history.is_allergy_history === '0' && { allergy_history_detail: '' }),
    history: answers.length ? Object.fromEntries(answers) : undefined,
  }
}

/** Who takes the medicine of an order on prescription. */
export const recipients = people({
  name: '用药人',
  list: medicationApi.recipients,
  id: ({ id }) => id,
  // Parts that are missing are filtered out, so a sex of 0 gives "乙, 40岁" without a trailing
  // comma.
  line({ name, age, sex, id_card }) {
    const sexText = sexes.find(({ value }) => value === sex)?.text
    return { title: [name, told`${age}岁`, sexText].filter(Boolean).join(', '), lines: { 身份证号: id_card } }
  },
  // In place of the list, which follows again: whoever opened that still hears who is picked there.
  edit: (id) => redirectTo(`${folder}/edit`, { type: 'list', id }),
  values: (): RecipientForm => ({
    name: '',
    sex: 0,
    age: '',
    id_card: '',
    mobile: '',
    history: unanswered,
    sickness_detail: '',
    allergy_history_detail: '',
  }),
  // Runs on the current answers: a detail is asked for only after a yes. Hiding its field doesn't
  // clear what was typed; `answered` does that on saving.
  fields: ({ history }) => [
    { kind: 'text', name: 'name', label: '真实姓名', placeholder: '请输入姓名', required: '请输入姓名' },
    { kind: 'radio', name: 'sex', label: '性别', options: sexes, required: '请选择性别' },
    {
      kind: 'number',
      name: 'age',
      label: '年龄',
      required: '请输入年龄',
      // One to three digits: 35 passes, 3.5 and 1000 don't.
      check: (age) => (/^\d{1,3}$/.test(age) ? undefined : '请输入正确的年龄'),
    },
    {
      kind: 'idCard',
      name: 'id_card',
      label: '身份证号',
      required: '请输入身份证号',
      // Accepts only a capital X at the end, so a small one must be raised before this check.
      check: (number) => (/^\d{17}[\dX]$/.test(number) ? undefined : '请输入正确的身份证号'),
    },
    {
      kind: 'mobile',
      name: 'mobile',
      label: '手机号码',
      required: '请输入手机号码',
      check: checkMobile('请输入正确的手机号码'),
    },
    history.is_medical_history === '1' && {
      kind: 'textarea',
      name: 'sickness_detail',
      label: '过往病史详情',
      placeholder: '请填写过往病史详情（选填）',
    },
    history.is_allergy_history === '1' && {
      kind: 'textarea',
      name: 'allergy_history_detail',
      label: '过敏史详情',
      placeholder: '请填写过敏史详情（选填）',
    },
    { kind: 'own', name: 'history', label: '疾病史', component: HistoryField },
  ],
  async load(id) {
    const { history, ...saved } = await recipientApi.recipient({ id })
    // The mall's answers come last and win; where it sends no `history`, all five stay unanswered.
    return { ...saved, history: { ...unanswered, ...history } }
  },
  async save(typed, id, page) {
    // Comes first, since a save that fails throws and so neither reports success nor leaves the
    // form.
    await recipientApi.save({ ...answered(typed), id })
    toast('保存成功')
    page.moveOnLater(1000, () => page.redirect(`${folder}/list`))
  },
  async remove(id, page) {
    // The order hears of the removal only once the mall has agreed; a refusal throws before that.
    await recipientApi.remove({ id })
    page.answer('selectMedicationPersonnel', { operate: 'delete' })
  },
})
