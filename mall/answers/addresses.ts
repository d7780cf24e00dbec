import { mallApi } from '@/utils/api'
import { addressApi } from '@/routes/plugins/pages/settings/addressApi'
import { addresses } from '../stock/people/addresses'
import { answer } from '../engine'
import { paged } from '../engine/paging'
import { districtIn } from '../stock/regions'
import { sample } from '../engine/samples'

const { user } = mallApi

answer(user.address, ({ page, limit, page_size }, visit) => {
  const book = visit.of(addresses).records(visit.user.user_id)
  return { ...paged(book, { page, limit: limit ?? page_size }), total: book.length }
})
answer(user.addressDetail, ({ id }, visit) => visit.of(addresses).record(visit.user.user_id, id))
answer(addressApi.save, (form, visit) => ({ id: visit.of(addresses).save(visit.user.user_id, form).id }))
answer(addressApi.remove, ({ id }, visit) => {
  visit.of(addresses).remove(visit.user.user_id, id)
  return null
})

/** What people write before a name, a number or a place. */
const label = /^(收[货件]人|联系人|姓名|(联系)?(电话|手机)(号码?)?|(收货|收件|详细)?地址|所在地区)$/

answer(addressApi.recognize, ({ text }) => {
  const written = /1\d{2}[ -]?\d{4}[ -]?\d{4}/.exec(text)?.[0] ?? ''
  const mobile = written.replace(/\D/g, '')
  const words = text
    .replace(written, ' ')
    .split(/[\s,，;；:：]+/)
    .filter((word) => !label.test(word))
  const isName = (word: string) => /^[\u4e00-\u9fa5]{2,4}$/.test(word) && !/[省市区县镇乡路]$/.test(word)
  const name = words.find(isName) ?? ''
  const place = words.filter((word) => word !== name).join('')
  const { province = '', city = '', district = '' } = districtIn(place) ?? {}
  const afterDistrict = district ? place.slice(place.indexOf(district) + district.length) : place
  const town = /^\S+?(街道|镇|乡)/.exec(afterDistrict)?.[0] ?? ''
  return { name, mobile, province, city, district, town, detail: afterDistrict.slice(town.length) }
})

sample('/plugins/pages/settings/address')
sample('/plugins/pages/settings/edit-address')
