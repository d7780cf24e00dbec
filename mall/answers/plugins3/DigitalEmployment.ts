/*
 * Offers three kinds of identity paper for a work contract and acknowledges an application with a
 * message, without using what was sent.
 */
import { employmentApi } from '@/routes/plugins3/DigitalEmployment/api'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'

sample('/plugins3/DigitalEmployment/signed_apply', {}, { title: '灵活用工签约' })

answer(employmentApi.paperTypes, () => ({
  list: [
    { id: 1, name: '居民身份证' },
    { id: 2, name: '临时身份证' },
    { id: 3, name: '港澳台居民居住证' },
  ],
}))
answer(employmentApi.apply, (_, visit) => {
  visit.msg = '签约申请已提交'
  return null
})
