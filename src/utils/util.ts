/** The small functions that pages of every add-on use, under one roof. */
export { goNavigateBack, navBack } from '@/platform/pages'
export { premissionCheck } from '@/platform/permission'
export { getSystemInfo } from '@/platform/systemInfo'
export { isInstallAddons } from './addons'
export type { AddonKey } from './addons'
export { LoginSkip } from './afterLogin'
export { appCheckVersion } from './appVersion'
export { colorRgbaFun } from './colors'
export { deepClone, getObjValue, isJSON, safeParseJSON, transArr } from './data'
export { formatWatchTime, getWeek } from './dates'
export { imageToBase64 } from './images'
export { getWxCode, isIphoneX, isWebview, isWeChat, navBarHeight, waitForNetwork } from './device'
export {
  exactAdd,
  exactDivide,
  exactMultiply,
  exactPriceMultiply,
  exactSubtract,
  exactSumPrices,
} from './exact'
export { appendUrlParams, contractUrl, getUrlInfo, matchUrl, pageJump } from './links'
export type { DiyLink } from './links'
export { getGeocoder, startRealTimeLocation, stopRealTimeLocation } from './realTimeLocation'
export { dollarsSymbol, exactToFixed, formatLargeNumber, keepDecimal, numSystemVal } from './money'
export { getAddrInfo } from './places'
