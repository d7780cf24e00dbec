import { defineStaffLogin } from '@/modules/backOffice/defineStaffLogin'
import { storeAdmin } from '@/utils/session/backOffices'
import { rememberedLogin, storeLoginApi } from './api'

export default defineStaffLogin({
  title: '商家登录',
  account: '商家账号',
  remembered: rememberedLogin,
  async logIn(typed) {
    const { access_store_token } = await storeLoginApi.login(typed, { showLoading: true })
    return access_store_token
  },
  office: storeAdmin,
})
