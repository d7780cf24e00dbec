import { defineStaffLogin } from '@/modules/backOffice/defineStaffLogin'
import { tovimarStaff } from '@/utils/session/backOffices'
import { rememberedLogin, staffLoginApi } from '../api'

export default defineStaffLogin({
  title: '机构后台登录',
  account: '机构账号',
  password: '机构密码',
  remembered: rememberedLogin,
  boxes: { remember: '记住密码', autologin: '下次自动登录' },
  link: {
    name: '还不是机构？去入驻>',
    opens: '/customDesigns/Tovimar/clientSide/enterApply/index',
  },
  async logIn(typed, boxes) {
    const { access_store_token } = await staffLoginApi.logIn(
      { ...typed, ...boxes, captcha: '' },
      { showLoading: true },
    )
    return access_store_token
  },
  office: tovimarStaff,
})
