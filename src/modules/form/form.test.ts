/*
 * Checks what a form calls missing, what it lets a person type and what it finally sends. The
 * first tests call `firstProblem` directly with fields and values. The others mount a small page
 * with `useForm` and `SubmitForm` through the test kit, type and tap as a person would, and
 * compare what the `send` callback collected in a `sent` list. Nothing reaches a server: `send`
 * just records a value or a copy of the values.
 */
import { Field as VanField, Rate as VanRate } from 'vant'
import { expect, it } from 'vitest'
import { defineComponent, h, reactive } from 'vue'
import { inputs } from '@/components/inputs'
import type { Place } from '@/platform/map'
import { openApp } from '@tests/kit'
import type { AnyField, FieldKind } from './fieldTypes'
import SubmitForm from './SubmitForm.vue'
import { firstProblem, useForm } from './useForm'

/**
 * The one option has the value 1, so a radio answer of 0 in the table below matches no option.
 */
const options = [{ text: '门店', value: 1 }]

// Blanks alone are no text, and an empty list is no picture. The text '0' is a valid number,
// whereas the number 0 on a radio and false on an own field count as unanswered.
it.each<[AnyField, unknown, boolean]>([
  [{ name: 'it', kind: 'text' }, '  ', true],
  [{ name: 'it', kind: 'number' }, '0', false],
  [{ name: 'it', kind: 'pictures' }, [], true],
  [{ name: 'it', kind: 'radio', options }, 0, true],
  [{ name: 'it', kind: 'select', options }, 1, false],
  [{ name: 'it', kind: 'own' }, false, true],
  [{ name: 'it', kind: 'own' }, 3, false],
])('%j with %j is missing: %j', (field, value, isMissing) => {
  // `required` is added here to each row's field: without it an empty field would be no problem,
  // and its words are what comes back.
  expect(firstProblem([{ ...field, required: '请填写' }], { it: value })).toBe(
    isMissing ? '请填写' : undefined,
  )
})

// The third argument says that an upload is still running. Problems are reported in the order of
// the fields, so the empty title comes first. After that the running upload replaces the request
// for a picture, which returns once the flag is gone.
it('asks nobody for a picture that is still on its way', () => {
  const fields: AnyField[] = [
    { name: 'title', kind: 'text', required: '请输入名称' },
    { name: 'cover', kind: 'picture', required: '请上传主图' },
  ]
  expect(firstProblem(fields, { title: '', cover: '' }, true)).toBe('请输入名称')
  expect(firstProblem(fields, { title: '茶', cover: '' }, true)).toBe('还有内容没有上传完成')
  expect(firstProblem(fields, { title: '茶', cover: '' })).toBe('请上传主图')
})

// Each value would suffer if it were cleaned or cut: the name has 11 characters with a `maxlength`
// of 10, and the others contain asterisks that a number or ID field doesn't take. Disabled fields
// must send them back unchanged, or a masked value would be stored in a damaged form.
it('leaves what is locked as it came', async () => {
  const known = {
    name: '阿卜杜热西提·买买提明',
    mobile: '138****0001',
    card: '6222 **** 4567',
    id: '3301****0028',
  }
  const sent: object[] = []
  const page = defineComponent(() => {
    // The form edits a copy, so `known` stays as it was for the comparison at the end.
    const form = useForm({
      values: { ...known },
      fields: [
        { name: 'name', kind: 'text', maxlength: 10, disabled: true },
        { name: 'mobile', kind: 'mobile', disabled: true },
        { name: 'card', kind: 'number', disabled: true },
        { name: 'id', kind: 'idCard', disabled: true },
      ],
      send: async (values) => void sent.push({ ...values }),
    })
    return () => h(SubmitForm, { form })
  })
  const app = await openApp('/account', { pages: { '/account': async () => ({ default: page }) } })
  await app.tap('提交')
  expect(sent).toEqual([known])
})

