import { defineApplication } from './defineApplication'

// Read by the type check alone: each of these mistakes has to stop a definition from compiling.

const title = '申请'
const load = async () => ({ state: 0, remark: '' })
const values = () => ({ name: '' })
const fields = () => []
const send = async () => {}

defineApplication({
  title,
  load,
  values: ({ remark }) => ({ name: remark }),
  fields: ({ name }, { state }) => [
    { name: 'name', kind: 'text', disabled: state > 0, note: name, check: (typed) => typed.trim() },
  ],
  outcome: ({ remark }) => (remark ? { look: 'failed', title: remark } : undefined),
  send: async ({ name }, { state }) => (state > 0 ? name : false),
})

// @ts-expect-error: the reply has no such field
defineApplication({ title, load, values: ({ status }) => ({ name: status }), fields, send })
// @ts-expect-error: the form has no such value
defineApplication({ title, values, fields: () => [{ name: 'mobile', kind: 'text' }], send })
// @ts-expect-error: nor is it sent
defineApplication({ title, values, fields, send: async ({ mobile }) => mobile })
// @ts-expect-error: a result looks like nothing else
defineApplication({ title, load, values, fields, send, outcome: () => ({ look: 'good', title }) })
// @ts-expect-error: neither fields nor steps
defineApplication({ title, values, send })
// @ts-expect-error: an agreement without its text
defineApplication({ title, values, fields, send, agreement: { title, required: title } })
