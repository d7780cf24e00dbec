import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type {
  CardBehaviourPage,
  CardCentreData,
  CardClue,
  CardCustomer,
  CardCustomerQuery,
  CardCustomerSummary,
  CardDepartment,
  CardGoodsFigures,
  CardPeriod,
  CardRecord,
  CardSaveRequest,
  CardStars,
  CardStatistics,
  CardTemplate,
  CardView,
  CardVisitorDetail,
  CardVisitorHeat,
  CardVisitorRow,
  SalespersonRow,
} from './records'

/** Both editions show the same cards. */
export const businessCardApi = coreApi('business-card/v1', {
  numbers: ['collect_info', 'collect_wechat', 'tid', 'user_role'],
  texts: ['clue_num', 'order_num', 'share_num', 'today_browse_num', 'visitor_num'],
  /** The member's own card with its figures. */
  info: get<{}, CardCentreData>('card/info', { showLoading: true, texts: ['browse_num'] }),
  template: getRecord<{}, CardTemplate>('card/to-create-card'),
  /** One card, by itself: it counts as no visit. Only its owner may edit it. */
  cardInfo: getRecord<{ card_id: number; type?: 'edit' }, CardRecord>('card/card-info', {
    showLoading: true,
  }),
  save: post<CardSaveRequest, null>('card/create-card', { showLoading: true }),
  deleteLabel: post<{ id: number }, null>('card/del-user-tag'),

  /** Counts as a visit. Without a card's id it is the member's own, else that of the organisation. */
  view: getRecord<{ card_id?: number; id?: number; pid?: number }, CardView>('card/view'),
  /** A second like takes the first one back. */
  star: post<{ card_id: number }, CardStars>('card/star'),
  starLabel: post<{ card_id: number; name: string }, CardStars>('card/star-tag'),
  /** Whoever knows the organisation's command may write a card with the token. */
  checkCommand: post<{ command: string }, { card_token: string }>('card/check-command'),

  /** Of the member's organisation, newest first. */
  list: get<PageQuery & { department_id?: number }, PageList<CardRecord>>('card/list'),
  /** Whether the member has a card, and what managers choose a department from. */
  departments: get<{}, { is_create: number; card?: CardRecord; department?: CardDepartment[] }>(
    'card/departments',
  ),
  /** Cards of others that the member has looked at, the last one first. */
  history: get<PageQuery, PageList<CardRecord>>('card/history-list'),

  /** Counts that a card was sent. */
  countShare: get<{ card_id: number }, null>('customer/share-card'),
  getRecentVisitors: get<PageQuery & { keyword?: string }, PageList<CardVisitorRow>>(
    'customer/recent-visitors',
  ),
  visitor: getRecord<{ user_id: number; period?: CardPeriod }, CardVisitorDetail>('customer/visitor'),
  behavior: get<{ page: number }, CardBehaviourPage>('default/behavior'),
  /** The visitors by how interested they are, the keenest first. */
  popularity: get<PageQuery, PageList<CardVisitorHeat>>('customer/heat'),
  statistics: get<{ period?: CardPeriod }, CardStatistics>('customer/statistics', {
    texts: ['browse_num', 'goods_num', 'star_num'],
  }),
  clues: get<PageQuery & { period?: CardPeriod; keyword?: string }, PageList<CardClue>>('customer/clues'),

  /** What the member's card has brought in. */
  customerSummary: get<{}, CardCustomerSummary>('customer/index'),
  customers: get<CardCustomerQuery, PageList<CardCustomer>>('customer/list', { numbers: ['relation'] }),
  addCustomer: post<{ user_id: number; customer_type: number }, null>('customer/add-type'),
  /** Who hands out cards, by how often they are looked at; without a department the whole organisation. */
  salespeople: get<{ department_id?: number }, { list?: SalespersonRow[] }>('customer/sell-ranking', {
    texts: ['browse_num'],
  }),
  /** How the goods do that cards recommend. */
  goodsFigures: get<{ department_id?: number }, { list?: CardGoodsFigures[] }>('customer/goods-ranking'),
})
