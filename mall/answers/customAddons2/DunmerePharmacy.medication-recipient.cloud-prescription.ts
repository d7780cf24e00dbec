/*
 * Answers for the people a member orders medicine for, and for the online consultation about an
 * order. Recipients live in a shared store whose calls take the visitor's user_id, so reading,
 * saving and removing stay within that member's list. The consultation is a small page of its own:
 * the link answer looks up the order and hands its number to that page.
 */
import { prescriptionApi } from '@/modules/orderKinds/consultation'
import { medicationApi } from '@/modules/checkout/medicationApi'
import { recipientApi } from '@/routes/customAddons2/DunmerePharmacy/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { firstMedicine } from '../../stock/goods/medicines'
import { orders } from '../../stock/orders/orders'
import { outsidePage } from '../../stock/outsidePages'
import { briefRecipient, healthy, recipients } from '../../stock/people/recipients'

const folder = '/customAddons2/DunmerePharmacy'
sample('/plugins/pages/goods/detail', { proId: firstMedicine }, { title: '处方药' })
sample(`${folder}/MedicationPersonnel/list`)
sample(`${folder}/MedicationPersonnel/edit`, { type: 'list' })
sample(`${folder}/MedicationPersonnel/edit`, { type: 'list', id: 1 })
sample(`${folder}/Telemedicine/index`, { url: 'http://127.0.0.1:5173/static/consultation.html' })

answer(medicationApi.recipients, (page, visit) =>
  paged(visit.of(recipients).of(visit.user.user_id).map(briefRecipient), page),
)
answer(recipientApi.recipient, ({ id }, visit) => visit.of(recipients).find(visit.user.user_id, id))
answer(recipientApi.save, ({ id, ...form }, visit) => {
  const kept = visit.of(recipients)
  // An edit starts from the stored recipient, a new one from a fresh id and the healthy history.
  const known = id ? kept.find(visit.user.user_id, id) : { id: visit.mall.nextId(), history: healthy }
  // Merged separately because the spread below is shallow: a form that sends just one history
  // answer would otherwise wipe out the others.
  const history = { ...known.history, ...form.history }
  kept.save(visit.user.user_id, { ...known, ...form, id: known.id, history, age: Number(form.age) })
  return null
})
answer(recipientApi.remove, ({ id }, visit) => {
  visit.of(recipients).remove(visit.user.user_id, id)
  return null
})

/**
 * The button posts its message to the parent window, so the page has to be shown in a frame for
 * the surrounding app to hear it. The message is an array holding one action.
 */
const consultation = outsidePage(
  'consultation',
  '远程问诊',
  `<h2>张医生</h2>
<p>您好，已收到您填写的用药人信息和病史。确认无误后，我将为您开具电子处方。</p>
<button onclick="parent.postMessage([{ action: 'finishOrder', url: '#/plugins/pages/order/list' }], '*')">确认并完成问诊</button>`,
)
answer(prescriptionApi.link, ({ order_id }, visit) => {
  const { no } = visit.of(orders).own(visit.user.user_id, order_id)
  return { url: consultation(visit, { order: no }) }
})
