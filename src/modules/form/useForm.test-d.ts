import { useForm } from './useForm'

// Read by the type check alone: each of these mistakes has to stop a form from compiling.

const values = { name: '', count: 0, pictures: [] as string[], agreed: false }
const send = async () => {}

useForm({
  values,
  fields: ({ name }) => [
    { name: 'name', kind: 'text', required: '请输入姓名', check: (typed) => typed.trim() },
    name !== '' && { name: 'pictures', kind: 'pictures', limit: 3 },
    { name: 'agreed', kind: 'own', check: (agreed: boolean) => (agreed ? undefined : '请同意') },
  ],
  send,
})

// @ts-expect-error: the form has no such value
useForm({ values, fields: [{ name: 'nickname', kind: 'text' }], send })
// @ts-expect-error: a text field edits no number
useForm({ values, fields: [{ name: 'count', kind: 'text' }], send })
// @ts-expect-error: a choice without options
useForm({ values, fields: [{ name: 'name', kind: 'select' }], send })
// @ts-expect-error: a text has no number of pictures
useForm({ values, fields: [{ name: 'name', kind: 'text', limit: 3 }], send })
// @ts-expect-error: nor does what is sent have another value
useForm({ values, fields: [], send: async ({ nickname }) => nickname })
