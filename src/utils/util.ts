/** The small functions that pages of every add-on use, under one roof. */
export { goNavigateBack, navBack } from '@/platform/pages'
export { isInstallAddons } from './addons'
export type { AddonKey } from './addons'
export { colorRgbaFun } from './colors'
export { deepClone, getObjValue, isJSON, safeParseJSON, transArr } from './data'
export { formatWatchTime, getWeek } from './dates'
export {
  exactAdd,
  exactDivide,
  exactMultiply,
  exactPriceMultiply,
  exactSubtract,
  exactSumPrices,
} from './exact'
export { appendUrlParams } from './links'
export { dollarsSymbol, exactToFixed, formatLargeNumber, keepDecimal, numSystemVal } from './money'
