import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** Any other state is a tree that asks nothing. */
export const FarmTreeStatus = { none: 0, growing: 1, ripe: 2, harvested: 3 } as const

export interface Planter {
  avatar_url?: string
  nickname?: string
}

interface FarmTree {
  status: number
  level: number
  /** Per cent of the way to the next level. */
  radio: number
  /** What is told of that way: "再收集35.5%就能升级". */
  radio_msg?: string
  /** What the person holds and can give to the tree. */
  sunshine?: number
  combine_user_list?: Planter[]
  /** Whose it is, where it is somebody else's. */
  nickname?: string
}

/** A kind of tree that can be planted. */
interface FarmFruiter {
  id: number
  name: string
}

export interface LevelChange {
  before_level: number
  after_level: number
}

/** What the ripe fruit is exchanged for. */
interface FarmFruit {
  attr_id: number
  user_tree_id: number
}

export interface FarmFruitOrder {
  goods?: { goods_id: number; goods_name: string; pic_url: string }
  /** When the tree was planted. */
  tree_time: string
  order_status: string
  /** 0: not exchanged yet. */
  is_send: number
  order_id?: number
}

export interface FarmFriend extends Planter {
  user_id: number
  /** Of their tree; 0 without one. */
  id: number
  tree_name?: string
  /** How many plant it together. */
  is_combine: number
  help_me_count: number
  help_her_count: number
  combine_user_list?: Planter[]
}

/** Asks others to plant one's tree together. */
interface CombineInvitation extends Planter {
  invite_msg?: string
  user_tree_id: number
  tree_name?: string
}

interface CombineMember extends Planter {
  user_id: number
  created_at: string
  /** What they have given to the tree. */
  total_sunshine: number
}

export interface FarmTask {
  title: string
  desc: string
  /** The sunshine that it brings. */
  num: number
  is_done: number
  type: number
}

export interface FarmSignDay {
  index: number
  sunshine: number
  is_today: number
  is_sign_in: number
}

export interface FarmOption {
  /** Its letter. */
  index: string
  /** Of a question without a choice: what was typed. */
  name: string
  /** Yes or no, in the farm's own way. */
  checked?: boolean | number | string
}

/** `type`: 1 has one answer, 2 any number; any other is answered in words. */
export interface FarmQuestion {
  id: number
  title: string
  type: number
  options: FarmOption[]
}

export interface FarmQuestionnaire {
  /** None once they have been answered today. */
  list?: FarmQuestion[]
  sunshine?: number
  popup_bg?: string
  /** What there is to learn about the trees. */
  knowledge_content?: string
  video_cover_pic?: string
  video_url?: string
}

const waiting = { showLoading: true } as const

export const farmApi = coreApi('farm/v1', {
  numbers: [
    'browse_product_reward',
    'browse_product_time',
    'first_invite',
    'radio',
    'ranking',
    'sunshine',
    'today_sum',
    'total_sunshine',
  ],
  texts: ['order_status'],
  tree: {
    check: getRecord<{}, { status: number }>('tree/check'),
    info: getRecord<{}, FarmTree>('tree/info'),
    collect: post<{}, { change_level_list?: LevelChange[] } | null>('tree/collect', waiting),
    fruit: getRecord<{}, FarmFruit>('tree/fruit'),
    invite: getRecord<{}, CombineInvitation>('tree/invite', waiting),
    kinds: get<{}, FarmFruiter[]>('tree/list'),
    plant: post<{ id: number }, null>('tree/plant', waiting),
  },
  friend: {
    home: getRecord<{ user_id: number }, FarmTree>('friend/home', waiting),
    bind: post<{ friend_user_id: number }, null>('friend/bind', waiting),
    lists: get<PageQuery, PageList<FarmFriend> & { count?: number; help_collect_count?: number }>(
      'friend/lists',
    ),
    info: get<{}, { count?: number; today_sum?: number; first_invite?: number }>('friend/info', waiting),
  },
  combine: {
    do: post<{ user_tree_id: number }, null>('combine/do', waiting),
    lists: get<PageQuery, PageList<CombineMember>>('combine/lists'),
  },
  orders: get<PageQuery, PageList<FarmFruitOrder>>('order/list'),
  task: get<{}, FarmTask[]>('default/task', waiting),
  sign: {
    detail: get<{}, { is_sign_in: number; list: FarmSignDay[] }>('sign-in/get-detail', {
      numbers: ['index'],
    }),
    signIn: post<{}, null>('sign-in/sign-in', waiting),
  },
  questionnaire: {
    /** The questions go back with their answers. */
    info: get<{}, FarmQuestionnaire | null>('questionnaire/info', {
      numbers: ['id', 'type', 'sunshine'],
      texts: ['title', 'index', 'name', 'popup_bg', 'knowledge_content', 'video_cover_pic', 'video_url'],
      asSent: 'others',
    }),
    answer: post<{ list: FarmQuestion[] }, null>('questionnaire/answer', waiting),
  },
  browse: {
    goods: get<PageQuery, PageList<GoodsRow>>('browse/goods'),
    /** Nothing is left to earn without seconds. */
    info: get<{}, { browse_product_time?: number; browse_product_reward?: number }>('browse/info'),
    reward: post<{}, null>('browse/reward'),
  },
  ranking: get<PageQuery, PageList<Planter & { ranking: number; total_sunshine: number }>>(
    'sunshine/ranking',
  ),
  records: get<
    PageQuery,
    PageList<{ from_type_name: string; desc: string; created_at: string; change_num: string }>
  >('sunshine/lists'),
})
