import { defineStaffLogin } from '@/modules/backOffice/defineStaffLogin'
import { dravikMerchant } from '@/utils/session/backOffices'
import { merchantLoginApi, rememberedLogin } from './api'

export default defineStaffLogin({
  title: '商家登录',
  account: '商家账号',
  remembered: rememberedLogin,
  async logIn(typed) {
    const { access_store_token } = await merchantLoginApi.login(typed, { showLoading: true })
    return access_store_token
  },
  office: dravikMerchant,
})
