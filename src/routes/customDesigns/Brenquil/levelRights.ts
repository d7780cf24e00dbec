import { useAppEvent } from '@/utils/page/eventHub'
import { useBrenquilStore, type LevelConfig } from './store'

/** What a right says when it is granted, by how its name begins; the first that fits. */
const granted: [prefix: string, value: 0 | 1][] = [
  ['can_', 1],
  ['is_allow_', 1],
  ['is_block_advertisement', 1],
  ['is_not_allow_', 0],
  ['is_limit_', 0],
  ['is_can_', 1],
]

/** Whether the member's level grants something. Without its settings it grants nothing. */
export function hasUsePermission(config: LevelConfig | null, key: string) {
  const value = config?.[key]
  if (value === undefined || value === null) {
    console.info(config ? `权限类型 ${key} 不存在` : '等级配置尚未加载')
    return false
  }
  const rule = granted.find(([prefix]) => key.startsWith(prefix))
  return rule ? value === rule[1] : Boolean(value)
}

/** The rights of the member's level, loaded when no page has done so before: `rights.has('is_can_user_last_login')`. */
export function useLevelRights() {
  const store = useBrenquilStore()
  const load = () => store.getLevelConfig()
  if (!store.levelConfig) void load()
  useAppEvent('loginSuccess', () => void load())
  return {
    has: (key: string) => store.levelConfig !== null && hasUsePermission(store.levelConfig, key),
    /** Anew, after the member may have bought another level. */
    reload: load,
  }
}
