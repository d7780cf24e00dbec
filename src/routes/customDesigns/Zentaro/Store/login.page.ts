import { h } from 'vue'
import { defineStaffLogin } from '@/modules/backOffice/defineStaffLogin'
import { static_img_url } from '@/utils/mall/mall'
import { zentaroStaff } from '@/utils/session/backOffices'
import { lastLogin, startSession } from '@/utils/session/session'
import { clinicLoginApi, rememberedLogin } from './api'
import { officePage } from './officePage'

export default officePage(
  defineStaffLogin({
    title: '门诊后台登录',
    head: () =>
      h('img', {
        src: static_img_url('/addons/Zentaro/index_logo.png'),
        alt: '',
        style: { display: 'block', width: '96px', aspectRatio: 'auto 1', margin: '32px auto 12px' },
      }),
    account: '商家账号',
    password: '商家密码',
    remembered: rememberedLogin,
    async logIn(typed, { remember = false }) {
      const { access_token, access_zentaro_store_token } = await lastLogin(() =>
        clinicLoginApi.login({ ...typed, remember, captcha: '' }),
      )
      // It ends what the phone's former member had begun, other back offices too: the staff's own session comes after it.
      await startSession(access_token)
      return access_zentaro_store_token
    },
    enter: zentaroStaff.enter,
  }),
)
