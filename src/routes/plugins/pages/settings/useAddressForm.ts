import type { AddressChange } from '@/components/region/changes'
import { checkMobile } from '@/modules/form/checks'
import { useForm } from '@/modules/form/useForm'
import type { AddressRecord } from '@/utils/api/records/account'
import { emptyAddress } from '@/modules/account/addresses'
import { addressApi } from './addressApi'

const nameLimit = 20

export function checkName(name: string) {
  return name.length > nameLimit ? `文字超出限制，最多${nameLimit}个字` : undefined
}

/** The address that is written or changed; the page draws its fields. */
export function useAddressForm(saved: (address: AddressRecord) => void) {
  const form = useForm({
    values: emptyAddress(),
    fields: [
      { name: 'name', kind: 'own', required: '请输入收货人姓名', check: checkName },
      { name: 'mobile', kind: 'own', required: '请输入手机号码', check: checkMobile('请输入正确的手机号码') },
      { name: 'district_id', kind: 'own', required: '请选择城市' },
      { name: 'detail', kind: 'own', required: '请输入详细的收货地址' },
    ],
    async send(values) {
      const number = (id: unknown) => Number(id) || 0
      const address = {
        ...values,
        name: values.name.trim(),
        detail: values.detail.trim(),
        town_id: number(values.town_id),
        community_id: number(values.community_id),
      }
      const made = await addressApi.save(address, { showLoading: true, showDone: true })
      saved({ ...address, id: made?.id ?? address.id })
    },
  })
  const { values } = form

  function changePlace({ type, data }: AddressChange) {
    if (type === 'city') {
      const { detail, latitude, longitude, ...region } = data
      // The wheels know no street, and a point on the map belongs to the place that was picked there.
      Object.assign(values, region, { latitude, longitude, community: '', community_id: 0 })
      if (detail) values.detail = detail
    } else {
      Object.assign(values, data)
    }
  }

  return { form, changePlace }
}
