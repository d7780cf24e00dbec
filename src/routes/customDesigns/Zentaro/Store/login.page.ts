import { h } from 'vue'
import { defineStaffLogin } from '@/modules/backOffice/defineStaffLogin'
import { static_img_url } from '@/utils/mall/mall'
import { TooLate } from '@/utils/server/failure'
import { zentaroStaff } from '@/utils/session/backOffices'
import { logInMember, startSession } from '@/utils/session/session'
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
      let staffToken = ''
      const ask = async () => {
        const tokens = await clinicLoginApi.login({ ...typed, remember, captcha: '' })
        staffToken = tokens.access_zentaro_store_token
        return tokens.access_token
      }
      // It ends what the phone's former member had begun, other back offices too: the staff's own session comes after it.
      await logInMember(ask, startSession).catch((failure: unknown) => {
        // A member who has logged in meanwhile stays; the clinic's session is none of theirs.
        if (!staffToken || !(failure instanceof TooLate)) throw failure
      })
      return staffToken
    },
    office: zentaroStaff,
  }),
)
