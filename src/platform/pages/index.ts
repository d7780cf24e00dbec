export { formatAddress, formatQuery, pageNamedBy, parseAddress } from './address'
export { handOver, takeHandedOver } from './handOver'
export { leavesGap } from './leavesGap'
export type { Address, QueryInput, QueryValue } from './address'
export type { AnswerHandlers, PageAnswers, ShareContent } from './pageInstance'
export { createPageStack, pageStack } from './stack'
export type { FindPage, PageLoader, PageModule, Tab } from './stack'
export type { OwnPage } from './usePage'
export {
  backBy,
  goNavigateBack,
  keepInput,
  linkJump,
  navBack,
  onBackPress,
  onPageHide,
  onPageScroll,
  onPageSearch,
  onPageShare,
  onPageShow,
  onPageShowAgain,
  onPullDown,
  onReachBottom,
  onReconnect,
  onReturn,
  openPage,
  pageEdgesKey,
  pageInFront,
  pageKey,
  redirectTo,
  relaunch,
  returnTo,
  useHanded,
  usePage,
  usePageSearch,
  usePageSubject,
  usePageToast,
  useQuery,
} from './usePage'
