import { get, post } from '../contract'

/** Login, the person and their addresses, files and posters. */
export const accountEndpoints = {
  default: {
    getImgBase64: post('v1/mall/get-img-base64'),
    login: post('v1/user/passport/login'),
    logout: get('v1/user/passport/logout'),
    payType: get('v1/payment/pay-type'),
    posterIndex: get('v1/poster/index'),
    posterUpload: post('v1/poster/upload-poster'),
    privacyPolicy: post('v1/mall/privacy-policy'),
    register: post('v1/user/passport/register'),
    upload: post('v1/mall/upload'),
  },
  user: {
    address: get('v1/user/address/list'),
    addressDetail: get('v1/user/address/detail'),
    addressInfo: post('v1/user/user/address-info'),
    appAuthLogin: post('v1/user/passport/app-auth-login'),
    authLogin: get('v1/user/passport/auth-login'),
    bind: post('v1/user/passport/bind-mobile'),
    jssdkConfig: get('v1/mall/jssdk-config'),
    loginPwd: post('v1/user/user/set-login-password'),
    rechargeConfig: get('v1/user/balance/recharge-config'),
    searchUser: get('v1/user/user/search-user'),
    smsCode: post('v1/mall/sms-code'),
    townList: get('v1/user/user/town-list'),
    transactionPwd: post('v1/user/user/set-transaction-password'),
    updateInfo: post('v1/user/user/update-info'),
  },
  poster: {
    posterCodeDetail: post('v1/poster/code-detail'),
  },
}
