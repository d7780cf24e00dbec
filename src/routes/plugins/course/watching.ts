/** What the chosen chapter allows at this moment. */
export const PlayState = { onTrial: 1, over: 2, whole: 3 } as const

/** `trialSeconds`: how much of it may be watched; 0 for all of it. */
export function playStateOf(trialSeconds: number, position: number) {
  if (!trialSeconds) return PlayState.whole
  return position < trialSeconds ? PlayState.onTrial : PlayState.over
}

export interface WatchCount {
  /** Where the player was when it last told, in seconds. */
  lastTime: number
  /** Seconds really watched since the last log. */
  actualWatchTime: number
  /** The mark at which a log was last due. */
  lastWatchSecond: number
}

export const nothingWatched: WatchCount = { lastTime: 0, actualWatchTime: 0, lastWatchSecond: -1 }

const secondsBetweenLogs = 5
/** The player tells its position several times a second: whoever is further on has jumped. */
const longestStep = 2

/**
 * Counts on to where the player is. `due`: whole seconds to log, once at each fifth second of the film; what a missed
 * mark leaves out comes with the next.
 */
export function countWatching(
  count: WatchCount,
  position: number,
  isCounted: boolean,
): { count: WatchCount; due?: number } {
  const [second = '', fraction] = String(position).split('.')
  // Where a jump or a pause ends.
  if (!fraction) return { count: { ...count, lastTime: position } }
  const step = position - count.lastTime
  const isWatched = isCounted && step > 0 && step < longestStep
  const actualWatchTime = count.actualWatchTime + (isWatched ? step : 0)
  const mark = Number(second)
  const isDue =
    mark > 0 && mark % secondsBetweenLogs === 0 && Number(fraction[0]) < 3 && mark !== count.lastWatchSecond
  return {
    count: { lastTime: position, actualWatchTime, lastWatchSecond: isDue ? mark : count.lastWatchSecond },
    ...(isDue && isCounted && { due: Math.round(actualWatchTime) }),
  }
}
