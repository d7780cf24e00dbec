import { computed, reactive } from 'vue'
import type { AddressChange } from '@/components/region/changes'
import { addressApi } from '@/utils/api/addresses'
import type { AddressRecord } from '@/utils/api/records/account'
import { confirmed } from '@/utils/server/failure'
import { $form } from '@/utils/values/form'
import { emptyAddress } from './addresses'
import type { Rule } from './codeForm'

const nameLimit = 20

/** The address that is written or changed. */
export function useAddressForm() {
  const form = reactive(emptyAddress())
  const nameWarning = computed(() =>
    form.name.length > nameLimit ? `文字超出限制，最多${nameLimit}个字` : '',
  )

  function changePlace({ type, data }: AddressChange) {
    if (type === 'city') {
      const { detail, latitude, longitude, ...region } = data
      // The wheels know no street, and a point on the map belongs to the place that was picked there.
      Object.assign(form, region, { latitude, longitude, community: '', community_id: 0 })
      if (detail) form.detail = detail
    } else {
      Object.assign(form, data)
    }
  }

  const rules = (): Rule[] => [
    [!form.name.trim(), '请输入收货人姓名'],
    [nameWarning.value !== '', nameWarning.value],
    [!form.mobile, '请输入手机号码'],
    [!$form._isMobile(form.mobile), '请输入正确的手机号码'],
    [!form.district_id, '请选择城市'],
    [!form.detail.trim(), '请输入详细的收货地址'],
  ]

  async function save(): Promise<AddressRecord> {
    const number = (id: unknown) => Number(id) || 0
    const saved = {
      ...form,
      town_id: number(form.town_id),
      community_id: number(form.community_id),
    }
    const { id } = await confirmed(addressApi.save.reply(saved, { showLoading: true }))
    return { ...saved, id }
  }

  return { form, nameWarning, changePlace, rules, save }
}