/** A form with one field, and what it sends. */
async function openField(field: AnyField, value: string) {
  // The values are reactive and start empty, because the record is put in after the page has
  // opened. That is how stored data arrives at a form already on screen, as opposed to being
  // typed. `settle` lets the page take it up before a test goes on.
  const sent: unknown[] = []
  const values: Record<string, string> = reactive({ it: '' })
  const page = defineComponent(() => {
    const form = useForm({ values, fields: [field], send: async (now) => void sent.push(now.it) })
    return () => h(SubmitForm, { form })
  })
  const app = await openApp('/field', { pages: { '/field': async () => ({ default: page }) } })
  // The record comes after the fields.
  values.it = value
  await app.settle()
  return { app, sent }
}
/**
 * The limit of 5 is shorter than the stored shop names of 8 characters used below.
 */
const limited = { name: 'it', label: '简介', maxlength: 5 } as const

// The third column may be left out when the stored text must go out as it is. A text over its
// limit, an account with blanks and a number with an extension are all kept, while "+86 138-0000
// 0001" is reduced to its 11 digits.
it.each<[AnyField, string, string?]>([
  [{ ...limited, kind: 'text' }, '青禾茶铺文三路店'],
  [{ ...limited, kind: 'account' }, 'H 1234 5678'],
  [{ name: 'it', kind: 'mobile' }, '0571-88886666转8'],
  [{ name: 'it', kind: 'mobile' }, '+86 138-0000 0001', '13800000001'],
])('sends with %j what was stored as %s', async (field, stored, clean = stored) => {
  const { app, sent } = await openField(field, stored)
  await app.tap('提交')
  expect(sent).toEqual([clean])
})

// The stored text has 8 characters, over the limit of 5, so 8 becomes the length it may have.
// Exchanging one character is accepted; a ninth is dropped.
it('lets a stored text change within its own length', async () => {
  const { app, sent } = await openField({ ...limited, kind: 'textarea' }, '青禾茶铺文三路店')
  await app.type('简介', '青禾茶铺文二路店')
  await app.type('简介', '青禾茶铺文二路店新')
  await app.tap('提交')
  expect(sent).toEqual(['青禾茶铺文二路店'])
})

// The field already holds one character. Pasting 4 more makes 5 and is let through, while pasting
// 5 would make 6 and is stopped with a message, although those 5 alone would fit.
it('puts in no pasted text that would lose its end', async () => {
  const { app } = await openField({ ...limited, kind: 'text' }, '茶')
  const paste = (text: string) => {
    // A plain `Event` has no `clipboardData`, so it is attached by hand. It must be cancelable, or
    // `defaultPrevented` would stay false whatever the field did. Such an event inserts no text by
    // itself, so the second paste meets the same single character as the first.
    const event = Object.assign(new Event('paste', { bubbles: true, cancelable: true }), {
      clipboardData: { getData: () => text },
    })
    document.querySelector('input')?.dispatchEvent(event)
    return event.defaultPrevented
  }
  expect([paste('青禾茶铺'), paste('青禾茶铺店')]).toEqual([false, true])
  await app.settle()
  expect(app.text).toContain('最多5个字')
})

it('keeps the blank within a new password while it is typed', async () => {
  const { app, sent } = await openField({ name: 'it', kind: 'newPassword', label: '密码' }, '')
  const password = ' tea 2027 '
  const input = document.querySelector('input')
  // Typed key by key onto what the input shows at that moment. If blanks at the end were cut after
  // each key, "tea " would turn into "tea" and the password into "tea2027". The blanks around it
  // are gone by the time it is sent.
  for (const key of password) await app.type('密码', (input?.value ?? '') + key)
  await app.tap('提交')
  expect(sent).toEqual(['tea 2027'])
})

