import { computed } from 'vue'
import { useLoad } from '@/utils/server/useLoad'
import { luckyGroupApi, type LuckyConfig } from './api'

const usual = {
  join_finish_text: '成团',
  join_success_text: '拼中',
  join_team_text: '拼团',
  fail_text: '不成功',
  activity_start_text: '开团',
  group_buy_bonus_pool_text: '拼团奖金池',
  bonus_pool_total_amount_text: '奖金池总额',
  bonus_pool_ranking_list_text: '分红排行榜',
  bonus_pool_bonus_text: '奖金池分红',
}

/** What the mall calls things here. */
export function luckyWords({ text_custom }: LuckyConfig): typeof usual {
  const own = Object.entries(text_custom ?? {}).filter(([, text]) => text)
  return { ...usual, ...Object.fromEntries(own) }
}

export const loadConfig = async (): Promise<LuckyConfig> => (await luckyGroupApi.config()) ?? {}

/** Pages open with the usual words when the mall's can't be had. */
export function useLuckyConfig() {
  const config = useLoad(loadConfig, { isPart: true })
  return computed(() => config.data ?? {})
}
