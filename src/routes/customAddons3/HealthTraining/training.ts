import type { Figure } from '@/components/charts/figures'
import { storedRecord, type StoredEntry } from '@/platform/storage'
import type { GuidanceVideo, LogPeriod, LogQuery, TrainerConfig } from './api'

/** Whether the person wants no more guidance on opening a log. */
export const guidedEntries = {
  lung: storedRecord('lungTrainTipPopupStorageKey', () => false),
  breath: storedRecord('breathTrainTipPopupStorageKey', () => false),
}

/** What one kind of training has on the page of its log. */
export interface Training {
  title: string
  /** How it is done, and what it is about. */
  guidance(config: TrainerConfig): { tips?: string; text?: string; video?: GuidanceVideo }
  /** One of `guidedEntries`. */
  isGuided: StoredEntry<boolean>
  log(query: LogQuery): Promise<{
    columns: { label: string; value: Figure }[]
    figures: { title: string; value: Figure }[]
    /** In percent. */
    change?: Figure
    star?: number
  }>
  /** In place of the stars. */
  note?: string
  /** What columns stand for once the chosen days are taken back; the server's own way unless given. */
  periodOfAll?: LogPeriod
  /** Saves what the trainer measures meanwhile, up to the `most` that anybody reaches. */
  reading?: { point: number; most: number; save(value: number): Promise<unknown> }
}
