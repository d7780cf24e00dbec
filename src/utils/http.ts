import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { dravikMerchant, storeAdmin, tovimarStaff, zentaroStaff } from '@/utils/session/backOffices'
import { getUrlParam } from '@/utils/page/links'
import { getPlatform } from '@/utils/server/platformCode'
import { request, uploadFile, verbs } from './server/request'
import { getToken, isLogin, loginModel, setUserInfo, signOut } from '@/utils/session/session'

/** The request service under one name, for callers that hand an address on; pages call typed endpoints. */
export const $http = {
  request,
  ...verbs,
  uploadFile,
  toast: (text: unknown) => toast(text),
  isLogin,
  setToken: (token: string) => useRootStore().setToken(token),
  getUrlParam,
  logout: signOut,
  setUserInfo,
  getPlatform,
  loginModel,
  getToken,
  setStoreAdminInfo: storeAdmin.setInfo,
  setZentaroStoreInfo: zentaroStaff.setInfo,
  setTovimarAdminInfo: tovimarStaff.setInfo,
  storeRequest: storeAdmin.request,
  zentaroRequest: zentaroStaff.request,
  tovimarRequest: tovimarStaff.request,
  dravikRequest: dravikMerchant.request,
  setDravikStoreAdminInfo: dravikMerchant.setInfo,
}