/** By kind: what is typed, pasted or filled in by the phone, and what goes out. */
const typing: [FieldKind | 'amount', string, string][] = [
  ['mobile', '+86 138 0000 0001', '13800000001'],
  ['mobile', '0086-138-0000-0001', '13800000001'],
  ['mobile', '１３８ ００００ ０００１', '13800000001'],
  ['mobile', '13800000001 / 13800000002', '13800000001'],
  ['mobile', '0571-8888 6666', '057188886666'],
  ['idCard', '330106 19980321 452ｘ', '33010619980321452X'],
  ['account', ' lin@ｍall.example ', 'lin@mall.example'],
  ['account', '+86 138 0000 0001', '13800000001'],
  ['account', 'H1234 5678', 'H12345678'],
  ['digits', '6222-0012 3456 7890 1234', '62220012345678901234'],
  ['digits', '12.50', '12'],
  ['digits', '1,200', '1200'],
  ['code', '４８３ ９２０', '483920'],
  ['payPassword', '483 920 1', '483920'],
  ['number', '-1.5', '1.5'],
  ['number', '12，5', '12.5'],
  ['number', '1,234.567', '1234.567'],
  ['number', '0,125', '0.125'],
  ['number', '3。125', '3.125'],
  ['amount', '12,50', '12.50'],
  ['amount', '￥1,234。5', '1234.5'],
  ['amount', '１２．３４５元', '12.34'],
  ['newPassword', ' mall88 ', 'mall88'],
  ['password', ' mall88 ', ' mall88 '],
  ['text', ' 林 １号 ', ' 林 １号 '],
  ['textarea', ' 林 １号 ', ' 林 １号 '],
]

// One form holds a field for each row of the table, so a single submit checks them all.
it('sends what was meant, however it was typed', async () => {
  // The row number keeps names apart where a kind occurs several times, as in "0 mobile" and "1
  // mobile".
  const names = typing.map(([kind], row) => `${row} ${kind}`)
  const sent: Record<string, string>[] = []
  const page = defineComponent(() => {
    const form = useForm({
      values: Object.fromEntries(names.map((name) => [name, ''])),
      fields: typing.map(([kind], row): AnyField => {
        // The `button` setting is needed by the code field; the others simply get it too.
        const field = { name: names[row] ?? '', label: names[row], button: { mobile: '' } }
        // An amount is no field kind but an own field with the input rules of `inputs.amount()`.
        // Unlike a number, which keeps 1234.567 whole, it ends after two decimals: 12.345 becomes
        // 12.34.
        return kind === 'amount'
          ? {
              ...field,
              kind: 'own',
              component: VanField,
              props: { ...inputs.amount(), placeholder: names[row] },
            }
          : ({ ...field, kind } as AnyField)
      }),
      send: async (values) => void sent.push({ ...values }),
    })
    return () => h(SubmitForm, { form })
  })
  const app = await openApp('/typing', { pages: { '/typing': async () => ({ default: page }) } })
  for (const [row, [, typed]] of typing.entries()) await app.type(names[row] ?? '', typed)
  await app.tap('提交')
  // The values keep the order in which their keys were made, which is the order of the rows, so
  // the two lists can be compared place by place.
  expect(Object.values(sent[0] ?? {})).toEqual(typing.map(([, , meant]) => meant))
})

// Nothing is chosen at first: null is no place and 0 stars are no answer. Each submit names one
// problem, in the order of the fields, so the rating is asked for once the place is there.
it('takes a place from the map, and what a component of the page’s own edits', async () => {
  const sent: object[] = []
  const page = defineComponent(() => {
    const form = useForm({
      values: { place: null as Place | null, stars: 0 },
      fields: [
        { name: 'place', kind: 'place', label: '店铺位置', required: '请选择店铺位置' },
        { name: 'stars', kind: 'own', label: '评分', component: VanRate, required: '请评分' },
      ],
      send: async (values) => void sent.push({ ...values }),
    })
    return () => h(SubmitForm, { form })
  })
  const app = await openApp('/shop', { pages: { '/shop': async () => ({ default: page }) } })
  await app.tap('提交')
  expect(app.text).toContain('请选择店铺位置')
  await app.tap('店铺位置')
  await app.tap('武林广场')
  await app.wait(500)
  expect(app.text).toContain('浙江省杭州市')
  await app.tap('提交')
  expect(app.text).toContain('请评分')
  // Index 3 is the fourth star, hence the 4 that is sent.
  document.querySelectorAll<HTMLElement>('.van-rate__item')[3]?.click()
  await app.tap('提交')
  expect(sent).toEqual([{ place: expect.objectContaining({ name: '武林广场' }), stars: 4 }])
})
