import { defineStaffLogin, noLogin } from '@/modules/backOffice/defineStaffLogin'
import { storedRecord } from '@/platform/storage'
import { storeAdmin } from '@/utils/session/backOffices'
import { storeLoginApi } from './api'

export default defineStaffLogin({
  title: '商家登录',
  account: '商家账号',
  remembered: storedRecord('storeLogin', noLogin),
  async logIn({ username, password }) {
    const { access_store_token } = await storeLoginApi.login({ username, password }, { showLoading: true })
    return access_store_token
  },
  enter: storeAdmin.enter,
})
